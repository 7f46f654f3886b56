import { type Node, type Tween, tween } from '#engine';

/** The last pulse of each node. */
const running = new WeakMap<Node, Tween>();

/** Enlarges a node for a moment, to show a change. Replaces a pulse that is still running. */
export function pulse(node: Node, size: number, seconds = 0.1): void {
  running.get(node)?.stop();
  const swell = tween(node).to(seconds, { scale: size }, 'sineIn').to(seconds, { scale: 1 }, 'sineIn').start();
  running.set(node, swell);
}
