import { CAST } from '#art/figures/cast';
import { shelf } from '#art/furniture';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  box,
  dark,
  fade,
  flat,
  GOLD,
  glow,
  label,
  light,
  line,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomWall } from '#art/rooms';
import { vignette } from '#art/scenery';
import {
  backdrop,
  CLIPS,
  type Clip,
  frame,
  type Picture,
  pictures,
  piece,
  skeleton,
  standing as upright,
} from '#pictures/list';
import { COUNTER, DRAWER, MONEY, PLATE } from './goods.ts';

// ------------------------------------------------------------ the shop

const MINT = '#a9e6da';
const shop = () => [
  roomWall('tiles', MINT, { size: 74 }),
  roomFloor('tiles', '#f4fbfa'),
  onTablets([
    at(
      128,
      690,
      shelf(
        250,
        410,
        [
          ['teapot', 'potted-plant', 'basket'],
          ['soap', 'sponge', 'roll-of-paper'],
          ['bread', 'honey-pot', 'canned-food'],
          ['red-apple', 'pineapple', 'tangerine'],
        ],
        { color: '#ff9a5c' },
      ),
    ),
    at(
      410,
      690,
      shelf(
        250,
        410,
        [
          ['teddy-bear', 'kite', 'robot'],
          ['beverage-box', 'glass-of-milk', 'bubble-tea'],
          ['cookie', 'doughnut', 'lollipop'],
          ['watermelon', 'melon', 'grapes'],
        ],
        { color: '#4fb8e8' },
      ),
    ),
    at(
      680,
      690,
      shelf(
        230,
        410,
        [
          ['umbrella', 'handbag'],
          ['socks', 'scarf'],
          ['baguette-bread', 'cheese-wedge'],
          ['ear-of-corn', 'carrot'],
        ],
        { color: '#ffc83d' },
      ),
    ),
  ]),
  vignette('#8fb0d0', { w: ROOM_WIDTH, strength: 0.3 }),
];

const { top, w, h, rows } = COUNTER;
/** From a place on the screen to one in the picture of the counter. */
const down = (y: number) => top - h / 2 - y;
const counter = () => [
  flat(rect(-w / 2, -h / 2 + 430, w, h), fade('down', '#ff9a6a', '#e8663c')),
  times(18, (i) => flat(rect(i * 80 - 700, -h / 2 + 456, 34, h), '#ffffff', 0.14)),
  flat(rect(-w / 2, -h / 2, w, 440), fade('down', '#fff4e0', '#f3dcb8')),
  flat(rect(-w / 2, -h / 2 + 426, w, 18), '#c98b52'),
  // for what lies beside the bin
  [-500, 218].map((x) => [
    box(x, down(-572), 282, 460, '#d8905a', { r: 14, depth: 12 }),
    box(x - 8, down(-572) - 12, 298, 26, '#f0c088', { r: 8, depth: 8 }),
  ]),
  [100, 0, -100].map((y) => [
    flat(rect(-176, down(rows + y) - 45, w, 92, 12), '#4a4f6e'),
    flat(rect(-172, down(rows + y) - 45, w, 84, 10), '#626889'),
    times(21, (i) => flat(rect(i * 40 - 160, down(rows + y) - 45, 4, 84), '#4a4f6e', 0.45)),
  ]),
];
const scanner = () => [
  shape(rect(-82, -140, 164, 280, 20), '#c8d2e8', { depth: 9 }),
  flat(rect(-62, -118, 124, 236, 12), fade('down', '#2f3350', '#4a5078')),
  line('M-50 -60L50 60M50 -60L-50 60M0 -84V84', '#ff4f5e', 5, 0.9),
  glow(70, { color: '#ff5a6a', strength: 0.55 }),
];
const register = () => [
  shape(rect(-96, -60, 192, 62, 12), '#5a6fb0', { depth: 10 }),
  times(6, (i) => flat(rect(i * 28 - 82, -44, 22, 14, 4), '#dfe8ff')),
  flat(rect(-14, -76, 28, 26), '#3f5090'),
  shape(rect(-98, -178, 196, 112, 16), '#6f88d0', { depth: 10 }),
  flat(rect(-84, -165, 168, 84, 10), '#232a48'),
];
const bin = (front: boolean): Art => {
  const wire = (y: number) => line(`M-196 ${y}H196`, '#ffd98a', 7);
  if (!front) return [flat(rect(-196, -150, 392, 160, 20), '#7a3a2a'), line('M-196 -146H196', '#c8503f', 14)];
  return [
    shape(rect(-204, -26, 408, 108, 22), '#e8503f', { depth: 12 }),
    [4, 32, 60].map(wire),
    times(9, (i) => line(`M${i * 46 - 184} -8V66`, '#ffd98a', 5, 0.75)),
  ];
};

