// The car wash from the street, at its six levels. Each scene is 750 wide and 322 high, its ground begins at 230.
import { board } from '#art/furniture';
import { SHOP_NAMES } from '#art/halls';
import { type IconName, icon, standing } from '#art/icons';
import {
  type Art,
  at,
  beam,
  box,
  clipped,
  dark,
  dice,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  light,
  line,
  oval,
  polygon,
  rect,
  shape,
  times,
} from '#art/paint';
import { bushes, hills, rock, sky, skyline, tree } from '#art/scenery';

const FOOT = 268;
const [HUT, NEIGHBOUR, CENTRE, PADDOCK, HANGAR, STATION] = SHOP_NAMES;
const ground = (color: string) =>
  flat(rect(0, 230, 750, 140), fade('down', dark(color, 0.14), color, light(color, 0.2)));
const road = [
  flat(rect(0, 284, 750, 60), fade('down', '#8a8598', '#9c97aa')),
  times(6, (i) => flat(rect(20 + i * 140, 304, 70, 8, 4), '#fff6e3')),
];

/** An open gate with light inside, and the car that is being washed. */
const bay = (w: number, h: number, guest: Art, { color = '#fff6e3', inside = '#6d5a8c' } = {}) => [
  box(-w / 2 - 10, -h - 10, w + 20, h + 10, color, { r: 8, depth: 6 }),
  clipped(rect(-w / 2, -h, w, h, 4), [
    flat(rect(-w / 2, -h, w, h), fade('down', dark(inside, 0.35), inside, light(inside, 0.25))),
    at(0, -h, beam(w * 0.5, h, { lean: 0, strength: 0.55 })),
    at(0, -6, guest),
  ]),
];
const car = (size: number, name: IconName = 'automobile') => standing(name, size);

const hut = (): Art => [
  sky('day', { y: 240, clouds: 3, sun: [640, 60] }),
  hills(236, '#a9c98a', { height: 60, seed: 3 }),
  ground('#c9b184'),
  road,
  at(118, 262, tree(170, { color: '#a8b060' })),
  at(375, FOOT, [
    floorShadow(380),
    shape('M-158 0L-150 -140L146 -128L160 0Z', '#b98a5e', {
      over: times(8, (i) => line(`M${-130 + i * 38} -150V0`, '#7a4f34', 3, 0.4)),
    }),
    shape('M-186 -122L-120 -196L130 -182L184 -112L60 -120L-40 -110Z', '#8f6a86', {
      over: [
        line('M-130 -160L150 -146', '#5a3f60', 3, 0.4),
        line('M-100 -186L-120 -110M20 -190L10 -110', '#5a3f60', 3, 0.35),
      ],
    }),
    at(66, -168, box(-26, -18, 52, 36, '#d8a860', { r: 4, depth: 4 }), { rotate: 6 }),
    at(-10, 0, bay(150, 88, car(112), { color: '#8f5f40' })),
    at(-8, -96, board(HUT, 136, 44, { color: '#e0a860', ink: '#7a3b22', edge: '#ffe9c0' }), { rotate: -5 }),
    at(112, -94, icon('spider-web', 40)),
  ]),
  at(566, 272, standing('oil-drum', 66, { hue: 150 })),
  at(622, 276, standing('bucket', 46)),
  at(214, 274, standing('broom', 84), { rotate: 8 }),
];

const neighbour = (): Art => [
  sky('day', { y: 240, clouds: 3, sun: [120, 60] }),
  skyline(238, '#b8dcf0', { height: 120, seed: 8 }),
  bushes(244, '#6cc25a', { size: 60 }),
  ground('#e8d6bc'),
  road,
  at(375, FOOT, [
    floorShadow(460),
    box(-190, -168, 380, 168, '#ffd98a', { r: 10 }),
    box(-206, -186, 412, 30, '#e8813a', { r: 10 }),
    flat(rect(-184, -46, 368, 46), '#f0a860', 0.8),
    at(0, 0, bay(176, 96, car(138, 'sport-utility-vehicle'))),
    times(9, (i) =>
      shape(`M${-126 + i * 28} -132h28v26a14 14 0 0 1 -28 0Z`, i % 2 ? '#fff6e3' : '#3fae7a', { depth: 4 }),
    ),
    at(0, -142, board(NEIGHBOUR, 230, 62, { color: '#3fae7a' })),
    [-146, 146].map((x) => at(x, -52, box(-26, -50, 52, 50, '#bfe9ff', { r: 8, depth: 6 }))),
  ]),
  at(150, 274, standing('potted-plant', 76)),
  at(600, 274, standing('potted-plant', 76)),
];

const centre = (): Art => [
  sky('dusk', { y: 240, clouds: 3 }),
  skyline(238, '#8a6ab8', { height: 170, lit: 0.4, seed: 4 }),
  ground('#c8b4d8'),
  road,
  at(375, FOOT, [
    floorShadow(560),
    box(-246, -176, 492, 176, '#4a3f78', { r: 14 }),
    box(-262, -196, 524, 32, '#ff7fb8', { r: 14 }),
    flat(rect(-240, -22, 480, 22), '#2f2858', 0.6),
    at(-116, 0, bay(166, 100, car(132, 'taxi'), { color: '#ff9fcc', inside: '#8a5fe0' })),
    at(116, 0, bay(166, 100, car(132), { color: '#8fd4ff', inside: '#3f8fe0' })),
    at(0, -136, board(CENTRE, 330, 74, { color: '#2f2858', ink: '#ffd0e6', edge: '#e0489a', bulbs: '#ffe27a' })),
    [-1, 1].map((side) => at(side * 116, -60, glow(130, { color: side < 0 ? '#ff8fd0' : '#8fc8ff', strength: 0.35 }))),
  ]),
  at(84, 276, standing('palm-tree', 150)),
  at(672, 276, standing('palm-tree', 150)),
];

