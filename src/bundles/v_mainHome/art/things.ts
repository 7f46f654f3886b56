// What stands and hangs in the room: old, wrecked and new. (0, 0) is the foot, or the point from which it hangs.
import { bed, chandelier, curtain, frame, table } from '#art/furniture';
import { icon, standing } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  light,
  line,
  oval,
  polygon,
  rect,
  shape,
  times,
} from '#art/paint';
import { oldBed } from '#art/ruins';
import { bushes, floor, hills, sailboat, sky } from '#art/scenery';

// ---------------------------------------------------------------- the window; (0, 0) is the middle of its sill

const GLASS = { w: 170, h: 206 };
const rain = () => [
  sky('storm', { y: 560, clouds: 3 }),
  hills(520, '#8a97a8', { to: 750, height: 120 }),
  bushes(740, '#6c7c7a', { size: 150 }),
];
const sea = () => [
  sky('day', { y: 470, clouds: 3, sun: [560, 150] }),
  floor('water', '#3fa9f0', { y: 470, to: 750 }),
  at(240, 540, sailboat(130)),
  at(640, 760, standing('palm-tree', 330, { shadow: false })),
];
const shard = (...points: number[]) => [
  flat(polygon(...points), '#d5efff', 0.75),
  line(polygon(...points), '#ffffff', 3, 0.9),
];
const windowWith = (view: Art, color: string, panes: number) =>
  frame(GLASS.w, GLASS.h, { view, color, panes, cross: panes > 1 });

export const oldWindow = () => [
  windowWith(rain(), '#8a6244', 2),
  line('M-80 -190l30 34l-10 30l34 20M-50 -156l-30 6', '#ffffff', 3, 0.8),
  at(46, -52, icon('newspaper', 92), { rotate: 8 }),
  at(46, -92, box(-34, -7, 68, 14, '#f0dc9a', { r: 3, depth: 3 }), { rotate: -6 }),
];
export const newWindow = () => [
  windowWith(sea(), '#ffffff', 2),
  at(0, 4, curtain(214, 236, { color: '#ff7d6b', gap: 0.56 })),
  at(-44, 10, standing('potted-plant', 58, { shadow: false })),
];
export const wreckedWindow = () => [
  windowWith(rain(), '#ffffff', 1),
  shard(-85, -206, -30, -206, -56, -160, -62, -120, -85, -134),
  shard(85, -206, 85, -140, 60, -164, 30, -158, 20, -206),
  shard(-85, 0, -85, -70, -68, -46, -46, -40, -28, 0),
  shard(85, 0, 40, 0, 60, -30, 66, -76, 85, -84),
  at(0, 4, curtain(214, 236, { color: '#c9685c', gap: 0.66 })),
  at(10, -64, icon('brick', 66), { rotate: 18 }),
];

// ---------------------------------------------------------------- where the mouse lives

const arch = (w: number, h: number) => `M${-w / 2} 0V${-h + w / 2}A${w / 2} ${w / 2} 0 0 1 ${w / 2} ${-h + w / 2}V0Z`;
const eyes = () =>
  both(flat(oval(10, -30, 7, 8), '#ffe27a')) +
  both(flat(oval(9, -30, 2.5, 5), '#1d1020')) +
  line('M-5 -16Q0 -12 5 -16', '#ffe27a', 3);
export const oldHole = () => [
  shape('M-44 0L-40 -30L-48 -44L-24 -58L-10 -76L14 -70L34 -58L42 -34L38 -18L46 0Z', '#c9b08a', { depth: 5 }),
  flat('M-34 0L-32 -28L-24 -46L0 -62L22 -52L32 -30L30 -14L36 0Z', fade('down', '#2a1728', '#4b3340')),
  eyes(),
];
/** The mouse's door, with number and bell. */
export const newHole = () => [
  shape(arch(84, 88), '#ffffff', { depth: 7 }),
  shape(arch(66, 76), '#35a99b', { depth: 7 }),
  line('M0 -74V0', dark('#35a99b', 0.3), 3, 0.6),
  flat(oval(0, -46, 13), '#bfe9ff'),
  at(0, -46, icon('cheese-wedge', 20)),
  shape(oval(20, -24, 5), GOLD, { depth: 4 }),
  box(-44, -6, 88, 12, '#ffb98a', { r: 5, depth: 5 }),
  at(56, -56, shape(oval(0, 0, 8), GOLD, { depth: 4 })),
];
export const wreckedHole = () => [
  shape('M-66 0L-60 -40L-70 -62L-34 -84L-14 -108L22 -100L50 -82L62 -48L56 -24L68 0Z', '#e9c9ad', { depth: 6 }),
  flat('M-54 0L-50 -40L-38 -66L0 -92L34 -76L50 -44L46 -20L56 0Z', fade('down', '#2a1728', '#4b3340')),
  at(30, 2, [shape(arch(58, 66), '#35a99b', { depth: 7 }), flat(oval(0, -40, 11), '#bfe9ff')], { rotate: 64 }),
];

