import { app, Component, type Node, stopTweens, tween } from '#engine';
import { bright } from '../kit/style.ts';

/** Width of the banner, which is enlarged on wider screens. */
const BANNER = 970;

/** Flies onto the banner each time it is shown, and fades with it. */
class MoveTitle extends Component {
  override onEnable(): void {
    this.node.parent!.scale = Math.max(1, app.visibleWidth / BANNER);
    stopTweens(this.node);
    this.node.set({ opacity: 0, scale: 2 });
    tween(this.node)
      .delay(0.25)
      .to(0.2, { opacity: 255, scale: 1 }, 'backOut')
      .delay(1.4)
      .to(0.15, { opacity: 0 })
      .start();
  }
}
/** The name of a special attack, for the banner that announces it. */
export const moveTitle = (text: string, size = 50): Node =>
  bright('title', text, 0x2f1f7a, { size, x: -120, y: 26, angle: 4, z: 2, use: [new MoveTitle()] });
