import type { Node, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';

const BACK = 0.1;

interface Look {
  rest: Point;
  /** Last scale set here: when it is another now, somebody else moves the node and has the say. */
  set: Point;
  factor: number;
  /** Seconds since the finger left; none while it is down. */
  back: number | null;
}
const looks = new Map<Node, Look>();

const isOurs = (node: Node, { set }: Look) => node.scaleX === set.x && node.scaleY === set.y;
function scaleTo(node: Node, look: Look, factor: number): void {
  [node.scaleX, node.scaleY] = [look.rest.x * factor, look.rest.y * factor];
  look.set = { x: node.scaleX, y: node.scaleY };
}

/** The node gives way under the finger. */
export function press(node: Node, factor: number): void {
  const old = looks.get(node);
  const rest = old && isOurs(node, old) ? old.rest : { x: node.scaleX, y: node.scaleY };
  const look: Look = { rest, set: rest, factor, back: null };
  looks.set(node, look);
  scaleTo(node, look, factor);
}

/** It comes back, at once when nobody sees it. */
export function release(node: Node, atOnce = false): void {
  const look = looks.get(node);
  if (!look) return;
  if (!atOnce) {
    look.back ??= 0;
    return;
  }
  if (isOurs(node, look)) scaleTo(node, look, 1);
  looks.delete(node);
}

// also while the game is paused
everyFrame('afterUpdate', (dt) => {
  for (const [node, look] of looks) {
    if (!node.isValid || !isOurs(node, look)) looks.delete(node);
    else if (look.back !== null) {
      look.back += dt;
      const part = Math.min(1, look.back / BACK);
      scaleTo(node, look, look.factor + (1 - look.factor) * part);
      if (part === 1) looks.delete(node);
    }
  }
});