// ---------------------------------------------------------------- the bed

const WIDE = 284;
const heart = (x: number, y: number, size: number, rotate = 0) => at(x, y, icon('red-heart', size), { rotate });
export const newBed = () => [
  both(shape('M0 -196Q84 -206 120 -150L136 -96H0Z', '#ffd9a0', { depth: 9 })),
  both(line('M0 -176Q70 -184 102 -138', light(GOLD), 5)),
  heart(0, -158, 34),
  bed(WIDE, { blanket: '#ff8b9a', wood: '#d08a4a' }),
  heart(14, -64, 26, -8),
  heart(60, -78, 22, 10),
  heart(98, -58, 26, -6),
  at(-76, -96, icon('teddy-bear', 62), { rotate: -6 }),
];
export { oldBed };
/** The bed, broken in two. */
export const wreckedBed = () => {
  // without the shadow of a whole one
  const half = (side: 1 | -1) => {
    const above = side < 0 ? rect(-200, -260, 196, 238) : rect(4, -260, 200, 238);
    const foot = rect(side < 0 ? -136 : 112, -24, 28, 24);
    return clipped(above + foot, bed(WIDE, { blanket: '#c9707c', wood: '#a86d3a' }));
  };
  return [
    floorShadow(WIDE * 1.1, { h: 44 }),
    at(-4, 10, half(-1), { rotate: 11 }),
    at(4, 10, half(1), { rotate: -11 }),
    line('M-6 -66q14 -20 4 -40q-12 -16 6 -32M12 -58q16 -12 8 -34', '#9aa4b8', 5),
    [
      [-40, -120, 20],
      [44, -140, -30],
      [10, -170, 60],
      [80, -104, 10],
    ].map(([x, y, turn]) =>
      at(x, y, shape('M-20 7Q0 -15 22 -10Q8 12 -20 7Z', '#ffffff', { depth: 4 }), { rotate: turn }),
    ),
  ];
};

// ---------------------------------------------------------------- the lamp

export const oldLamp = () => [
  line('M0 0V86', '#5b4a60', 5),
  flat(oval(0, 122, 110), fade('glow', '#fff3b0a0', '#ffe08a40', '#ffe08a00')),
  at(0, 122, icon('light-bulb', 70), { rotate: 180 }),
  at(-26, 100, icon('fly', 26), { rotate: 20 }),
];
export const newLamp = () => chandelier(180, 130);
export const wreckedLamp = () => [
  line('M0 0Q18 26 4 44', '#5b4a60', 5),
  at(4, 40, at(0, 0, chandelier(176, 116, { color: '#c9a05a' }), { rotate: 28 })),
  at(14, 34, icon('high-voltage', 44), { rotate: 12 }),
];

// ---------------------------------------------------------------- the heater

const ribs = (count: number, color: string) =>
  times(count, (i) => box((i - count / 2) * 22, -106, 19, 96, color, { r: 9, depth: 7 }));
