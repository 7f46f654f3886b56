import { DEG_TO_RAD } from 'pixi.js';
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
const clips = (node: Node) => node.components.some((one: Touched) => one.clips === true && one.enabled);
export const blocks = (node: Node) => node.components.some((one: Touched) => one.blocks === true);
const reachOf = (node: Node) => node.components.reduce((most, one: Touched) => Math.max(most, one.touchReach ?? 0), 0);

/** A point of the parent's space in that of the node; null where the node is squeezed to nothing. */
function seenFrom({ x, y, angle, scaleX, scaleY }: Node, point: Point): Point | null {
  const [right, up] = [point.x - x, point.y - y];
  const [cos, sin] = [Math.cos(angle * DEG_TO_RAD), Math.sin(angle * DEG_TO_RAD)];
  const inner = { x: (right * cos + up * sin) / scaleX, y: (up * cos - right * sin) / scaleY };
  return Number.isFinite(inner.x) && Number.isFinite(inner.y) ? inner : null;
}
/** How far a point lies beside a node's edges; 0 on the node. */
function gapTo({ width, height, anchorX, anchorY }: Node, { x, y }: Point): number {
  const right = width * (1 - anchorX);
  const top = height * (1 - anchorY);
  return Math.max(0, right - width - x, x - right, top - height - y, y - top);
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
 * cuts away is not there. A small node is hit a little beside its edges too, unless something else was aimed at; of two
 * neighbours the nearer one is meant.
 */
export function nodesAt(root: Node, point: Point, rules: HitRules): Node[] {
  const exact = search(root, point, rules, 0);
  if (exact.next === Number.POSITIVE_INFINITY) return exact.found;
  const near = search(root, point, rules, exact.next).found;
  const [aimed] = exact.found;
  return !aimed || near[0].isIn(aimed) || blocks(aimed) ? near : exact.found;
}
/** Nodes count up to `beside` from the point; `next` is how far the nearest of the others is that could be meant. */
function search(root: Node, point: Point, rules: HitRules, beside: number): { found: Node[]; next: number } {
  const found: Node[] = [];
  let next = Number.POSITIVE_INFINITY;
  for (const [node, gap] of nodesNear(root, point, rules)) {
    const isNew = !found.at(-1)?.isIn(node); // else it hears what climbs from below
    if (gap > beside) {
      if (isNew) next = Math.min(next, gap);
      continue;
    }
    if (isNew) found.push(node);
    if (!rules.through(node)) break;
  }
  return { found, next };
}
/**
 * The hearing nodes on which a point lies, or near enough, topmost first, with its distance from their edges. The point is
 * taken down the tree step by step, so a large screen costs no matrices.
 */
function* nodesNear(node: Node, outer: Point, rules: HitRules): Generator<[node: Node, gap: number]> {
  const inner = node.active && !rules.skip(node) && seenFrom(node, outer);
  if (!inner) return;
  const gap = gapTo(node, inner);
  if (gap > 0 && clips(node)) return;
  const children = drawn(node);
  for (let i = children.length - 1; i >= 0; i--) yield* nodesNear(children[i], inner, rules);
  if (rules.hears(node) && gap <= reachOf(node)) yield [node, gap];
}

/** Is the point on what the player sees of this node, whatever lies over it? */
export function isOn(node: Node, point: Point): boolean {
  if (gapTo(node, node.toLocal(point)) > reachOf(node)) return false;
  for (let above = node.parent; above; above = above.parent) if (clips(above) && !above.contains(point)) return false;
  return true;
}
