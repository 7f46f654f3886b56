import { Component, tween } from '#engine';

/** A note that rises once and is gone. */
export class GemTip extends Component {
  gemTipMoveAnim(): void {
    this.node.y = 0;
    tween(this.node)
      .by(0.3, { y: 70 }, 'sineOut')
      .delay(0.5)
      .call(() => this.node.destroy())
      .start();
  }
}
