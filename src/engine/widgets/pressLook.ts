import type { Node, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';

const BACK = 0.1;

interface Look {
  rest: Point;
  /** The last scale set here: when it is another now, somebody else scales the node too, and that is its rest. */
  set: Point;
  factor: number;
  /** Seconds since the finger left; none while it is down. */
  back: number | null;
}
const looks = new Map<Node, Look>();

const scaleOf = (node: Node): Point => ({ x: node.scaleX, y: node.scaleY });
function scaleTo(node: Node, look: Look, factor: number): void {
  if (node.scaleX !== look.set.x || node.scaleY !== look.set.y) look.rest = scaleOf(node);
  [node.scaleX, node.scaleY] = [look.rest.x * factor, look.rest.y * factor];
  look.set = scaleOf(node);
}

/** The node gives way under the finger, also one that breathes or is still growing. */
export function press(node: Node, factor: number): void {
  const look = looks.get(node) ?? { rest: scaleOf(node), set: scaleOf(node), factor, back: null };
  Object.assign(look, { factor, back: null });
  looks.set(node, look);
  scaleTo(node, look, factor);
}

/** The node gets its size back: in a moment, or at once. */
export function release(node: Node, atOnce = false): void {
  const look = looks.get(node);
  if (!look) return;
  look.back ??= 0;
  if (!atOnce) return;
  scaleTo(node, look, 1);
  looks.delete(node);
}

/** Runs a button's answer while the node has its own size: code that lets it pulse must not start from the pressed one. */
export function atRest(node: Node, run: () => void): void {
  const look = looks.get(node);
  if (!look) return run();
  scaleTo(node, look, 1);
  run();
  if (node.isValid && looks.get(node) === look) scaleTo(node, look, look.factor);
}

// also while the game is paused
everyFrame('afterUpdate', (dt) => {
  for (const [node, look] of looks) {
    if (look.back !== null) look.back += dt;
    const part = Math.min(1, (look.back ?? 0) / BACK);
    if (!node.isValid) looks.delete(node);
    else scaleTo(node, look, look.factor + (1 - look.factor) * part);
    if (part === 1) looks.delete(node);
  }
});
