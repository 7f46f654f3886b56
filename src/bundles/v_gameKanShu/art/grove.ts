import { standing } from '#art/icons';
import { type Art, at, beam, clear, fade, flat, line, oval, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH as w } from '#art/rooms';
import { away, bushes, floor, hills, SKY, sky, TOP, vignette } from '#art/scenery';
import { log } from './wood.ts';

const stump = (): Art => [
  shape('M-62 0Q-50 -18 -48 -62H48Q50 -18 62 0Q30 10 0 8T-62 0Z', '#a8683a', { depth: 10 }),
  shape(oval(0, -62, 49, 17), '#f0c98c', { depth: 5 }),
  line(oval(0, -62, 30, 10), '#c98f52', 3, 0.8),
  line(oval(0, -62, 13, 4), '#c98f52', 3, 0.8),
];
const pile = (): Art => [
  [-58, 4, 62].map((x) => at(x, -24, log('plain'), { scale: 0.78 })),
  [-26, 36].map((x) => at(x, -64, log('plain'), { scale: 0.78 })),
];

/** A clearing with trodden ground where the tree stands, as wide as tablets see it. */
export const grove = (): Art => [
  sky('day', { y: 640, w, clouds: 5, sun: [241, 210] }),
  hills(520, '#a9dcc8', { w, height: 110, seed: 4, to: 700 }),
  bushes(600, '#a6dfb4', { to: w, size: 180, seed: 4 }),
  bushes(648, '#86d090', { to: w, size: 130, seed: 9 }),
  floor('grass', '#7ccf5c', { y: 640, w }),
  onTablets([
    [
      [-92, 690],
      [-30, 664],
      [36, 668],
      [118, 694],
      [196, 664],
      [560, 672],
      [640, 700],
      [716, 666],
      [790, 696],
      [852, 668],
    ].map(([x, y]) => away(x, y, standing('deciduous-tree', 520, { haze: 0.3, air: SKY.day.air }), 430)),
    flat(oval(262, 1016, 330, 70), fade('glow', clear('#3f8f4a', 0.6), clear('#3f8f4a', 0))),
    at(640, 842, stump()),
    at(116, 872, pile()),
    away(700, 930, standing('rabbit', 150)),
    away(44, 1010, standing('mushroom', 130)),
    away(706, 1076, standing('tulip', 130)),
    times(9, (i) =>
      at(
        70 + ((i * 197) % 640),
        1070 + ((i * 83) % 230),
        line('M-9 0Q-8 -12 -13 -20M0 0V-24M9 0Q8 -12 13 -20', '#4fa848', 5, 0.6),
      ),
    ),
    at(60, TOP - 20, beam(120, 1150)),
    at(250, TOP - 20, beam(90, 1150, { strength: 0.3 })),
    away(-70, 1150, standing('tulip', 120)),
    away(800, 950, standing('mushroom', 110)),
  ]),
  vignette('#5aa888', { w, strength: 0.3 }),
];
