import { type Art, at, clipped, rect, shape } from './paint.ts';

/** A page of a comic round (0, 0): a scene in a white frame, moved and scaled to show what matters. */
export const comicPanel = (w: number, h: number, scene: Art, [x, y, scale]: [number, number, number]): Art => [
  shape(rect(-w / 2 + 3, -h / 2 + 3, w - 6, h - 6, 14), '#ffffff', { depth: 4 }),
  clipped(rect(-w / 2 + 14, -h / 2 + 14, w - 28, h - 28, 8), at(x, y, scene, { scale })),
];
