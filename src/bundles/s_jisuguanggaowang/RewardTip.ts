import { app, Component, clamp, Label, stopTweens, tween } from '#engine';
import { Pool } from '#game/common/Pool';

const MARGIN = 8;

/** "+500元" that rises from a flyer. */
export class RewardTip extends Component {
  rise(amount: number, pool: string): void {
    const { node } = this;
    const label = node.getBelow(Label);
    label.text = `+${amount}元`;
    // keeps the text on the screen when the car is at its edge
    const [{ x }, half] = [node.toWorld(), label.node.width / 2 + MARGIN];
    node.x += clamp(x, half, app.visibleWidth - half) - x;
    stopTweens(node);
    node.opacity = 255;
    tween(node)
      .to(0.2, { y: 50 }, 'sineInOut')
      .to(0.1, { opacity: 0 }, 'sineInOut')
      .call(() => Pool.put(pool, node))
      .start();
  }
}
