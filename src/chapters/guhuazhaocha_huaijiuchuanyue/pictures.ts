import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { lamp, table } from '#art/furniture';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  glow,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { CEILING } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';

// ---------------------------------------------------------------- a room of the eighties

const GREEN = '#7fc0a4';
const WOOD = '#b8743f';
const DOOR = { x: 103, y: 701 };
const WINDOW = { x: 315, y: 397 };
const BATH = { x: 590, y: 701 };
const home = () =>
  room(
    {
      back: [
        roomWall('paint', '#f3ead0'),
        flat(rect(0, 470, ROOM_WIDTH, 230), GREEN),
        flat(rect(0, 464, ROOM_WIDTH, 10), dark(GREEN, 0.25)),
      ],
      ground: roomFloor('tiles', '#e0b08a', { second: '#cf9a74' }),
      side: '#dccfa8',
      ceiling: '#efe6cc',
      skirting: '#c8b88a',
      shade: ['#a8804a', 0.3],
    },
    [
      // outside, behind the window
      flat(rect(WINDOW.x - 74, WINDOW.y - 76, 148, 152), fade('down', '#6fc0f7', '#dff4ff')),
      // the bathroom
      box(BATH.x - 80, BATH.y - 262, 160, 262, light(WOOD, 0.4), { r: 8, depth: 10 }),
      flat(rect(BATH.x - 64, BATH.y - 248, 128, 248), fade('down', '#8fd0e8', '#d8f2fb')),
      times(5, (i) => line(`M${BATH.x - 64} ${BATH.y - 210 + i * 46}h128`, '#ffffff', 3, 0.6)),
      // a doorway
      box(DOOR.x - 92, DOOR.y - 322, 184, 322, light(WOOD, 0.4), { r: 8, depth: 10 }),
      flat(rect(DOOR.x - 76, DOOR.y - 308, 152, 308), fade('down', '#8fa8d8', '#c9d6f0')),
      // cabinet, wall shelf, table
      box(334, 648, 176, 74, WOOD, { r: 8, depth: 12 }),
      [378, 466].map((x) => box(x - 38, 662, 76, 46, light(WOOD, 0.2), { r: 6, depth: 6 })),
      box(430, 372, 110, 15, WOOD, { r: 5, depth: 6 }),
      at(590, 980, table(270, 100, { color: '#c98b52' })),
      at(375, CEILING, lamp(96, 40, { color: '#5fae8a' })),
    ],
  );
