import { type Node, tween } from '#engine';
import { appear } from './appear.ts';

/** Shows a panel that is part of a screen, together with its own cover. */
export function popUp(panel: Node): void {
  // if it were smaller, the cover's edges would be visible
  appear(panel, { from: 0.88, seconds: 0.24 });
  panel.opacity = 0;
  tween(panel).to(0.1, { opacity: 255 }).start();
}
