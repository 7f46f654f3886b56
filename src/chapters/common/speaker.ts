import { type Node, RichText, Skeleton } from '#engine';
import type { Speaker } from './levelbase.ts';

/** Whose bubble it is: a figure, which moves its mouth while it speaks, or any other node. */
export const speaker = (bubble: Node, who?: Skeleton | Node): Speaker => ({
  bubble: bubble.child('word')!.get(RichText)!,
  ...(who instanceof Skeleton ? { figure: who } : { thing: who }),
});
