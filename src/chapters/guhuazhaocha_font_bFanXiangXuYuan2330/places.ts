import type { Point } from '#engine';

/** Place of each visitor's mouth, from the middle of the feet. */
export const MOUTHS: readonly Point[] = [
  { x: 12.496, y: 528.661 },
  { x: 27.354, y: 569.135 },
  { x: 28.891, y: 522.513 },
  { x: 10.739, y: 466.243 },
  { x: 10.458, y: 578.864 },
  { x: 40.173, y: 579.889 },
  { x: 0, y: 567 },
  { x: -24.201, y: 579.114 },
];
