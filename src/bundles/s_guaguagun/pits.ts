// Where prizes stand: twelve pits in four rows, the farthest row first.
import type { Point } from '#engine';

const ROWS: [x: number, y: number][] = [
  [180, 270],
  [200, 140],
  [220, 0],
  [240, -140],
];
export const PITS: Point[] = ROWS.flatMap(([x, y]) => [-x, 0, x].map((side) => ({ x: side, y })));

/** Pits from `start` up to, but not including, `end`. */
export type PitRange = [start: number, end: number];

/** The pits of a row end here; row 4 is the farthest. */
export const endOfRow = (row: number): number => ({ 4: 3, 3: 6, 2: 9 })[row] ?? PITS.length;
