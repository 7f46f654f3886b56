import { type Node, type Tween, tween } from '#engine';

/** Radians in a second: as quick as the eye can follow. */
const PACE = 53;

/** Shakes a node from side to side, for something that is lost, missed, locked or to be noticed. */
export const shake = (node: Node, { far = 15, seconds = 0.55, delay = 0 } = {}): Tween =>
  tween(node)
    .delay(delay)
    .during(seconds, (p) => (node.angle = far * (1 - p) * Math.sin(p * seconds * PACE)))
    .start();

/** Shakes the button that leads on, so that the player finds it. */
export const pointOut = (button: Node): Tween => shake(button, { far: 12, seconds: 0.9 });
