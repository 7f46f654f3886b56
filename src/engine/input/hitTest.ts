import type { Component } from '../scene/Component.ts';
import type { Node, Point } from '../scene/Node.ts';

/** What components may say about the touches of their nodes. */
interface Touched extends Component {
  /** Cuts its node's children to the node's rectangle. */
  clips?: boolean;
  /** The node is smaller than a fingertip: it is also meant so far beside its edges, where nothing else is. */
  touchReach?: number;
  /** Keeps touches from what lies below, but is no target itself. */
  blocks?: boolean;
}
const RADIANS = Math.PI / 180;
const clips = (node: Node) => node.components.some((one: Touched) => one.clips === true && one.enabled);
const blocks = (node: Node) => node.components.some((one: Touched) => one.blocks === true);
const reachOf = (node: Node) => node.components.reduce((most, one: Touched) => Math.max(most, one.touchReach ?? 0), 0);

function holds(node: Node, x: number, y: number, beside = 0): boolean {
  const left = -node.width * node.anchorX - beside;
  const bottom = -node.height * node.anchorY - beside;
  return x >= left && x <= left + node.width + 2 * beside && y >= bottom && y <= bottom + node.height + 2 * beside;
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

/** Steps in which nodes are looked for beside a point, so that of two neighbours the nearer one is hit. */
const RINGS = [6, 12, 18, Number.POSITIVE_INFINITY];

/**
 * The hearing nodes under a point, topmost first, down to the first that lets nothing through. What a clipping ancestor
 * cuts away is not there. A small node is hit a little beside its edges too, unless something else was aimed at.
 */
export function nodesAt(root: Node, point: Point, rules: HitRules): Node[] {
  const exact = search(root, point, rules, 0);
  for (const beside of RINGS) {
    const near = search(root, point, rules, beside);
    if (near.every((node) => exact.includes(node))) continue;
    const isFree = !exact.length || near[0].isIn(exact[0]) || blocks(exact[0]);
    return isFree ? near : exact;
  }
  return exact;
}
/** The point is taken down the tree step by step, so a large screen costs no matrices. */
function search(root: Node, point: Point, rules: HitRules, beside: number): Node[] {
  const found: Node[] = [];
  const visit = (node: Node, px: number, py: number): boolean => {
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
    for (let i = children.length - 1; i >= 0; i--) if (visit(children[i], x, y)) return true;
    if (!(inside || holds(node, x, y, Math.min(beside, reachOf(node)))) || !rules.hears(node)) return false;
    if (found.length === before) found.push(node); // else it hears what climbs from below
    return !rules.through(node);
  };
  visit(root, point.x, point.y);
  return found;
}

/** Is the point on what the player sees of this node, whatever lies over it? */
export function isOn(node: Node, point: Point): boolean {
  const { x, y } = node.toLocal(point);
  if (!holds(node, x, y, reachOf(node))) return false;
  for (let above = node.parent; above; above = above.parent) if (clips(above) && !above.contains(point)) return false;
  return true;
}
