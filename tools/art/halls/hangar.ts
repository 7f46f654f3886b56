import { standing } from '../icons.ts';
import { type Art, at, both, box, fade, flat, light, line, oval, polygon, rect, shape, times } from '../paint.ts';
import { onSides, room, roomFloor, roomWall } from '../rooms.ts';
import { FLOOR, hills, sky } from '../scenery.ts';
import { gate } from './fittings.ts';
import { hangarSign } from './signs.ts';

const STEEL = '#5fa3ae';
const ORANGE = '#f0803c';

/** Seen from the front, round its nose; r = half its body. */
function airliner(r: number): Art {
  const engine = at(r * 2.1, r * 0.46, [
    shape(oval(0, 0, r * 0.42), '#f4f8ff', { depth: 8 }),
    flat(oval(0, 0, r * 0.31), '#4a5f8a'),
    flat(oval(0, 0, r * 0.1), '#ffffff'),
  ]);
  const eye = [
    shape(
      `M${r * 0.08} ${-r * 0.5}L${r * 0.56} ${-r * 0.4}L${r * 0.62} ${-r * 0.1}L${r * 0.08} ${-r * 0.14}Z`,
      '#3f6fa8',
      {
        depth: 4,
      },
    ),
    flat(oval(r * 0.22, -r * 0.37, r * 0.06), '#ffffff', 0.9),
  ];
  return [
    shape(polygon(-r * 0.3, -r * 0.7, r * 0.3, -r * 0.7, r * 0.1, -r * 1.7, -r * 0.1, -r * 1.7), ORANGE, { depth: 8 }),
    both([
      flat(rect(r * 0.5, r * 0.9, r * 0.1, r * 1.4), '#8f9cb4'),
      shape(oval(r * 0.55, r * 2.3, r * 0.14, r * 0.22), '#4a4668', { depth: 6 }),
      shape(polygon(0, -r * 0.18, r * 4.4, -r * 0.26, r * 4.4, -r * 0.1, 0, r * 0.3), '#dfe8f6', { depth: 6 }),
      engine,
    ]),
    shape(oval(0, 0, r), '#ffffff', { depth: 16, over: flat(rect(-r, r * 0.5, 2 * r, r), ORANGE) }),
    both(eye),
    line(`M${-r * 0.3} ${r * 0.2}Q0 ${r * 0.42} ${r * 0.3} ${r * 0.2}`, '#5f7fa8', r * 0.07),
  ];
}
const airfield = (): Art => [
  sky('day', { y: 600, clouds: 3, sun: [250, 60] }),
  hills(540, '#a4d8c0', { to: 750, height: 90, seed: 4 }),
  flat(rect(0, 540, 750, 60), '#8fd08a'),
  flat(rect(0, 590, 750, 170), fade('down', '#a4acc0', '#8a92aa')),
  times(5, (i) => flat(rect(20 + i * 170, 676, 96, 10, 4), '#ffe27a')),
  at(486, 268, airliner(150)),
];

/** One wing of the sliding door, with its number. */
const slidingDoor = (): Art => [
  box(-70, -452, 140, 452, light(STEEL, 0.22), { r: 6, depth: 10 }),
  times(6, (i) => flat(rect(-62 + i * 22, -440, 5, 420), '#3f7f90', 0.35)),
  box(-26, -376, 84, 112, '#ffffff', { r: 14, depth: 6 }),
  flat(rect(-16, -366, 64, 92, 8), fade('corner', '#e4fbff', '#9fdcec')),
  times(6, (i) => flat(polygon(-70 + i * 24, -20, -58 + i * 24, -20, -46 + i * 24, -44, -58 + i * 24, -44), '#ffd23f')),
];

export const hangar = () =>
  room(
    {
      back: [
        roomWall('wood', STEEL, { size: 50, skirting: '' }),
        // trusses of the roof
        box(-20, 228, 1040, 18, ORANGE, { r: 4, depth: 5 }),
        times(13, (i) => line(`M${i * 80} 130L${i * 80 + 40} 226L${i * 80 + 80} 130`, '#b4dce0', 7, 0.75)),
        box(-20, FLOOR - 24, 1040, 26, ORANGE, { r: 5, depth: 6 }),
      ],
      ground: roomFloor('tiles', '#d8e2e2', { second: '#c6d6d8', size: 260 }),
      side: '#4f8f9c',
      ceiling: '#e4f4f4',
      skirting: ORANGE,
      panels: [60, 92, 124].map((u) => onSides([u, u + 20], [0.12, 0.5], '#bfeaf0')),
      shade: ['#2f6a80', 0.35],
    },
    [
      at(375, 226, hangarSign()),
      // the taxiway leads to the car
      [0, 1, 2].map((i) =>
        flat(
          polygon(
            366 - i * 3,
            730 + i * 50,
            384 + i * 3,
            730 + i * 50,
            387 + i * 3,
            760 + i * 56,
            363 - i * 3,
            760 + i * 56,
          ),
          '#ffd23f',
          0.8,
        ),
      ),
      at(-58, 930, standing('oil-drum', 150)),
      at(812, 930, standing('satellite-antenna', 170)),
    ],
    [
      at(125, 700, slidingDoor()),
      at(625, 700, slidingDoor(), { flip: true }),
      gate('#ffd23f', { h: 430, view: airfield() }),
    ],
  );
