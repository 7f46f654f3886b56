import type { Node } from '../scene/Node.ts';

/** Sets `grey` on all components of a node and below it that have it. */
export function greyOut(node: Node, grey: boolean): void {
  for (const one of node.walk()) for (const part of one.components) if ('grey' in part) part.grey = grey;
}
