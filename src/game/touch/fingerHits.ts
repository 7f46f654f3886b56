import { type Node, PolygonCollider, type TouchEvent } from '#engine';

/** Pieces with an outline are touched only inside it. */
export const fingerHits = (node: Node, event: TouchEvent): boolean =>
  node.get(PolygonCollider)?.contains(event.location) ?? true;
