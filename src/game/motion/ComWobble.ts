import { Component, type Tween, tween } from '#engine';

/** Rocks from side to side. */
export class ComWobble extends Component {
  wobbleSpeed = 0.5;
  wobbleAngle = 20;
  #motion: Tween | null = null;

  override onEnable(): void {
    this.#motion = tween(this.node)
      .to(this.wobbleSpeed, { angle: this.wobbleAngle })
      .to(this.wobbleSpeed, { angle: -this.wobbleAngle })
      .forever()
      .start();
  }
  override onDisable(): void {
    this.#motion?.stop();
    this.node.angle = 0;
  }
}
