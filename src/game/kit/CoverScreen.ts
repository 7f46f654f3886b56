import { app, Component } from '#engine';

/** Enlarges a backdrop until it covers the screen. Its anchor point, such as the floor, stays in place. */
export class CoverScreen extends Component {
  override onEnable(): void {
    app.events.on('resize', this.#fit, this);
    this.node.on('size-changed', this.#fit, this); // another picture
    this.#fit();
  }
  override onDisable(): void {
    app.events.offTarget(this);
    this.node.offTarget(this);
  }
  #fit(): void {
    const { width, height, anchorY } = this.node;
    if (!width || !height) return;
    const shorterPart = height * Math.min(anchorY, 1 - anchorY);
    const taller = 1 + (app.visibleHeight - height) / 2 / shorterPart;
    this.node.scale = Math.max(1, app.visibleWidth / width, taller);
  }
}
