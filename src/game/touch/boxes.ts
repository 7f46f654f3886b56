import type { Box } from '#engine';

/** Area of the part that both cover. */
export function commonArea(a: Box, b: Box): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return width > 0 && height > 0 ? width * height : 0;
}
/** Does more than `ratio` of the smaller box lie in the other? Boxes that only touch don't overlap. */
export function overlap(a: Box, b: Box, ratio = 0): boolean {
  const area = commonArea(a, b);
  return area > 0 && area / Math.min(a.width * a.height, b.width * b.height) > ratio;
}

/** True for boxes that are too large for a single thing in a scene. */
export const isSceneSized = ({ width, height }: Box): boolean => width >= 420 || height >= 620;
