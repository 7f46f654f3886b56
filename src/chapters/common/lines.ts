/** A level's spoken lines by voice clip: speaker, text, and seconds if they matter. */
export type LevelLines = Record<string, readonly [who: string, text: string, seconds?: number]>;
/** The names of a level's lines, so that a misspelt one doesn't compile. A number needs quotes in `LINES`, too. */
export type LineOf<Level extends { lines: LevelLines }> = keyof Level['lines'] & string;