const leaf = () => [
  box(-76, -308, 152, 308, WOOD, { r: 6, depth: 12 }),
  [-286, -140].map((y) => box(-56, y, 112, 118, dark(WOOD, 0.12), { r: 8, depth: 8 })),
  shape(oval(56, -150, 10), '#ffc83d', { depth: 6 }),
];
const sash = (): Art => [line(rect(-74, -76, 148, 152, 6), '#5f9a82', 15), line('M0 -76V76', '#5f9a82', 10)];
const shutters = () => [
  box(-74, -76, 148, 152, '#8fc7ae', { r: 6, depth: 8 }),
  times(7, (i) => line(`M-60 ${-58 + i * 20}H60`, dark('#8fc7ae', 0.18), 6)),
  sash(),
];
const bathDoor = () => [
  box(-64, -248, 128, 248, '#e8d3a8', { r: 6, depth: 11 }),
  box(-44, -226, 88, 84, '#bfe6f0', { r: 8, depth: 6 }),
  box(-44, -120, 88, 96, dark('#e8d3a8', 0.1), { r: 8, depth: 7 }),
];
const cloth = () => [
  shape('M-42 -24Q-20 -38 6 -28T42 -24Q48 4 40 28Q10 40 -12 30T-42 28Q-50 0 -42 -24Z', '#e8504f', { depth: 10 }),
  [
    [-22, -8],
    [16, -12],
    [-4, 14],
    [26, 14],
  ].map(([x, y]) => [
    times(5, (i) => flat(oval(x + 7 * Math.cos(i * 1.257), y + 7 * Math.sin(i * 1.257), 5), '#ffd8e4')),
    flat(oval(x, y, 4), '#ffc83d'),
  ]),
];
const tile = () => [
  glow(120, { color: '#5ff0e0', strength: 0.7, ry: 60 }),
  shape('M-62 -28H62L80 28H-80Z', '#3fd8d0', { depth: 8 }),
  flat('M-46 -18H46L58 18H-58Z', '#c9fffa'),
  line('M-30 0H30M0 -12V12', '#3fb0c8', 5),
];
const paper = (lifted: boolean) => [
  shape(lifted ? 'M-84 -4H84L96 40H-96Z' : 'M-78 -40H78L96 40H-96Z', '#f6f0df', { depth: 6 }),
  times(lifted ? 2 : 4, (i) =>
    line(
      `M${-62 - i * 4} ${(lifted ? 10 : -24) + i * 16}H${-8}M${10} ${(lifted ? 10 : -24) + i * 16}H${62 + i * 4}`,
      '#8a8a9a',
      5,
      0.7,
    ),
  ),
  lifted && shape('M-84 -4Q0 -58 84 -4L70 12Q0 -30 -70 12Z', '#fffaf0', { depth: 8 }),
];
const thermos = () => [
  shape(mirrored('0,-40 30,-38! 34,50 0,54'), '#e8453c', { depth: 10 }),
  box(-20, -62, 40, 26, '#c8ccd8', { r: 8, depth: 6 }),
  at(0, 6, icon('hibiscus', 42)),
  line('M32 -22Q58 0 34 26', '#c8ccd8', 8),
];
/** A television of the future. */
const flatScreen = () => [
  at(0, 44, floorShadow(90, { h: 12 })),
  box(-6, 26, 12, 16, '#3a3a52', { r: 3, depth: 4 }),
  box(-34, 38, 68, 8, '#3a3a52', { r: 4, depth: 4 }),
  box(-66, -46, 132, 76, '#2b2b40', { r: 6, depth: 7 }),
  flat(rect(-60, -40, 120, 63, 3), fade('down', '#6f7bff', '#ff8ad0')),
  flat(oval(26, -20, 11), '#ffe27a'),
  flat('M-60 23V4L-30 -16L-4 6L14 -6L60 18V23Z', '#4a3f9a'),
];
const chargingPhone = () => [
  at(0, 38, floorShadow(50, { h: 10 })),
  box(-22, 28, 44, 11, '#f4f4fa', { r: 5, depth: 5 }),
  box(-17, -34, 34, 64, '#2b2b40', { r: 7, depth: 6 }),
  flat(rect(-13, -29, 26, 54, 4), fade('down', '#5ff0e0', '#7a6fff')),
  flat('M3 -18L-7 2H0L-3 16L8 -4H1Z', '#ffffff'),
];
const basket = () => [
  shape(mirrored('0,6 56,0! 36,46 0,50'), '#b9c3da', { depth: 9 }),
  at(0, -16, icon('leafy-green', 78)),
];
const sleeve = (w: number, h: number): Art => [
  shape(rect(-w / 2, 0, w, h, 7), '#3f6fd0', { depth: 6 }),
  [0.25, 0.7].map((k) => flat(oval((k - 0.5) * w * 0.6, h * k, 3), '#ffffff')),
];

// ---------------------------------------------------------------- the girl, free and under arrest

const FUTURE: Person = {
  ...CAST.lady07,
  holds: undefined,
  stance: 'stand',
  wear: {
    jacket: { cut: 'zip', color: '#b8a8ff', trim: '#5ff0e0' },
    trousers: { color: '#6a5fd0' },
    shoes: { cut: 'sneaker', color: '#5ff0e0' },
  },
};
const girl = (nv: 'nv1' | 'nv2') => (): Figure => {
  const doll = figure({
    ...FUTURE,
    spare: {
      [`${nv}_tou1`]: { kind: 'hair', style: 'wavy', color: '#e07ad0' },
      '1a': { kind: 'headphones', color: '#5ff0e0' },
      [`${nv}_tou2`]: { kind: 'hair', style: 'bob', color: '#5a3526' },
    },
  });
  attach(doll, `${nv}_xt.L`, sleeve(25, 38), { on: 'foreL' });
  attach(doll, `${nv}_xt.R`, sleeve(25, 38), { on: 'foreR' });
  attach(doll, '1b', icon('hibiscus', 58), { on: 'head', x: 40, y: -96 });
  attach(doll, 'tea', icon('hot-beverage', 64), { y: -150, alpha: nv === 'nv2' ? 1 : 0 });
  return doll;
};
const served: Clip = {
  ...CLIPS.shiver,
  slots: { eyes: { picture: [0, 'sad'] }, brows: { picture: [0, 'sad'] }, mouth: { picture: [0, 'wavy'] } },
};