/** It hangs from (0, 0). */
const blind = () => [
  shape(rect(-192, 0, 384, 128, 8), '#d8304a', { depth: 8 }),
  times(5, (i) => line(`M-186 ${22 + i * 22}H186`, '#a81c38', 4, 0.5)),
  line('M-190 0H190', '#8a5634', 16),
  shape(rect(-190, 116, 380, 16, 8), '#ffc83d', { depth: 5 }),
];

// ------------------------------------------------------------ goods

const GOODS: IconName[][] = [
  ['candy', 'lollipop', 'cookie'],
  ['red-apple', 'banana', 'carrot'],
  ['baguette-bread', 'cheese-wedge', 'canned-food'],
  ['teddy-bear', 'honey-pot', 'bouquet'],
  ['headphone', 'backpack', 'watermelon'],
  ['camera', 'bottle-with-popping-cork', 'robot'],
];
const LEFTOVERS: IconName[][] = [
  ['moai', 'fax-machine', 'top-hat'],
  ['telephone-receiver', 'abacus', 'videocassette'],
  ['socks', 'floppy-disk', 'plunger'],
];
/** One colour for each price. */
const CRATES = ['#ffc83d', '#5cb8f5', '#7ccf6c'];
const things = (folder: string, names: IconName[][], size: (kind: number) => number): Record<string, Picture> =>
  Object.fromEntries(
    names.flatMap((three, kind) =>
      three.map((name, i) => [`texture/${folder}/${kind}_${i}`, piece(() => raised(icon(name, size(kind))))]),
    ),
  );

// ------------------------------------------------------------ money

const NOTES = ['', '', '#b88ad8', '#6f9fd8', '#c8a05a', '#6fc08a', '#f0787a'];
const note = (kind: number) => [
  shape(rect(-50, -68, 100, 136, 10), NOTES[kind], { depth: 6 }),
  flat(rect(-42, -60, 84, 120, 7), light(NOTES[kind], 0.5)),
  flat(oval(0, 16, 29), NOTES[kind], 0.55),
  at(0, 16, label('¥', 36, { color: '#ffffff' })),
  at(0, -37, label(`${MONEY[kind].value}`, 36, { color: '#ffffff', edge: dark(NOTES[kind], 0.45) })),
];
const change = (kind: number): Art => {
  if (kind > 1) return note(kind);
  const metal = kind ? GOLD : '#c6cde4';
  return [
    shape(oval(0, 0, 43), metal, { depth: 8 }),
    flat(oval(0, -1, 33), light(metal, 0.4)),
    at(0, 0, label(kind ? '1' : '0.5', 36, { color: '#ffffff', edge: dark(metal, 0.5) })),
  ];
};
const desk = () => [
  flat(rect(0, -200, ROOM_WIDTH, 1734), fade('down', '#ffdfae', '#f0b87a', '#d8925a')),
  times(9, (i) => flat(rect(0, i * 190 - 190, ROOM_WIDTH, 5), '#a8683a', 0.25)),
];
/** A place in the drawer, seen from the middle of the screen. */
const onScreen = (x: number, y: number): [number, number] => [
  DRAWER.x + x * DRAWER.scale,
  -DRAWER.y - y * DRAWER.scale,
];
const drawer = () => [
  shape(rect(-367, 63, 586, 380, 26), '#5a6fb0', { depth: 14 }),
  flat(rect(-353, 79, 558, 346, 18), '#3a4678'),
  MONEY.map(({ x, y }, kind) =>
    at(...onScreen(x, y), kind > 1 ? flat(rect(-51, -76, 102, 152, 12), '#27305a') : flat(oval(0, 0, 50), '#27305a')),
  ),
  at(...onScreen(PLATE.x, PLATE.y - 50), [
    shape(rect(-72, -164, 152, 336, 30), '#ffffff', { depth: 12 }),
    flat(rect(-58, -148, 124, 304, 22), '#dfeef8'),
  ]),
];

// ------------------------------------------------------------ at the counter

const phone = () => [
  glow(130, { color: '#9fe0ff' }),
  shape(rect(-58, -104, 116, 208, 20), '#2f3558', { depth: 10 }),
  flat(rect(-48, -88, 96, 172, 10), '#ffffff'),
  times(6, (row) =>
    times(6, (i) => (row * 5 + i * 3 + row * i) % 4 < 2 && flat(rect(i * 13 - 39, row * 13 - 44, 12, 12), '#2f3558')),
  ),
  at(0, 58, label('¥', 34, { color: '#1fa85a' })),
];
const cash = () => [
  glow(140, { color: '#ffe9a0' }),
  [-24, 0, 24].map((angle) => at(0, 70, at(0, -80, note(6)), { rotate: angle })),
];
const gun = () =>
  at(0, 0, [
    shape(rect(-16, 0, 38, 104, 16), '#4a5078', { depth: 8 }),
    shape(rect(-52, -34, 118, 56, 20), '#6f88d0', { depth: 9 }),
    flat(rect(56, -24, 14, 36, 5), '#ff4f5e'),
    flat('M70 -10L190 -60V50Z', '#ff5a6a', 0.3),
  ]);
