import type { Node } from '../scene/Node.ts';

/** Every picture of a node and below it that knows how to be grey. */
export function greyOut(node: Node, grey: boolean): void {
  for (const one of node.walk()) for (const part of one.components) if ('grey' in part) part.grey = grey;
}
