import { type Node, type Tween, tween } from '#engine';

/** Shakes from side to side and comes to rest: something was lost there, or just missed. */
export const shake = (node: Node, delay = 0): Tween =>
  tween(node)
    .delay(delay)
    .during(0.55, (p) => (node.angle = 15 * (1 - p) * Math.sin(p * 29)))
    .start();
