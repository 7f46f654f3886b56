import { DEG_TO_RAD } from 'pixi.js';
import type { Component } from '../scene/Component.ts';
import type { Node, Point } from '../scene/Node.ts';

/** Fields of components that change where their nodes are touched. */
interface TouchFields extends Component {
  /** The node masks its children. */
  clips?: boolean;
  /** For small nodes: distance from the edges at which they are still touched, if nothing else is there. */
  touchReach?: number;
  /** Stops touches for nodes below, but doesn't react. */
  blocks?: boolean;
  /** A tap counts only if the player can have seen the node before. */
  needsAim?: boolean;
}
const clips = (node: Node) => node.components.some((one: TouchFields) => one.clips === true && one.enabled);
export const blocks = (node: Node) => node.components.some((one: TouchFields) => one.blocks === true);
export const needsAim = (node: Node | undefined) =>
  !!node?.components.some((one: TouchFields) => one.needsAim === true);
const reachOf = (node: Node) =>
  node.components.reduce((most, one: TouchFields) => Math.max(most, one.touchReach ?? 0), 0);

/** Converts a point from the parent's space to the node's; null at scale 0. */
function toNodeSpace({ x, y, angle, scaleX, scaleY }: Node, point: Point): Point | null {
  const right = point.x - x;
  const up = point.y - y;
  const [cos, sin] = [Math.cos(angle * DEG_TO_RAD), Math.sin(angle * DEG_TO_RAD)];
  const inner = { x: (right * cos + up * sin) / scaleX, y: (up * cos - right * sin) / scaleY };
  return Number.isFinite(inner.x) && Number.isFinite(inner.y) ? inner : null;
}
/** Distance of a point from the node's rectangle; 0 inside. */
function distanceTo({ width, height, anchorX, anchorY }: Node, { x, y }: Point): number {
  const right = width * (1 - anchorX);
  const top = height * (1 - anchorY);
  return Math.max(0, right - width - x, x - right, top - height - y, y - top);
}

/** Children in drawing order. Mostly all zIndexes are equal, and nothing has to be sorted. */
function inDrawOrder(node: Node): readonly Node[] {
  const { children } = node;
  return children.some((child) => child.zIndex !== children[0].zIndex) ? node.drawOrder : children;
}

export interface HitRules {
  /** Does the node listen to the event? */
  listens(node: Node): boolean;
  /** Do nodes under this one get the event, too? */
  passesThrough(node: Node): boolean;
  /** Is the node ignored, with all below it? */
  skip(node: Node): boolean;
}

/**
 * The listening nodes under a point, topmost first, down to the first that lets nothing through. Masked parts don't
 * count. A small node is also touched a little beside its edges if nothing else is there; of two neighbours the nearer
 * one is.
 */
export function nodesAt(root: Node, point: Point, rules: HitRules): Node[] {
  const exact = search(root, point, rules, 0);
  if (exact.next === Number.POSITIVE_INFINITY) return exact.found;
  const near = search(root, point, rules, exact.next).found;
  const [aimed] = exact.found;
  return !aimed || near[0].isIn(aimed) || blocks(aimed) ? near : exact.found;
}
/** Finds nodes up to `beside` from the point. `next`: distance of the nearest node beyond that. */
function search(root: Node, point: Point, rules: HitRules, beside: number): { found: Node[]; next: number } {
  const found: Node[] = [];
  let next = Number.POSITIVE_INFINITY;
  for (const [node, gap] of nodesNear(root, point, rules)) {
    const isNew = !found.at(-1)?.isIn(node); // else it gets the event by bubbling
    if (gap > beside) {
      if (isNew) next = Math.min(next, gap);
      continue;
    }
    if (isNew) found.push(node);
    if (!rules.passesThrough(node)) break;
  }
  return { found, next };
}
/**
 * The listening nodes at or near a point, topmost first, with its distance from their edges. Converts the point on the
 * way down the tree, which saves a matrix for each node.
 */
function* nodesNear(node: Node, outer: Point, rules: HitRules): Generator<[node: Node, gap: number]> {
  const inner = node.active && !rules.skip(node) && toNodeSpace(node, outer);
  if (!inner) return;
  const gap = distanceTo(node, inner);
  if (gap > 0 && clips(node)) return;
  const children = inDrawOrder(node);
  for (let i = children.length - 1; i >= 0; i--) yield* nodesNear(children[i], inner, rules);
  if (rules.listens(node) && gap <= reachOf(node)) yield [node, gap];
}

/** Is the point on the visible part of this node, whatever lies over it? */
export function isOn(node: Node, point: Point): boolean {
  if (distanceTo(node, node.toLocal(point)) > reachOf(node)) return false;
  for (let above = node.parent; above; above = above.parent) if (clips(above) && !above.contains(point)) return false;
  return true;
}
