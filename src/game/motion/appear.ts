import { type Node, stopTweens, type Tween, tween } from '#engine';

/** Shows a node by scaling it up. More steps can be added to the returned tween. */
export function appear(node: Node, { from = 0, to = 1, seconds = 0.3, delay = 0 } = {}): Tween<Node> {
  stopTweens(node);
  node.set({ scale: from, active: true });
  return tween(node).delay(delay).to(seconds, { scale: to }, 'backOut').start();
}
