/** A level's spoken lines by voice clip: speaker, text, and seconds if they matter. */
export type LevelLines = Record<string, readonly [who: string, text: string, seconds?: number]>;
