import type { Component } from '../scene/Component.ts';
import type { Node, Point } from '../scene/Node.ts';

/** A component that cuts its node's children to the node's rectangle. */
interface Clipping extends Component {
  clips?: boolean;
}
const RADIANS = Math.PI / 180;
const clips = (node: Node) => node.components.some((one: Clipping) => one.clips === true && one.enabled);

function holds(node: Node, x: number, y: number): boolean {
  const left = -node.width * node.anchorX;
  const bottom = -node.height * node.anchorY;
  return x >= left && x <= left + node.width && y >= bottom && y <= bottom + node.height;
}

/** Children as they are drawn; the usual case, equal keys, costs no sorting. */
function drawn(node: Node): readonly Node[] {
  const { children } = node;
  return children.some((child) => child.zIndex !== children[0].zIndex) ? node.drawOrder : children;
}

export interface HitRules {
  /** Nodes that hear what is looked for. */
  hears(node: Node): boolean;
  /** Nodes that let it through to what lies under them. */
  through(node: Node): boolean;
  /** Nodes left out with all below them. */
  skip(node: Node): boolean;
}

/**
 * The hearing nodes under a point, topmost first, down to the first that lets nothing through. What a clipping ancestor
 * cuts away is not there. The point is taken down the tree step by step, so a large screen costs no matrices.
 */
export function nodesAt(root: Node, point: Point, rules: HitRules): Node[] {
  const found: Node[] = [];
  const search = (node: Node, px: number, py: number): boolean => {
    if (!node.active || rules.skip(node)) return false;
    let x = px - node.x;
    let y = py - node.y;
    if (node.angle) {
      const [cos, sin] = [Math.cos(node.angle * RADIANS), Math.sin(node.angle * RADIANS)];
      [x, y] = [x * cos + y * sin, y * cos - x * sin];
    }
    x /= node.scaleX;
    y /= node.scaleY;
    if (!Number.isFinite(x) || !Number.isFinite(y)) return false;
    const inside = holds(node, x, y);
    if (!inside && clips(node)) return false;
    const children = drawn(node);
    const before = found.length;
    for (let i = children.length - 1; i >= 0; i--) if (search(children[i], x, y)) return true;
    if (!inside || !rules.hears(node)) return false;
    if (found.length === before) found.push(node); // else it hears what climbs from below
    return !rules.through(node);
  };
  search(root, point.x, point.y);
  return found;
}

/** Is the point on what the player sees of this node, whatever lies over it? */
export function isOn(node: Node, point: Point): boolean {
  if (!node.contains(point)) return false;
  for (let above = node.parent; above; above = above.parent) if (clips(above) && !above.contains(point)) return false;
  return true;
}
