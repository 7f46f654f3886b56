// Parts of a ruined home.
import { bed } from './furniture.ts';
import { icon } from './icons.ts';
import { type Art, at, box, clipped, flat, line, oval, times } from './paint.ts';
import { wall } from './scenery.ts';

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

/** A scrawled self-portrait with sunglasses, moustache and crown. */
export const scrawl = (): Art => {
  const paint = '#e0313f';
  return [
    line(oval(0, 0, 62, 66), paint, 9),
    line('M-40 -62L-46 -98L-18 -78L0 -106L18 -78L46 -98L40 -62', paint, 9),
    flat('M-44 -20H-6V0Q-8 14 -24 14Q-42 14 -44 -4ZM6 -20H44V-4Q42 14 24 14Q8 14 6 0Z', paint),
    line('M-6 -14H6', paint, 8),
    line('M-34 34Q-16 20 0 30Q16 20 34 34', paint, 12),
    times(4, (i) => flat(`M${-46 + i * 30} ${56 - (i % 2) * 12}h7v${34 + (i % 3) * 14}q-3.5 8 -7 0Z`, paint)),
  ];
};