const paddock = (): Art => [
  sky('day', { y: 240, clouds: 4, sun: [90, 60] }),
  hills(240, '#8fd47a', { height: 50, seed: 6 }),
  ground('#b8b4c4'),
  flat(rect(0, 284, 750, 60), fade('down', '#6d6a80', '#7f7c92')),
  times(16, (i) =>
    flat(polygon(i * 48, 284, i * 48 + 48, 284, i * 48 + 44, 296, i * 48 - 4, 296), i % 2 ? '#ffffff' : '#e8453c'),
  ),
  at(375, FOOT, [
    floorShadow(680),
    box(-300, -164, 600, 164, '#ffffff', { r: 8 }),
    box(-316, -190, 632, 40, '#e8453c', { r: 10 }),
    times(30, (i) => flat(rect(-300 + i * 20, -150 + (i % 2) * 9, 20, 9), '#3a3550')),
    [-198, 0, 198].map((x, i) => [
      at(
        x,
        0,
        bay(162, 100, standing('racing-car', 134, { hue: [0, 130, 220][i] }), { color: '#d8dce8', inside: '#5a6a9c' }),
      ),
      at(x, -112, board(`P${i + 1}`, 58, 34, { color: '#3a3550' })),
    ]),
    at(0, -158, board(PADDOCK, 230, 66, { color: '#ffb020', ink: '#ffffff' })),
    [-270, 270].map((x) => at(x, -184, standing('chequered-flag', 76, { shadow: false }), { flip: x > 0 })),
  ]),
];

const hangar = (): Art => [
  sky('day', { y: 240, clouds: 5, sun: [660, 70] }),
  hills(240, '#7fbfa0', { height: 70, seed: 9 }),
  ground('#a8b4b8'),
  flat(rect(0, 290, 750, 50), '#8f9ca4'),
  times(8, (i) => flat(polygon(i * 100, 300, i * 100 + 54, 300, i * 100 + 46, 310, i * 100 - 8, 310), '#ffd23f')),
  at(375, FOOT, [
    floorShadow(640),
    shape('M-290 0V-70Q-280 -226 0 -230Q280 -226 290 -70V0Z', '#6f93a8', {
      depth: 14,
      over: times(13, (i) => line(`M${-264 + i * 44} 0V-240`, '#3f5f78', 4, 0.28)),
    }),
    clipped('M-232 0V-66Q-222 -174 0 -178Q222 -174 232 -66V0Z', [
      flat(rect(-240, -190, 480, 190), fade('down', '#24405a', '#3f6a86', '#7fb0c4')),
      [-120, 0, 120].map((x) => at(x, -180, beam(50, 180, { lean: 0, strength: 0.5 }))),
      at(8, -6, standing('small-airplane', 186)),
      at(-158, -4, car(104)),
      at(168, -4, standing('robot', 78)),
    ]),
    line('M-232 0V-66Q-222 -174 0 -178Q222 -174 232 -66V0', GOLD, 9),
    at(0, -168, board(HANGAR, 180, 58, { color: '#e8813a', bulbs: '#fff3b0' })),
  ]),
  at(56, 276, standing('satellite-antenna', 96)),
  at(694, 276, standing('fuel-pump', 76)),
];

const station = (): Art => {
  const random = dice(5);
  const dome = (x: number, r: number, color: string, inside: Art) =>
    at(x, FOOT, [
      floorShadow(r * 2.3),
      clipped(`M${-r} 0A${r} ${r} 0 0 1 ${r} 0Z`, [
        flat(rect(-r, -r, 2 * r, r), fade('down', '#bfeaff', '#6fb8f0', '#4a7fd0')),
        inside,
        flat(oval(-r * 0.4, -r * 0.62, r * 0.24, r * 0.12), '#ffffff', 0.6),
      ]),
      line(`M${-r} 0A${r} ${r} 0 0 1 ${r} 0`, color, 10),
      box(-r - 14, -16, 2 * r + 28, 22, color, { r: 10, depth: 6 }),
    ]);
  return [
    flat(rect(0, -10, 750, 360), fade('down', '#0f1545', '#2f2f8a', '#6a4fb8')),
    times(70, () => flat(oval(random() * 750, random() * 230, 1 + random() * 1.8), '#ffffff', 0.8)),
    at(628, 82, [glow(130, { color: '#8fc8ff', strength: 0.6 }), icon('globe-showing-asia-australia', 118)]),
    at(96, 64, icon('ringed-planet', 74)),
    hills(250, '#b8b4d8', { height: 46, seed: 12 }),
    flat(rect(0, 246, 750, 120), fade('down', '#a8a4cc', '#d4d0ec')),
    [
      [70, 300, 40],
      [600, 306, 52],
      [330, 314, 36],
    ].map(([x, y, r]) => flat(oval(x, y, r, r * 0.3), '#8f8ab8', 0.7)),
    at(660, 276, rock(80, 40, { color: '#a09cc4' })),
    at(112, 274, standing('rocket', 150, { shadow: false }), { rotate: -45 }),
    dome(540, 72, '#ffc83d', at(0, -4, standing('potted-plant', 60))),
    dome(350, 136, '#ffffff', [
      at(0, -10, car(150, 'sport-utility-vehicle')),
      at(-80, -8, standing('alien-monster', 54)),
    ]),
    at(350, 140, board(STATION, 230, 60, { color: '#7a4fe0', ink: '#ffe27a', bulbs: '#c8f4ff' })),
  ];
};

export const SHOPS = [hut, neighbour, centre, paddock, hangar, station];
