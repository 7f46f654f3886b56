import { CAST } from '../../../tools/art/figures/cast.js';
import { gem, gemBall, gemFrame, gemMark } from '../../../tools/art/gems.js';
import { icon } from '../../../tools/art/icons.js';
import { at, clipped, fade, flat, glow, oval, polygon, raised, rect, shape, times } from '../../../tools/art/paint.js';
import { backdrop, frame, pictures, piece, skeleton, standing } from '../../../tools/pictures/list.js';
import { TRAY, WALL } from './places.ts';

const cellar = () => [
  flat(rect(0, -200, 750, 1734), fade('down', '#4a3a9c', '#7c62cf', '#2a1f5e')),
  times(18, (row) =>
    times(8, (i) => flat(rect(i * 120 - (row % 2 ? 57 : -3), row * 46 - 160, 114, 40, 10), '#ffffff', 0.06)),
  ),
  at(375, 480, glow(360, { color: '#cdb8ff', strength: 0.55, ry: 280 })),
];
/** The shaft behind the gems, seen through the holes. */
const shaft = () => [
  flat(rect(-500, 0, 1000, 900), '#2b1f5e'),
  flat(rect(-361, 0, 722, 900), fade('down', '#150d33', '#20164a', '#150d33')),
  times(10, (row) => times(11, (column) => flat(rect(column * 65 - 352, row * 65 + 6, 54, 54, 11), '#ffffff', 0.025))),
  [-1, 1].map((side) =>
    at(
      0,
      0,
      [
        flat(rect(361, 0, 139, 900), fade('right', '#7d6bd0', '#4b3b98')),
        flat(rect(361, 0, 5, 900), '#a596ea'),
        times(7, (i) => [flat(oval(430, 62 + i * 130, 12), '#2b1f5e'), flat(oval(430, 59 + i * 130, 12), '#9a8be2')]),
      ],
      { flip: side < 0 },
    ),
  ),
];
/** Its (0, 0) is the lower end of the edge that pushes. */
const wall = () => [
  shape(rect(-WALL.w, -WALL.h, WALL.w, WALL.h, 14), '#8e97b8', { depth: 14 }),
  clipped(rect(-34, 8 - WALL.h, 28, WALL.h - 16, 8), [
    flat(rect(-40, -WALL.h, 50, WALL.h), '#ffc83d'),
    times(Math.ceil(WALL.h / 42) + 1, (i) => at(0, -i * 42, flat(polygon(-44, 30, 6, -4, 6, 16, -44, 50), '#3a2a55'))),
  ]),
  times(11, (i) => at(-66, -50 - i * 80, [flat(oval(0, 2, 10), '#5a6285'), flat(oval(0, 0, 9), '#c6cde4')])),
  times(5, (i) => [
    flat(rect(-WALL.w + 30, 50 - WALL.h + i * 160, WALL.w - 130, 110, 16), '#7a83a6'),
    flat(rect(-WALL.w + 30, 54 - WALL.h + i * 160, WALL.w - 130, 106, 16), '#99a2c2'),
  ]),
];
/** The lower end of the pipe is at (0, 0). */
const pipe = () => [
  shape(rect(-62, -700, 124, 664), '#35b7a0', { depth: 14 }),
  shape(rect(-80, -56, 160, 56, 14), '#43d0b6', { depth: 12 }),
  flat(oval(0, -3, 58, 8), '#123a4a'),
];
/** Catches the balls on tall screens. */
const tray = () => [
  flat(rect(-500, -TRAY.h / 2, 1000, TRAY.h), fade('down', '#6a58be', '#3b2c80')),
  flat(rect(-500, -TRAY.h / 2, 1000, 7), '#a596ea'),
  times(13, (i) =>
    flat(
      polygon(
        i * 80 - 520,
        46 - TRAY.h / 2,
        i * 80 - 490,
        18 - TRAY.h / 2,
        i * 80 - 450,
        18 - TRAY.h / 2,
        i * 80 - 480,
        46 - TRAY.h / 2,
      ),
      '#ffc83d',
    ),
  ),
];

export default pictures(
  {
    'texture/cellar': backdrop(cellar),
    'texture/shaft': frame(1000, 900, () => at(0, -450, shaft()), { scale: 1 }),
    'texture/wall': standing(wall, { scale: 1.5 }),
    'texture/pipe': standing(pipe, { scale: 1.5 }),
    'texture/tray': frame(1000, TRAY.h, tray, { scale: 1 }),
    'texture/ring': piece(() => icon('ring-buoy', 200)),
    'texture/clock': piece(() => raised(icon('alarm-clock', 60))),
    'texture/frame': piece(() => gemFrame()),
    'texture/chosen': piece(() => gemFrame('#ffe27a', '#5a46a8')),
    'texture/mark': piece(gemMark),
    ...Object.fromEntries([0, 1, 2, 3].map((kind) => [`texture/gem/${kind}`, piece(() => gem(kind))])),
    ...Object.fromEntries(
      [0, 1, 2, 3, 4].map((kind) => [`texture/ball/${kind}`, piece(() => gemBall(kind), { scale: 3 })]),
    ),
  },
  { 'spine/ruyan': skeleton(CAST.lry, { cry: 'cry', fear: 'shiver' }, { scale: 4 }) },
);
