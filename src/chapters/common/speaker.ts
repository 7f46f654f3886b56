import { type Node, RichText, Skeleton } from '#engine';
import type { Bubble } from './Speech.ts';

export interface Speaker {
  bubble: Bubble;
  /** Moves its mouth while it speaks. */
  figure?: Skeleton;
  /** What the bubble points at if it isn't the figure. */
  thing?: Node;
}

/** A figure that moves its mouth while it speaks, or any other node. */
export const speaker = (bubble: Node, who?: Skeleton | Node): Speaker => ({
  bubble: bubble.child('word').get(RichText),
  ...(who instanceof Skeleton ? { figure: who } : { thing: who }),
});
