// What several halls have. (0, 0) is the middle of the lower edge.
import { roadView } from '../backdrops.ts';
import { frame } from '../furniture.ts';
import { type Art, at, box, flat, floorShadow, oval, rect, times } from '../paint.ts';

/** The gate to the road. The lobby lets cars drive by in it: its place and width are the same in all halls. */
export const gate = (color: string, { h = 330, view = roadView }: { h?: number; view?: Art } = {}) =>
  at(375, 694, frame(310, h, { view, color, panes: 1, sill: false, edge: 22 }));

export const chequers = (x: number, y: number, columns: number, rows: number, size: number) => [
  flat(rect(x, y, columns * size, rows * size), '#ffffff'),
  times(rows, (row) =>
    times(Math.ceil(columns / 2), (i) => {
      const column = i * 2 + (row % 2);
      return column < columns && flat(rect(x + column * size, y + row * size, size, size), '#3a3550');
    }),
  ),
];

/** Lying tyres, one on the other. */
export const tyres = (count: number, ring: string): Art => [
  floorShadow(150),
  times(count, (i) => [
    box(-60 + (i % 2) * 4, -40 - i * 38, 120, 42, '#4f4a68', { r: 19, depth: 12 }),
    flat(rect(-50 + (i % 2) * 4, -23 - i * 38, 100, 6, 3), ring),
  ]),
  flat(oval(2, -38 * count + 2, 40, 8), '#2c2742'),
];
