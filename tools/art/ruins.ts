// What time and weather have left of a home.
import { bed } from './furniture.js';
import { icon } from './icons.js';
import { at, box, clipped, flat, line } from './paint.js';
import { wall } from './scenery.js';

/** A hole in the wallpaper; bricks look through. */
export const torn = (x: number, y: number, hole: string) =>
  at(x, y, [
    at(3, 5, flat(hole, '#5b4a60', 0.35)),
    flat(hole, '#e8dcc0'),
    at(
      0,
      0,
      clipped(hole, at(-200, -200, wall('brick', '#b4705a', { top: 0, y: 400, w: 400, size: 60, skirting: '' }))),
      {
        scale: 0.93,
      },
    ),
  ]);

const BED = 264;
const patch = (x: number, y: number, color: string, turn: number) =>
  at(x, y, [box(-19, -16, 38, 32, color, { r: 4, depth: 4 }), line('M-14 -11h28v22h-28Z', '#fff6e3', 2, 0.8)], {
    rotate: turn,
  });
/** It leans on two bricks. */
export const oldBed = () => [
  at(0, 0, bed(BED, { color: '#d9c79a', blanket: '#9a9468', wood: '#80583a' }), { rotate: -3 }),
  patch(24, -64, '#c9705a', 8),
  patch(88, -72, '#6f8fb0', -10),
  [0, 1].map((i) => at(106, -12 - i * 17, icon('brick', 44))),
  line('M-70 -96q10 -26 -2 -44M-44 -100q14 -20 4 -42', '#a8c05a', 6, 0.8),
];
