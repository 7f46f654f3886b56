import { type Node, tween } from '#engine';
import { appear } from './appear.ts';

/** Shows a panel that lies ready over a screen, together with its own cover. */
export function popUp(panel: Node): void {
  // no smaller, or the cover's edges would be seen
  appear(panel, { from: 0.88, seconds: 0.24 });
  panel.opacity = 0;
  tween(panel).to(0.1, { opacity: 255 }).start();
}
