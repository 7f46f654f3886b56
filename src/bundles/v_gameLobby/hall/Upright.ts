import { Component } from '#engine';

/** Text on something that turns round stays readable. */
export class Upright extends Component {
  override lateUpdate(): void {
    this.node.scaleX = Math.sign(this.node.parent!.scaleX) || 1;
  }
}
