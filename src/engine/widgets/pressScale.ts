import type { Node, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';

const RELEASE_SECONDS = 0.1;

interface PressedScale {
  rest: Point;
  /** The last scale set here. If the node has another one, other code has changed it. */
  set: Point;
  factor: number;
  /** Seconds since the release; null while pressed. */
  back: number | null;
}
const pressed = new Map<Node, PressedScale>();

const scaleOf = (node: Node): Point => ({ x: node.scaleX, y: node.scaleY });
function scaleTo(node: Node, look: PressedScale, factor: number): void {
  if (node.scaleX !== look.set.x || node.scaleY !== look.set.y) look.rest = scaleOf(node);
  [node.scaleX, node.scaleY] = [look.rest.x * factor, look.rest.y * factor];
  look.set = scaleOf(node);
}

/** Scales a pressed node, also while other code scales it. */
export function press(node: Node, factor: number): void {
  const look = pressed.get(node) ?? { rest: scaleOf(node), set: scaleOf(node), factor, back: null };
  Object.assign(look, { factor, back: null });
  pressed.set(node, look);
  scaleTo(node, look, factor);
}

/** Restores the scale, in a tenth of a second or at once. */
export function release(node: Node, atOnce = false): void {
  const look = pressed.get(node);
  if (!look) return;
  look.back ??= 0;
  if (!atOnce) return;
  scaleTo(node, look, 1);
  pressed.delete(node);
}

/** Runs a callback at the node's own scale: a tween in it must not start from the pressed one. */
export function withRestScale(node: Node, run: () => void): void {
  const look = pressed.get(node);
  if (!look) return run();
  scaleTo(node, look, 1);
  run();
  if (node.isValid && pressed.get(node) === look) scaleTo(node, look, look.factor);
}

// also while the game is paused
everyFrame('afterUpdate', (dt) => {
  for (const [node, look] of pressed) {
    if (look.back !== null) look.back += dt;
    const part = Math.min(1, (look.back ?? 0) / RELEASE_SECONDS);
    if (!node.isValid) pressed.delete(node);
    else scaleTo(node, look, look.factor + (1 - look.factor) * part);
    if (part === 1) pressed.delete(node);
  }
});
