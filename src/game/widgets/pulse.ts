import { type Node, type Tween, tween } from '#engine';

/** The last swell of each node. */
const running = new WeakMap<Node, Tween>();

/** A short swell that shows that something has changed. It takes the place of one that isn't over yet. */
export function pulse(node: Node, size: number, seconds = 0.1): void {
  running.get(node)?.stop();
  const swell = tween(node).to(seconds, { scale: size }, 'sineIn').to(seconds, { scale: 1 }, 'sineIn').start();
  running.set(node, swell);
}
