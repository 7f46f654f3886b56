import { type Node, RichText, Skeleton } from '#engine';
import type { Speaker } from './levelbase.ts';

/** Speaks in this bubble, which keeps to him; a figure moves its mouth meanwhile. */
export const speaker = (bubble: Node, who?: Skeleton | Node): Speaker => ({
  bubble: bubble.child('word')!.get(RichText)!,
  ...(who instanceof Skeleton ? { figure: who } : { thing: who }),
});