const pipes = (half: number, color: string) => [
  box(-half - 14, -94, half * 2 + 28, 12, dark(color, 0.12), { r: 6, depth: 5 }),
  box(-half - 14, -32, half * 2 + 28, 12, dark(color, 0.12), { r: 6, depth: 5 }),
];
export const oldHeater = () => [
  floorShadow(140, { h: 24 }),
  pipes(60, '#9a7a62'),
  at(0, 0, ribs(5, '#a8826a'), { rotate: -4 }),
  flat(oval(-20, -70, 12, 16), '#c9603a', 0.6),
  flat(oval(26, -40, 14, 11), '#c9603a', 0.6),
  flat(oval(50, 4, 46, 9), '#8fd0f5', 0.85),
  at(62, -26, icon('droplet', 26)),
  at(-8, -116, icon('snowflake', 40)),
];
export const newHeater = () => [
  floorShadow(150, { h: 26 }),
  flat(oval(0, -70, 110, 90), fade('glow', '#ffb05a90', '#ffb05a30', '#ffb05a00')),
  pipes(66, '#e8edf7'),
  ribs(6, '#f7f9ff'),
  shape('M-52 -112H8V-62Q-22 -52 -52 -62Z', '#ff8f7a', { depth: 6 }),
  line('M-52 -76Q-22 -66 8 -76', '#fff6e3', 5),
  both(flat(rect(44, -12, 10, 14, 3), '#c9d2e6')),
  at(44, -128, icon('cat', 66)),
];
export const wreckedHeater = () => [
  floorShadow(160, { h: 26 }),
  flat(oval(10, 6, 92, 16), '#7cc8f0', 0.85),
  pipes(40, '#e8edf7'),
  at(-14, 0, ribs(4, '#d3d9e8'), { rotate: -14 }),
  at(64, 4, ribs(2, '#d3d9e8'), { rotate: 24 }),
  line('M30 -88q30 -30 56 -6M30 -84q36 -14 60 20M30 -92q14 -40 44 -38', '#7cc8f0', 7),
];

// ---------------------------------------------------------------- the table

export const oldTable = () => [
  floorShadow(190),
  at(-64, 0, [
    box(-26, -16, 52, 14, '#c9705a', { r: 4, depth: 4 }),
    box(-22, -30, 44, 14, '#6f8fb0', { r: 4, depth: 4 }),
  ]),
  at(0, -6, table(184, 84, { color: '#8f6a48' }), { rotate: 5 }),
  at(-20, -88, standing('steaming-bowl', 74)),
  at(52, -80, standing('candle', 56)),
];
export const newTable = () => [
  table(204, 92, { cloth: '#fff6e3' }),
  at(0, 0, line('M-98 -22Q-80 -12 -66 -22T-34 -22T0 -22T34 -22T66 -22T98 -22', '#ff8f7a', 5)),
  at(-48, -92, standing('teapot', 70)),
  at(8, -96, standing('shortcake', 66)),
  at(62, -92, standing('bouquet', 88)),
];
export const wreckedTable = () => [
  floorShadow(210),
  [-30, 34].map((y) => at(30, -80 + y, box(0, -9, 86, 18, '#a8743f', { r: 7, depth: 7 }), { rotate: 10 })),
  at(0, -78, shape(oval(6, 4, 58, 80), '#a8743f'), { rotate: 8 }),
  at(-6, -78, [shape(oval(0, 0, 58, 80), '#d9a15f', { depth: 12 }), line(oval(0, 0, 42, 62), '#c98b52', 4, 0.7)], {
    rotate: 8,
  }),
  at(-8, -84, icon('broken-heart', 46), { rotate: 8 }),
  at(-92, -6, icon('shortcake', 54), { rotate: 110 }),
  at(70, 8, icon('teapot', 58), { rotate: -70 }),
];

// ---------------------------------------------------------------- comforts

/** The toilet, in the middle of the living room. */
export const toilet = () => [standing('toilet', 190), at(46, -200, icon('crown', 60), { rotate: 6 })];
export const massageChair = () => {
  const leather = '#7a5ad0';
  return [
    floorShadow(230, { h: 46 }),
    shape('M-66 -60Q-84 -230 -40 -244Q0 -256 40 -244Q84 -230 66 -60Z', leather, { depth: 14 }),
    box(-42, -236, 84, 54, light(leather, 0.25), { r: 22, depth: 12 }),
    times(3, (i) => box(-48, -174 + i * 36, 96, 32, light(leather, 0.12), { r: 14, depth: 10 })),
    box(-70, -76, 140, 42, light(leather, 0.2), { r: 18, depth: 12 }),
    both(box(56, -110, 44, 84, dark(leather, 0.1), { r: 20, depth: 12 })),
    box(-58, -40, 116, 40, dark(leather, 0.2), { r: 16, depth: 10 }),
    both(box(6, -34, 38, 34, light(leather, 0.1), { r: 12, depth: 8 })),
    both(line('M54 -262q20 2 26 20M60 -280q30 4 38 32', leather, 6, 0.8)),
    at(78, -108, box(-12, -5, 24, 10, '#58d46a', { r: 4, depth: 3 })),
  ];
};
