// A car wash on the moon.
import { icon, standing } from '../icons.ts';
import {
  type Art,
  at,
  box,
  clipped,
  dice,
  fade,
  flat,
  floorShadow,
  glow,
  light,
  line,
  oval,
  rect,
  shape,
  times,
} from '../paint.ts';
import { onSides, room, roomFloor, roomWall } from '../rooms.ts';
import { CEILING, hills, pair } from '../scenery.ts';
import { gate } from './fittings.ts';
import { stationSign } from './signs.ts';

const SHELL = '#8fa4ee';
const NEON = '#8fe8ff';

const space = (w: number, h: number): Art => {
  const random = dice(9);
  return [
    flat(rect(0, 0, w, h), fade('down', '#1b1f66', '#3a3fa8', '#7a6fd8')),
    times(w / 9, () => flat(oval(random() * w, random() * h, 1.5 + random() * 3), '#ffffff', 0.85)),
  ];
};
const dome = (x: number, r: number): Art =>
  at(x, 590, [
    flat(`M${-r} 0A${r} ${r} 0 0 1 ${r} 0Z`, fade('down', '#e4f6ff', '#9fc4f4')),
    line(`M${-r} 0A${r} ${r} 0 0 1 ${r} 0M0 0V${-r}`, '#ffffff', 6),
  ]);
const surface = (): Art => [
  space(750, 620),
  at(470, 148, [glow(230, { color: '#8fc8ff', strength: 0.6 }), icon('globe-showing-asia-australia', 250)]),
  at(176, 90, icon('ringed-planet', 84)),
  hills(590, '#a8a8d8', { to: 750, height: 90, seed: 12 }),
  dome(190, 62),
  dome(300, 42),
  flat(rect(0, 586, 750, 170), fade('down', '#b8b6de', '#d4d2f0')),
  times(5, (i) => flat(rect(20 + i * 170, 676, 96, 10, 4), NEON)),
  [
    [120, 604, 50],
    [560, 610, 64],
    [400, 728, 60],
  ].map(([x, y, r]) => flat(oval(x, y, r, r * 0.16), '#9a98cc', 0.6)),
];

const porthole = (r: number, view: Art): Art => [
  shape(oval(0, 0, r + 13), '#eef2ff', { depth: 9 }),
  clipped(oval(0, 0, r), [
    at(-r, -r, space(2 * r, 2 * r)),
    view,
    flat(oval(-r * 0.4, -r * 0.5, r * 0.4, r * 0.22), '#ffffff', 0.3),
  ]),
];

/** Plants behind glass: fresh air for everybody. Its lid is 252 above the floor. */
const greenhouse = (): Art => [
  floorShadow(130),
  box(-56, -252, 112, 26, '#f4f6ff', { r: 10, depth: 7 }),
  flat(rect(-46, -228, 92, 190), fade('right', '#c8f4ff', '#8fd0f4', '#b4e4ff')),
  at(0, -44, standing('potted-plant', 150, { shadow: false })),
  flat(rect(-36, -222, 12, 176, 6), '#ffffff', 0.5),
  box(-58, -46, 116, 46, '#f4f6ff', { r: 12, depth: 8 }),
  flat(rect(-40, -28, 80, 8, 4), NEON),
];

export const station = () =>
  room(
    {
      back: [
        roomWall('paint', SHELL, { skirting: '' }),
        times(9, (i) => box(i * 125 + 4, -150, 117, 846, light(SHELL, 0.16), { r: 26, depth: 9 })),
        flat(rect(0, 238, 1000, 8), NEON, 0.9),
        flat(rect(0, 690, 1000, 12), NEON),
      ],
      ground: roomFloor('tiles', '#cdd6fa', { second: '#b9c4f2', size: 200 }),
      side: '#7488e0',
      ceiling: '#eef2ff',
      skirting: '#dfe6ff',
      panels: [
        onSides([0, 177], [0.2, 0.215], NEON),
        onSides([62, 152], [0.3, 0.6], '#eef2ff'),
        onSides([70, 144], [0.32, 0.58], '#2a2c82'),
      ],
      shade: ['#4a4fc0', 0.4],
    },
    [
      at(375, 224, stationSign()),
      pair(215, (x) => at(x, 306, porthole(34, x < 375 ? false : at(4, 4, icon('comet', 40))))),
      pair(375, (x) => at(x, 690, glow(330, { color: '#6fc8ff', strength: 0.3, ry: 70 }))),
      at(375, CEILING + 10, glow(420, { color: '#8fd8ff', strength: 0.35, ry: 90 })),
      at(-60, 930, standing('robot', 150)),
      at(812, 940, standing('rocket', 170, { shadow: false }), { rotate: -45 }),
    ],
    [gate('#eef2ff', { h: 410, view: surface() }), pair(208, (x) => at(x, 704, greenhouse()))],
  );
