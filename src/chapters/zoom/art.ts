// What the pictures of these levels share.
import { flat, rect, shape } from '../../../tools/art/paint.js';

/** Holds the tools at the lower edge. */
export const tray = (w: number, h: number) => [
  flat(rect(-w / 2, 8 - h / 2, w, h, 40), '#7a4a3a', 0.3),
  shape(rect(-w / 2, -h / 2, w, h, 40), '#fff0d4', { depth: 10 }),
];
