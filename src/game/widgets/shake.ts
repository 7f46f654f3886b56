import { type Node, type Tween, tween } from '#engine';

/** Radians in a second: as quick as the eye can follow. */
const PACE = 53;

/** Shakes from side to side and comes to rest: something was lost there, just missed, shut, or is looked for. */
export const shake = (node: Node, { far = 15, seconds = 0.55, delay = 0 } = {}): Tween =>
  tween(node)
    .delay(delay)
    .during(seconds, (p) => (node.angle = far * (1 - p) * Math.sin(p * seconds * PACE)))
    .start();

/** Shakes the button that leads on, so that the player finds it. */
export const pointOut = (button: Node): Tween => shake(button, { far: 12, seconds: 0.9 });
