/** What is said in a level, by the name of its clip: who, what, and for how many seconds if that matters. */
export type LevelLines = Record<string, readonly [who: string, text: string, seconds?: number]>;
