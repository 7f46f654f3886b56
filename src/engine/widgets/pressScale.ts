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
function scaleTo(node: Node, state: PressedScale, factor: number): void {
  if (node.scaleX !== state.set.x || node.scaleY !== state.set.y) state.rest = scaleOf(node);
  [node.scaleX, node.scaleY] = [state.rest.x * factor, state.rest.y * factor];
  state.set = scaleOf(node);
}

/** Scales a pressed node, also while other code scales it. */
export function press(node: Node, factor: number): void {
  const state = pressed.get(node) ?? { rest: scaleOf(node), set: scaleOf(node), factor, back: null };
  Object.assign(state, { factor, back: null });
  pressed.set(node, state);
  scaleTo(node, state, factor);
}

/** Restores the scale, in a tenth of a second or at once. */
export function release(node: Node, atOnce = false): void {
  const state = pressed.get(node);
  if (!state) return;
  state.back ??= 0;
  if (!atOnce) return;
  scaleTo(node, state, 1);
  pressed.delete(node);
}

/** Runs a callback at the node's own scale: a tween in it must not start from the pressed one. */
export function withRestScale(node: Node, run: () => void): void {
  const state = pressed.get(node);
  if (!state) return run();
  scaleTo(node, state, 1);
  run();
  if (node.isValid && pressed.get(node) === state) scaleTo(node, state, state.factor);
}

// also while the game is paused
everyFrame('afterUpdate', (dt) => {
  for (const [node, state] of pressed) {
    if (state.back !== null) state.back += dt;
    const part = Math.min(1, (state.back ?? 0) / RELEASE_SECONDS);
    if (!node.isValid) pressed.delete(node);
    else scaleTo(node, state, state.factor + (1 - state.factor) * part);
    if (part === 1) pressed.delete(node);
  }
});