// ---------------------------------------------------------------- the inspector

const inspector = (): Figure => {
  const doll = figure({ ...CAST.police, stance: 'stand' });
  attach(doll, 'cup', icon('hot-beverage', 60), { x: 60, y: -130 });
  attach(doll, 'men', at(0, 0, leaf()), { on: 'root', alpha: 1 });
  return doll;
};
/** He fits behind his door. */
const BEHIND = { whole: { scaleX: [0, 0.92], scaleY: [0, 0.92] } };
const knocks: Clip = {
  time: 0.9,
  loop: true,
  bones: {
    ...BEHIND,
    men: {
      x: [0, 0, 0.3, 0, 0.34, 7, 0.4, -5, 0.46, 4, 0.52, 0],
      rotation: [0, 0, 0.3, 0, 0.34, 1.5, 0.42, -1, 0.52, 0],
    },
  },
  events: [[0.32, 'attack']],
};
const invites: Clip = {
  time: 0.8,
  bones: {
    ...BEHIND,
    cup: { x: [0, 0, 0.4, 190, 0.8, 240], y: [0, 0, 0.4, -120, 0.8, 20], rotation: [0, 0, 0.8, 360] },
    armR: { rotation: [0, 0, 0.15, -120, 0.4, -60] },
  },
  slots: { eyes: { picture: [0, 'angry'] }, brows: { picture: [0, 'angry'] }, cup: { alpha: [0, 1] } },
};

// ---------------------------------------------------------------- things, now and then

const thing = (sign: IconName | (() => Art), size = 96) =>
  piece(typeof sign === 'function' ? sign : () => raised(icon(sign, size)));
type Sign = IconName | (() => Art);
const PAIRS: Record<number, [Sign, Sign]> = {
  2: ['laptop', 'abacus'],
  3: ['robot', thermos],
  4: [flatScreen, 'radio'],
  5: ['bubble-tea', 'glass-of-milk'],
  6: ['video-game', 'yo-yo'],
  7: [chargingPhone, 'telephone'],
  8: ['kick-scooter', 'carousel-horse'],
  9: ['satellite-antenna', basket],
  10: ['flying-saucer', 'kite'],
  11: ['toilet', 'bucket'],
};
const things = Object.fromEntries(
  Object.entries(PAIRS).flatMap(([zone, [now, then]]) => [
    [`texture/${zone}a`, thing(now)],
    [`texture/${zone}b`, thing(then)],
  ]),
);

export default pictures(
  {
    ...things,
    'texture/room': backdrop(home, { w: ROOM_WIDTH }),
    'texture/12a': piece(tile),
    'texture/12b': piece(() => paper(false)),
    'texture/12c': piece(() => paper(true)),
    'texture/13': standing(bathDoor),
    'texture/14a': piece(shutters),
    'texture/14b': piece(sash),
    'texture/cloth': piece(cloth),
    'texture/tray': piece(() => [
      box(-356, -92, 712, 184, dark(WOOD, 0.12), { r: 22, depth: 12 }),
      box(-342, -80, 684, 160, light(WOOD, 0.25), { r: 16, depth: -6 }),
    ]),
    'texture/flower': piece(() => raised(icon('hibiscus', 130))),
    'texture/15': thing('scissors', 92),
    'texture/16': piece(() => [
      at(-24, -30, sleeve(38, 62), { rotate: 14 }),
      at(24, -30, sleeve(38, 62), { rotate: -12 }),
    ]),
    'texture/door': standing(leaf),
  },
  {
    'spine/girl': skeleton(girl('nv1'), { idle: 'idle' }),
    'spine/arrested': skeleton(girl('nv2'), { idle: served }),
    'spine/inspector': skeleton(inspector, {
      idle: { ...CLIPS.idle, bones: { ...CLIPS.idle.bones, ...BEHIND } },
      qiao: knocks,
      diu: invites,
      salute: {
        time: 1,
        loop: true,
        bones: { ...BEHIND, armR: { rotation: [0, -118] }, foreR: { rotation: [0, -128] } },
      },
    }),
  },
);
