import type { Box } from '#engine';

/** Does more than `ratio` of the smaller box lie in the other? Boxes that only touch don't overlap. */
export function overlap(a: Box, b: Box, ratio = 0): boolean {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  if (width <= 0 || height <= 0) return false;
  return (width * height) / Math.min(a.width * a.height, b.width * b.height) > ratio;
}
