import { Component } from '#engine';

export class KeepSpinning extends Component {
  /** Degrees a second. */
  rotateSpeed = 90;

  override update(dt: number): void {
    this.node.angle += this.rotateSpeed * dt;
  }
}
