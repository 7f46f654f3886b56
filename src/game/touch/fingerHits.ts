import type { Node, TouchEvent } from '#engine';
import type { PolygonCollider } from '#engine/physics';

/** Pieces with an outline are touched only inside it. */
export const fingerHits = (node: Node, event: TouchEvent): boolean =>
  node.tryGet<PolygonCollider>('PolygonCollider')?.contains(event.location) ?? true;