const paid = () => [glow(140, { color: '#a0ffb0' }), raised(icon('check-mark-button', 150))];
const pin = () =>
  at(
    0,
    0,
    [
      shape(rect(-7, -82, 14, 164, 7), '#a86a42', { depth: 5 }),
      shape(rect(-19, -56, 38, 112, 14), '#e0a868', { depth: 8 }),
    ],
    { rotate: 14 },
  );
const sausage = () => [
  flat(oval(0, 26, 66, 20), '#5a3420', 0.25),
  shape(oval(0, 16, 64, 24), '#ffffff', { depth: 8 }),
  line('M-38 4Q0 22 38 0', '#b8402f', 30),
  line('M-38 1Q0 19 38 -3', '#e8705a', 22),
  times(3, (i) => line(`M${-24 + i * 20} -2l8 14`, '#8a2a20', 4, 0.6)),
];
const sign = (name: IconName) => () => [shape(oval(0, 0, 36), '#ffffff', { depth: 6 }), icon(name, 48)];
const seal = () =>
  [-28, 28].map((angle) =>
    at(
      0,
      0,
      [
        shape(rect(-520, -50, 1040, 100, 6), '#fff3d0', { depth: 8 }),
        flat(rect(-520, -38, 1040, 6), '#e8453c'),
        flat(rect(-520, 32, 1040, 6), '#e8453c'),
      ],
      { rotate: angle },
    ),
  );

/** The customer looks aside. */
const aside = (x: number): Clip => ({
  ...CLIPS.idle,
  bones: { ...CLIPS.idle.bones, face: { x: [0, x] }, head: { rotation: [0, x / 3, 1.2, x / 2, 2.4, x / 3] } },
  slots: { brows: { picture: [0, 'up'] }, mouth: { picture: [0, 'small'] } },
});
const moods = { front: 'idle', left: aside(-19), right: aside(19), angry: 'angry', cheers: 'win' } as const;
const still = { stance: undefined, holds: undefined };

export default pictures(
  {
    'texture/shop': backdrop(shop, { w: ROOM_WIDTH }),
    'texture/desk': backdrop(desk, { w: ROOM_WIDTH }),
    'texture/drawer': upright(drawer),
    'texture/counter': frame(w, h, counter, { scale: 1 }),
    'texture/scanner': piece(scanner),
    'texture/register': upright(register),
    'texture/binBack': upright(() => bin(false)),
    'texture/binFront': upright(() => bin(true)),
    ...things('goods', GOODS, (kind) => (kind < 4 ? 50 : 94)),
    ...Object.fromEntries(
      LEFTOVERS.flatMap((three, kind) =>
        three.map((name, i) => [
          `texture/leftover/${kind}_${i}`,
          piece(() => [shape(rect(-38, -38, 76, 76, 18), CRATES[kind], { depth: 8 }), raised(icon(name, 58))]),
        ]),
      ),
    ),
    'texture/blind': upright(blind),
    ...Object.fromEntries(MONEY.map((_, kind) => [`texture/money/${kind}`, piece(() => change(kind))])),
    'texture/board': piece(() => [
      [-120, 120].map((x) => line(`M${x} 40V130`, '#8a5634', 12)),
      shape(rect(-172, -56, 344, 112, 18), '#e0a060', { depth: 10 }),
      line(rect(-160, -44, 320, 88, 12), '#ffe9c0', 4, 0.8),
    ]),
    'texture/trolley': piece(() => raised(icon('shopping-cart', 62))),
    'texture/cash': piece(cash),
    'texture/phone': piece(phone),
    'texture/gun': piece(gun),
    'texture/paid': piece(paid),
    'texture/pin': piece(pin),
    'texture/hand': piece(() => shape(oval(0, 0, 19, 16), '#ffd2b0', { depth: 6 })),
    'texture/sausage': piece(sausage),
    'texture/angry': piece(sign('anger-symbol')),
    'texture/watching': piece(sign('eyes')),
    'texture/seal': piece(seal, { scale: 1 }),
  },
  {
    'spine/grandma': skeleton({ ...CAST.grandma, ...still }, moods),
    'spine/courier': skeleton({ ...CAST.courier, ...still }, moods),
    'spine/grandpa': skeleton({ ...CAST.grandpa, ...still }, moods),
    'spine/lady': skeleton({ ...CAST.lady12, ...still }, moods),
    'spine/police': skeleton({ ...CAST.police, ...still }, moods),
    'spine/chef': skeleton({ ...CAST.chef, ...still }, moods),
    'spine/cat': skeleton({ ...CAST.fortuneCat, ...still }, { ...moods, front: 'win' }),
  },
);
