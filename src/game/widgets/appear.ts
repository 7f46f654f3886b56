import { type Node, stopTweens, type Tween, tween } from '#engine';

/** Something new catches the eye: from another size it swings into its own. What follows can be added to the tween. */
export function appear(node: Node, { from = 0, to = 1, seconds = 0.3, delay = 0 } = {}): Tween<Node> {
  stopTweens(node);
  node.set({ scale: from, active: true });
  return tween(node).delay(delay).to(seconds, { scale: to }, 'backOut').start();
}
