// Photos that a camera took on the floor: it caught nobody above the shoulders.
import { CARS } from '#art/cars';
import { CAST, type Character } from '#art/figures/cast';
import { draw, figure } from '#art/figures/figure';
import { MOUSE } from '#art/figures/lodger';
import { bed, door } from '#art/furniture';
import { icon } from '#art/icons';
import { type Art, at, box, clipped, fade, flat, line, polygon, rect, shape, times } from '#art/paint';
import { scrawl } from '#art/ruins';
import { cloud, floor } from '#art/scenery';
import { CLIPS, type ClipName, frame } from '#pictures/list';

const PAPER = '#86b4ec';
/** Room behind the people: wallpaper, skirting, tiles. The floor begins at (0, 0). */
const room = () => [
  flat(rect(-320, -620, 640, 620), fade('down', '#6f9fdc', PAPER)),
  times(11, (i) => flat(rect(-320 + i * 60, -620, 26, 620), '#ffffff', 0.16)),
  box(-330, -22, 660, 24, '#ffffff', { r: 4, depth: 5 }),
  clipped(rect(-320, 0, 640, 300), at(-375, -700, floor('tiles', '#fff6e6', { second: '#f9d3ae', size: 220 }))),
];
const photo = (w: number, h: number, art: () => Art) =>
  frame(w, h, () => [
    shape(rect(-w / 2 + 3, -h / 2 + 3, w - 6, h - 6, 10), '#ffffff', { depth: 5 }),
    clipped(rect(-w / 2 + 15, -h / 2 + 15, w - 30, h - 30, 4), art()),
  ]);
const legs = (who: Character, clip: ClipName, t = 0.2) => draw(figure(who), { clip: CLIPS[clip], t });
const rush = (x: number, y: number, turn = 0) =>
  at(x, y, line('M0 0H70M-18 22H52M8 44H64', '#ffffff', 7, 0.85), { rotate: turn });

const atTheDoor = () => [
  at(0, 90, room()),
  at(0, 96, [box(-92, -450, 184, 450, '#ffffff', { r: 10 }), flat(rect(-74, -432, 148, 432), '#3a2a55')]),
  at(-150, 120, door(150, 420, { color: '#ff8f7a', trim: '#e77f6c' }), { rotate: -24 }),
  at(70, 176, legs(CAST.wfg, 'walk'), { scale: 2.3 }),
  at(-104, 200, legs(CAST.xm, 'idle'), { scale: 3.1 }),
  rush(-180, -150, -30),
];
const atTheWall = () => [
  at(0, 150, room()),
  at(-30, -30, scrawl(), { scale: 1.35 }),
  at(106, -16, [
    shape(polygon(30, 60, 190, 190, 150, 250, -6, 100), '#7a4fb0', { depth: 12 }),
    at(0, 44, shape(rect(-22, -24, 54, 50, 22), '#ffcfae', { depth: 8 })),
    at(
      -12,
      8,
      [box(-20, -50, 40, 92, '#e8453c', { r: 8, depth: 7 }), box(-9, -68, 18, 18, '#ffffff', { r: 5, depth: 4 })],
      { rotate: -24 },
    ),
    [
      [-46, -62, 20],
      [-72, -78, 14],
      [-60, -44, 12],
    ].map(([x, y, r]) => at(x, y, cloud(r * 2.4, '#f08a90'))),
  ]),
];
const onTheBed = () => [
  at(0, 130, room()),
  at(0, 216, bed(350, { blanket: '#ff8b9a', wood: '#d08a4a' })),
  at(10, 66, legs(CAST.wfg, 'jump', 0.5), { scale: 2.1 }),
  [
    [-130, -20, 20],
    [140, 20, -30],
    [-150, 90, 60],
    [120, -70, 10],
    [-110, -110, -40],
  ].map(([x, y, turn]) =>
    at(x, y, shape('M-26 9Q0 -20 28 -13Q10 16 -26 9Z', '#ffffff', { depth: 4 }), { rotate: turn }),
  ),
  at(-126, 150, icon('collision', 96)),
];
const atTheAirConditioner = () => [
  at(0, 150, room()),
  at(
    40,
    -110,
    [box(-104, -38, 208, 76, '#ffffff', { r: 22, depth: 13 }), box(-84, 12, 168, 16, '#d5dff0', { r: 7, depth: 4 })],
    { rotate: 24 },
  ),
  line('M-60 -226v-40M0 -216v-52M60 -200v-54', '#ffffff', 8, 0.9),
  at(-64, 224, legs(CAST.xm, 'shiver'), { scale: 3.4 }),
  at(116, 20, icon('sweat-droplets', 80)),
];
const theMouse = () => [
  at(0, 66, room()),
  at(-14, 92, draw(figure(MOUSE), { clip: 'shiver', t: 0.1 }), { scale: 1.05 }),
  at(84, 70, icon('luggage', 74)),
];
const theSuitcase = () => [
  at(0, 50, room()),
  at(-46, 90, legs(CAST.xs, 'walk', 0.1), { scale: 1.7 }),
  at(56, 40, icon('luggage', 116), { rotate: 8 }),
];
const theCar = () => [
  flat(rect(-230, -180, 460, 360), fade('down', '#5fb4f7', '#dff4ff')),
  at(-130, -110, cloud(130)),
  at(150, -130, cloud(90)),
  flat(rect(-230, 66, 460, 140), fade('down', '#7d86a0', '#9aa2ba')),
  at(-12, 20, CARS.car10(), { scale: 0.56 }),
  [
    [172, 104, 110],
    [206, 70, 80],
    [146, 124, 70],
  ].map(([x, y, w]) => at(x, y, cloud(w, '#f0e6da'))),
  rush(150, -30),
];

export const PHOTOS = {
  m1: photo(410, 460, atTheDoor),
  m2: photo(340, 360, atTheWall),
  m3: photo(400, 520, onTheBed),
  m4: photo(350, 470, atTheAirConditioner),
  m5: photo(270, 220, theMouse),
  m6: photo(260, 220, theSuitcase),
  m7: photo(440, 340, theCar),
};
