import { type Node, stopTweens, tween } from '#engine';

/** Shows a panel that lies ready over a screen, together with its own cover. */
export function popUp(panel: Node): void {
  stopTweens(panel);
  // no smaller, or the cover's edges would be seen
  panel.set({ active: true, scale: 0.88, opacity: 0 });
  tween(panel).to(0.24, { scale: 1 }, 'backOut').start();
  tween(panel).to(0.1, { opacity: 255 }).start();
}
