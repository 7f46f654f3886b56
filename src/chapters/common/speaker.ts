import { type Node, RichText, type Skeleton } from '#engine';
import type { Speaker } from './levelbase.ts';

/** Speaks in this bubble; the figure's mouth moves meanwhile. */
export const speaker = (bubble: Node, figure?: Skeleton): Speaker => ({
  bubble: bubble.child('word')!.get(RichText)!,
  figure,
});
