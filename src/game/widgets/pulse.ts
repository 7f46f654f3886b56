import { type Node, type Tween, tween } from '#engine';

/** A short swell that shows that something has changed. The one before it must have been stopped. */
export const pulse = (node: Node, size: number, seconds = 0.1): Tween =>
  tween(node).to(seconds, { scale: size }, 'sineIn').to(seconds, { scale: 1 }, 'sineIn').start();
