// The backdrops. Copy the nearest one and change it. Order in every scene: far to near, then light, then vignette.
import {
  awning,
  bed,
  board,
  chandelier,
  counter,
  curtain,
  door,
  frame,
  garland,
  pillar,
  rug,
  runner,
  shelf,
  sofa,
  stage,
  stall,
  table,
  tube,
} from './furniture.ts';
import { type IconName, standing } from './icons.ts';
import {
  type Art,
  at,
  beam,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  join,
  label,
  line,
  oval,
  polygon,
  rect,
  shape,
  times,
  WIDTH,
} from './paint.ts';
import { onPhones, onSides, onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from './rooms.ts';
import {
  away,
  BOTTOM,
  bushes,
  CEILING,
  canopy,
  FLOOR,
  floor,
  grade,
  hills,
  pair,
  reflect,
  rock,
  SKY,
  sailboat,
  sides,
  sky,
  skyline,
  street,
  TOP,
  tree,
  vignette,
  wall,
  waterfall,
} from './scenery.ts';

const hanging = (name: IconName, size: number, options = {}) => standing(name, size, { ...options, shadow: false });

// ---------------------------------------------------------------- car wash: one hall, three looks, all positions the same

export const roadView = [
  sky('day', { y: 750, clouds: 2, sun: [200, 180] }),
  skyline(560, '#8fb8e0', { height: 300 }),
  street(560, { pavement: 60 }),
];

/** Standing roller with bristles. */
export function brush(color: string, metal: string, rows = 13): Art {
  const top = -66 - (rows - 1) * 30;
  const tuft =
    'q10 -18 44 -18t44 18q8 20 -4 34q-12 -12 -20 2q-8 -14 -20 2q-12 -16 -22 0q-10 -12 -20 -2q-10 -14 -2 -36Z';
  return [
    floorShadow(120),
    box(-9, top - 90, 18, 84 - top, metal),
    times(rows, (i) => shape(`M-44 ${top + i * 30}${tuft}`, i % 2 ? color : dark(color, 0.12), { depth: 10 })),
    box(-52, -40, 104, 34, metal),
    box(-40, top - 58, 80, 34, metal),
  ];
}
export const puddle = (w: number) =>
  at(
    0,
    0,
    [
      flat(
        'M-130 0Q-120 -34 -40 -26Q10 -48 70 -26Q150 -20 128 8Q120 34 40 26Q-30 46 -70 24Q-140 26 -130 0Z',
        fade('down', '#dff2fc', '#8fa8c4'),
        0.7,
      ),
      line('M-80 -8Q-40 -24 20 -16', '#ffffff', 6, 0.7),
    ],
    { scale: w / 260 },
  );

function carWashOld(): string {
  const plaster = '#d3c8ae';
  return join([
    onPhones(roomWall('brick', '#b07a62', { size: 66, skirting: '' })),
    shape('M0 100H260Q300 150 230 190Q250 240 150 250Q130 330 60 320Q30 420 0 410Z', plaster),
    shape('M750 380Q690 400 700 470Q640 500 670 570Q620 620 660 700H750Z', plaster),
    onPhones([roomFloor('asphalt', '#a0959c'), roomSides('#a39283', { ceiling: '#b9ab9a', skirting: '#8b7a70' })]),
    at(375, 694, frame(300, 390, { view: roadView, color: '#8f7a70', panes: 1, sill: false, edge: 20 })),
    box(225, 300, 300, 150, '#8c98a6', { r: 2, depth: 6 }), // half-open shutter
    [320, 344, 368, 392, 416].map((y) => flat(rect(225, y, 300, 5), '#3d3656', 0.3)),
    box(218, 440, 314, 18, '#a6604a', { r: 5 }),
    at(132, 716, brush('#7f93a8', '#9c8f8a')),
    at(618, 716, brush('#a08a86', '#9c8f8a')),
    at(375, 258, board('洗 车', 320, 108, { color: '#e0a860', ink: '#7a3b22', edge: '#ffe9c0' }), { rotate: -4 }),
    at(290, 960, puddle(260)),
    at(540, 1110, puddle(210)),
    line('M90 1240l60 -50l-10 -60l70 -40l10 -50M640 900l-50 40l10 40l-40 40', '#3d3450', 5, 0.35), // cracks
    at(676, 856, floorShadow(150)),
    [814, 772, 730].map((y, i) => box(610 + i * 4, y, 132, 44, '#4a4560', { r: 20, depth: 14 })), // tyres
    flat(oval(684, 738, 34, 9), '#241d38'),
    at(72, 866, standing('oil-drum', 180, { hue: 150 })),
    at(62, 960, standing('bucket', 96)),
    at(548, 760, standing('broom', 170), { rotate: -8 }),
    at(100, 250, hanging('spider-web', 96)),
    at(375, FLOOR, beam(290, 420, { strength: 0.5, lean: 0.1 })),
    at(-64, 960, standing('package', 130)),
    at(812, 950, standing('oil-drum', 160, { hue: 150 })),
    onPhones(vignette('#5b4a86', { w: ROOM_WIDTH, strength: 0.5 })),
  ]);
}

/** The hall of the lobby. */
export function carWash(): string {
  const steel = '#e6eef6';
  const yellow = '#ffc94f';
  return join([
    wall('tiles', '#a8dcee', { size: 66, skirting: '' }),
    wall('tiles', '#3f9fdc', { top: FLOOR - 132, size: 66, skirting: '#ffffff' }),
    floor('tiles', '#bfe6f4', { second: '#a6d6ea', size: 190 }),
    sides('#7cc4e4', { ceiling: '#f4fbff', skirting: '#ffffff' }),
    reflect(
      [
        at(375, 694, frame(320, 390, { view: roadView, color: yellow, panes: 1, sill: false, edge: 24 })),
        at(132, 716, brush('#3fb8e8', steel)),
        at(618, 716, brush('#ff7fa8', steel)),
      ],
      706,
    ),
    at(375, 262, board('闪亮洗车行', 400, 118, { size: 62, bulbs: '#fff3b0' })),
    at(200, 1060, puddle(220)),
    at(590, 900, puddle(150)),
    vignette('#5f9fd8', { strength: 0.3 }),
  ]);
}

function carWashNew(): string {
  const post = (x: number) =>
    at(x, 894, [
      floorShadow(60),
      box(-7, -104, 14, 104, yellow),
      box(-22, -10, 44, 14, yellow),
      box(-13, -121, 26, 26, yellow, { r: 13 }),
    ]);
  const yellow = '#ffc94f';
  return join([
    wall('tiles', '#4a63e0', { size: 75, skirting: yellow }),
    floor('tiles', '#fff8ec', { second: '#f3dfc4', size: 170 }),
    sides('#3f52c4', { ceiling: '#fff6e3', skirting: yellow }),
    reflect(
      [
        pair(318, (x) => at(x, 712, pillar(50, 596))),
        at(375, 694, frame(300, 390, { view: roadView, color: yellow, panes: 1, sill: false, edge: 20 })),
        at(150, 716, brush('#38c6e8', yellow)),
        at(600, 716, brush('#ff5fa2', yellow)),
      ],
      706,
    ),
    at(375, 262, board('至尊洗车', 390, 112, { ink: '#ffe27a', bulbs: '#fff3b0' })),
    runner(470, 716, { color: '#d63a4c' }),
    pair(292, (x) => [line(`M${x - 52} 800Q${x} 880 ${x + 52} 800`, '#d63a4c', 14), post(x - 52), post(x + 52)]),
    at(560, 420, hanging('sparkles', 56)),
    at(205, 640, hanging('sparkles', 44)),
    vignette('#8a7ad0'),
  ]);
}

// ---------------------------------------------------------------- homes

function hut(): string {
  const view =
    sky('night', { y: 480, clouds: 2, sun: [480, 170] }) +
    floor('water', '#2f58b0', { y: 480, to: 750 }) +
    at(480, 560, glow(90, { color: '#ffe9a3', strength: 0.7, ry: 170 }));
  return join([
    wall('wood', '#c08a58', { size: 68, skirting: '' }),
    floor('boards', '#b88050'),
    sides('#9f7048', { ceiling: '#8a5f40', skirting: '#8a5f40' }),
    box(560, 150, 130, 90, '#a8744a', { r: 6, depth: 8 }), // nailed-on patch
    [
      [574, 164],
      [676, 164],
      [574, 226],
      [676, 226],
    ].map(([x, y]) => flat(oval(x, y, 4), '#5b3a2a')),
    at(600, 390, hanging('ring-buoy', 120)),
    at(620, 560, hanging('anchor', 120), { rotate: -14 }),
    at(245, 840, bed(410, { color: '#efe2c4', blanket: '#5f9fb8', wood: '#8c5f3b' })),
    box(270, 738, 54, 40, '#e8a05a', { r: 4, depth: 6 }),
    at(600, 860, table(210, 130, { color: '#b07a4c' })),
    at(80, 980, standing('bucket', 120)),
    at(690, 1010, standing('spiral-shell', 80)),
    grade({ lamp: [600, 680, 620] }),
    at(285, 540, frame(330, 300, { view, color: '#5b4370' })),
    at(285, 560, curtain(390, 350, { color: '#6a5aa8', gap: 0.62, rail: '#4b3560' })),
    at(600, 736, hanging('candle', 100)),
    at(600, 660, glow(420, { color: '#ff8f2e', strength: 0.55 })),
    at(600, 645, glow(110, { color: '#ffd27a', strength: 0.8 })),
    at(285, 560, beam(300, 560, { color: '#8fb4ff' })),
    vignette('#2a2360', { strength: 0.5 }),
  ]);
}

function villa(): string {
  const view =
    sky('day', { y: 520, clouds: 3, sun: [200, 150] }) +
    floor('water', '#3fa9f0', { y: 520, to: 750 }) +
    at(420, 580, sailboat(110));
  return join([
    onPhones([
      roomWall('wallpaper', '#3fa596', { size: 64, skirting: '#fff3dc' }),
      roomFloor('tiles', '#fbe9cf', { second: '#eccfa4' }),
      roomSides('#35917f', { ceiling: '#fff3dc', skirting: '#fff3dc' }),
      onSides([64, 152], [0.2, 0.66], GOLD),
      onSides([70, 146], [0.215, 0.645], '#5fb8a8'),
    ]),
    reflect(
      [
        at(375, 520, frame(330, 330, { view, color: '#fffaf0', panes: 3 })),
        at(375, 690, curtain(470, 540, { color: '#e04458', gap: 0.52 })),
        pair(280, (x) => at(x, 720, pillar(54, 604))),
      ],
      715,
    ),
    at(375, 970, rug(640, 240, { color: '#d84a5c' })),
    at(375, 860, sofa(430, { color: '#fff0d6', pillow: '#ffb020' })),
    at(92, 900, standing('potted-plant', 220)),
    at(662, 870, table(130, 100, { color: '#b8743f' })),
    at(662, 775, standing('trophy', 110)),
    at(375, CEILING, chandelier(270, 136)),
    pair(440, (x) => at(x, 950, standing('potted-plant', 180))),
    onPhones(vignette(undefined, { w: ROOM_WIDTH })),
  ]);
}

function kitchen(): string {
  const view =
    sky('day', { y: 750, clouds: 2 }) + hills(560, '#a5dc8a', { to: 750 }) + bushes(740, '#6cc25a', { size: 130 });
  const green = { color: '#35a99b', top: '#fff6e3' };
  return join([
    onPhones([
      roomWall('tiles', '#ffe9b0', { size: 50 }),
      roomFloor('tiles', '#fff6e6', { second: '#f7c79a', size: 140 }),
      roomSides('#ffd27a', { ceiling: '#fff9ec' }),
      onSides([64, 152], [0.24, 0.58], '#ffffff'),
      onSides([72, 144], [0.26, 0.56], '#a8e0ff'),
    ]),
    at(210, 440, frame(220, 230, { view })),
    at(210, 286, curtain(270, 84, { color: '#ff7d6b', gap: 0, tied: false })),
    shape('M400 110H510V270Q510 300 560 350H350Q400 300 400 270Z', '#dfe6f2', { depth: 16 }), // cooker hood
    box(340, 346, 230, 26, '#f4f7fc'),
    at(
      640,
      330,
      shelf(
        130,
        190,
        [
          ['jar', 'honey-pot'],
          ['teapot', 'salt'],
        ],
        { ...green, shadow: false },
      ),
    ),
    at(195, 745, counter(300, 200, green)),
    at(640, 745, counter(150, 200, { ...green, doors: 1 })),
    at(455, 745, counter(220, 200, { color: '#eef2f8', top: '#5b5570', doors: 1, knob: '#a7acb8' })), // cooker
    box(382, 600, 146, 96, fade('down', '#4a4263', '#8a5a5a'), { r: 14 }),
    at(455, 660, glow(80, { color: '#ff9a3c', strength: 0.7, ry: 50 })),
    at(420, 540, standing('pot-of-food', 96)),
    at(506, 542, standing('cooking', 84)),
    at(90, 540, standing('potted-plant', 110)),
    at(220, 540, standing('basket', 110)),
    at(640, 540, standing('bread', 90)),
    at(250, 748, beam(260, 420, { strength: 0.5 })),
    at(-62, 940, standing('basket', 130)),
    at(814, 940, standing('potted-plant', 170)),
    onPhones(vignette('#c08a8a', { w: ROOM_WIDTH })),
  ]);
}

// ---------------------------------------------------------------- public rooms

function hospital(): string {
  const view = sky('day', { y: 750, clouds: 3 }) + bushes(740, '#7cc98a', { size: 160 });
  const steel = '#c3cbdc';
  const drip = (x: number, y: number) => [
    at(x, y, floorShadow(90)),
    box(x - 4, y - 330, 8, 326, steel, { depth: 4 }),
    box(x - 40, y - 10, 80, 10, steel, { depth: 4 }),
    box(x - 34, y - 332, 84, 8, steel, { depth: 4 }),
    line(`M${x + 30} ${y - 252}q6 90 -70 120`, '#9fdcf5', 4),
    box(x + 10, y - 318, 40, 66, '#bfeaff'),
  ];
  return join([
    wall('paint', '#a9e6da'),
    flat(rect(0, 470, WIDTH, 202), '#7fd3c4'),
    box(-20, 460, 790, 16, '#ffffff', { depth: 6 }),
    floor('tiles', '#e3f4ef', { second: '#c2e3da', size: 170 }),
    sides('#8fd9cb', { ceiling: '#ffffff' }),
    pair(170, (x) => at(x, CEILING + 18, tube(190))),
    at(500, 420, frame(230, 230, { view })),
    box(215, 170, 120, 120, '#ffffff', { r: 26 }),
    box(262, 188, 26, 84, '#ff5c50', { r: 6, depth: 0 }),
    box(233, 217, 84, 26, '#ff5c50', { r: 6, depth: 0 }),
    box(196, 330, 170, 116, '#5b6b9a', { r: 16 }), // heart monitor
    flat(rect(208, 342, 146, 82, 8), '#17365c'),
    line('M216 392h32l10 -16l14 40l16 -62l14 50l8 -12h36', '#6bf0b0', 5),
    at(655, 745, counter(130, 130, { color: '#ffffff', top: '#dff4ff', doors: 1, knob: '#5fc9c0' })),
    at(655, 606, standing('bouquet', 110)),
    at(45, 740, curtain(130, 590, { color: '#7fc8f0', gap: 0, tied: false, rail: '#dfe6f2' })),
    drip(545, 790),
    at(320, 850, bed(450, { blanket: '#4fb8e8', wood: '#eef2f8' })),
    at(700, 950, standing('manual-wheelchair', 140)),
    at(520, 705, beam(240, 460, { strength: 0.5 })),
    vignette('#8fb0d0', { strength: 0.3 }),
  ]);
}

/** Leaves and blossoms on two posts. */
export function flowerArch(): Art {
  const arch = Array.from({ length: 19 }, (_, i) => [
    375 - 185 * Math.cos((Math.PI * i) / 18),
    480 - 250 * Math.sin((Math.PI * i) / 18),
  ]);
  const flowers: IconName[] = ['hibiscus', 'cherry-blossom', 'blossom'];
  return [
    pair(185, (x) => box(x - 9, 470, 18, 240, '#ffffff')),
    arch.map(([x, y]) => at(x, y, canopy(86, '#6cc27a'))),
    arch.map(([x, y], i) => at(x, y + 30, hanging(flowers[i % 3], 62))),
    at(375, 420, hanging('heart-with-ribbon', 110)),
  ];
}

function wedding(): string {
  return join([
    wall('wallpaper', '#ffc2d0', { size: 70, ink: '#ffffff', skirting: '#fff6f0' }),
    floor('tiles', '#fff4ee', { second: '#ffdfda', size: 160 }),
    sides('#f5a3b8', { ceiling: '#fff6f0', skirting: '#fff6f0' }),
    at(375, FLOOR, curtain(560, 560, { color: '#fff0ea', gap: 0.34, tied: false })),
    at(375, 460, glow(260, { color: '#ffd08a', strength: 0.5 })),
    at(375, 800, stage(600, 120, { color: '#ff9fae' })),
    flowerArch(),
    runner(360, 794),
    pair(340, (x) => at(x, 930, table(230, 130, { cloth: '#ffffff' }))),
    pair(300, (x) => at(x, 560, hanging('balloon', 120, { hue: x < 375 ? -40 : 0 }))),
    at(690, 806, standing('birthday-cake', 130)),
    at(60, 806, standing('bouquet', 120)),
    at(375, CEILING, chandelier(190, 96)),
    vignette('#d79ab0'),
  ]);
}

function supermarket(): string {
  const fruit: IconName[] = ['red-apple', 'tangerine', 'lemon', 'grapes'];
  const greens: IconName[] = ['carrot', 'broccoli', 'bell-pepper', 'pineapple'];
  const drinks: IconName[] = ['beverage-box', 'glass-of-milk', 'jar', 'honey-pot'];
  const food: IconName[] = ['bread', 'cheese-wedge', 'canned-food', 'cookie'];
  const white = { color: '#f4f7fb', back: '#8fc3d9' };
  return join([
    wall('paint', '#8fdc9a'),
    floor('tiles', '#fffdf6', { second: '#dff3df', size: 160 }),
    sides('#6cc97c', { ceiling: '#ffffff' }),
    pair(170, (x) => at(x, CEILING + 18, tube(190))),
    at(215, 725, shelf(310, 480, [drinks, fruit, food, greens], white)),
    at(535, 725, shelf(310, 480, [food, greens, drinks, fruit], white)),
    pair(110, (x) => flat(rect(x - 2, CEILING, 4, 30), '#8a8fa6')),
    at(375, 238, board('收 银 台', 330, 94, { color: '#ff6b5e' })),
    at(240, 880, counter(540, 180, { color: '#ff8a3c', top: '#5b5570', doors: 4, knob: '' })),
    at(60, 693, standing('watermelon', 90)),
    at(150, 693, standing('beverage-box', 90)),
    at(245, 693, standing('bread', 90)),
    box(355, 623, 120, 74, '#5b6b9a', { r: 14 }), // till
    box(338, 513, 140, 106, '#8094cc', { r: 16 }),
    box(352, 527, 112, 72, '#9be8ff', { depth: 8 }),
    at(408, 563, label('¥', 56, { color: '#2f5f9a' })),
    at(678, 880, standing('shopping-cart', 160)),
    vignette('#7fa8a0', { strength: 0.3 }),
  ]);
}

function dance(): string {
  const mirror = [
    wall('paint', '#e3c3f7', { y: 540 }),
    at(210, 400, frame(190, 230, { view: sky('day', { y: 750 }) })),
    at(540, 540, door(150, 300, { color: '#f0a86a' })),
    floor('boards', '#f0b878', { y: 540, to: 750 }),
    flat(rect(0, 0, 750, 750), '#dff4ff', 0.35),
    [120, 420].map((x) => flat(polygon(x, 0, x + 120, 0, x - 180, 750, x - 300, 750), '#ffffff', 0.25)),
  ];
  const speaker = (x: number) => [
    at(x, 770, floorShadow(110)),
    box(x - 48, 560, 96, 206, '#5b4a86', { r: 16, depth: 14 }),
    [
      [625, 24],
      [706, 36],
    ].map(([y, r]) => [
      flat(oval(x, y, r), '#2f2452'),
      box(x - r * 0.6, y - r * 0.6, r * 1.2, r * 1.2, '#8f7ac0', { r }),
    ]),
  ];
  return join([
    onPhones([
      roomWall('paint', '#b678e6'),
      roomFloor('boards', '#f5b56c', { size: 140 }),
      roomSides('#9a5fd0', { ceiling: '#f7eaff' }),
      onSides([64, 152], [0.24, 0.74], '#fff3dc'),
      onSides([72, 144], [0.26, 0.72], '#d4b8f4'),
    ]),
    reflect(
      [
        at(375, 650, frame(540, 460, { view: mirror, panes: 4, cross: false, sill: false, color: '#fff3dc' })),
        box(80, 520, 590, 16, '#d9914a'),
        pair(300, speaker),
      ],
      704,
    ),
    at(130, CEILING, glow(260, { color: '#ff5fa2', strength: 0.5 })),
    at(620, CEILING, glow(260, { color: '#5fb0ff' })),
    at(375, 248, [line('M0 -132V-116', '#6b3f1d', 4), hanging('mirror-ball', 120)]),
    at(150, CEILING, beam(60, 1000, { color: '#ff9fd0', lean: 0.25 })),
    at(600, CEILING, beam(60, 1000, { color: '#9fd0ff', lean: -0.25 })),
    onPhones(vignette('#7a4ab0', { w: ROOM_WIDTH })),
  ]);
}

function fridge(): string {
  const icicles =
    'M40 374' +
    [70, 40, 96, 50, 30, 84, 44, 110, 36, 60, 90, 40, 64].map((h) => `q18 8 22 ${h}q4 ${6 - h} 28 ${-h}`).join('') +
    'V366H40Z';
  const shine = (x: number, y: number, w: number) =>
    at(x, y, flat(rect(0, 0, w, 20, 10), '#ffffff', 0.35), { rotate: -8 });
  return join([
    wall('paint', '#b3e2f7', { skirting: '' }),
    times(9, (i) => box(44 + i * 80, 90, 26, 614, '#cfeefb', { r: 13, depth: 8 })),
    flat(rect(0, FLOOR, WIDTH, BOTTOM - FLOOR), fade('down', '#a5daf2', '#d9f3fd', '#c3eafa')),
    sides('#93cfec', { ceiling: '#ffffff' }),
    at(375, CEILING + 16, tube(330)),
    at(375, CEILING, glow(420, { color: '#8fd8ff', strength: 0.5, ry: 260 })),
    flat(rect(40, 320, 670, 44), fade('down', '#ffffffd0', '#a9dcf5a0')), // glass shelf
    box(24, 356, 702, 20, '#eefaff', { r: 9, depth: 8 }),
    shape(icicles, fade('down', '#ffffff', '#d9f3ff', '#8fd0f2'), { depth: 8 }),
    at(125, 344, standing('strawberry', 180)),
    [250, 350, 450].map((x) => at(x, 340, standing('egg', 130))),
    box(200, 318, 300, 38, '#ffffff', { r: 14 }),
    at(605, 346, standing('butter', 190)),
    [140, 345, 585].map((x) => at(x, 752, floorShadow(240))),
    reflect(
      [
        at(140, 752, hanging('glass-of-milk', 310)),
        at(345, 736, hanging('tomato', 190)),
        at(585, 752, hanging('cheese-wedge', 290)),
      ],
      748,
      { length: 220 },
    ),
    shine(90, 1010, 480),
    shine(420, 1040, 280),
    shine(120, 1180, 380),
    at(695, 920, standing('broccoli', 220)),
    at(62, 960, standing('ice', 160)),
    at(56, 1050, standing('ice', 84)),
    vignette('#5f9fd8'),
  ]);
}

// ---------------------------------------------------------------- outdoors

function river(): string {
  const mirrored = (art: Art) => [art, at(WIDTH, 0, art, { flip: true })];
  const moss = '#7ccf5c';
  const bank = [
    shape('M-40 690H180Q230 720 196 790Q130 870 176 950Q206 1030 112 1104Q40 1190 96 1500H-40Z', '#c09060', {
      depth: 16,
    }),
    shape(
      'M-40 670H170Q222 700 180 768Q108 846 156 926Q188 1004 96 1080Q24 1166 76 1500H-40Z',
      fade('down', '#a6e06a', '#6cc24f', '#58b048'),
      { depth: 20 },
    ),
  ];
  const cliff = [
    at(40, 700, rock(270, 470, { color: '#8f86a8', moss, shadow: false })),
    at(200, 706, rock(190, 360, { color: '#a097b5', moss, shadow: false })),
    at(90, 716, rock(230, 250, { color: '#9a8fb0', moss, shadow: false })),
    at(246, 724, rock(140, 180, { color: '#aaa2bd', moss, shadow: false })),
    at(257, 728, rock(90, 60, { color: '#aaa2bd', shadow: false })),
  ];
  /** Something in the water with the ripple round it. */
  const afloat = (x: number, y: number, w: number, art: Art) =>
    at(x, y, [flat(oval(0, -3, w * 0.6, w * 0.13), '#d9f4ff', 0.55), art]);
  return join([
    sky('day', { y: 600 }),
    hills(360, '#a9d8e8', { height: 160, seed: 4, to: 700 }),
    hills(430, '#8fd0a0', { height: 90, seed: 8, to: 700 }),
    bushes(430, '#5fb86a', { size: 100 }),
    floor('water', '#3fb2ef', { y: 640 }),
    mirrored(bank),
    at(375, 700, rock(260, 400, { color: '#8f86a8', shadow: false })),
    at(375, 720, waterfall(180, 400)),
    mirrored(cliff),
    afloat(262, 846, 104, rock(96, 64, { moss, shadow: false })),
    afloat(510, 850, 120, rock(110, 70, { moss, shadow: false })),
    afloat(400, 820, 70, hanging('duck', 66)),
    afloat(240, 1220, 120, rock(110, 60, { shadow: false })),
    afloat(500, 1200, 100, hanging('lotus', 90)),
    at(50, 860, tree(330)),
    at(712, 830, tree(300)),
    away(90, 1020, standing('tulip', 90)),
    away(40, 960, standing('herb', 90)),
    away(668, 1070, standing('blossom', 90)),
    away(715, 960, standing('mushroom', 90)),
    vignette('#7ab8c8', { strength: 0.3 }),
  ]);
}

function forest(): string {
  const { air } = SKY.day;
  const money = [
    [200, 470],
    [300, 380],
    [375, 500],
    [470, 370],
    [560, 480],
    [385, 270],
    [280, 590],
    [480, 590],
    [160, 560],
    [590, 590],
  ];
  return join([
    sky('day', { y: 640 }),
    bushes(560, '#b5e4c0', { size: 190, seed: 4 }),
    bushes(630, '#97d8a0', { size: 150, seed: 9 }),
    floor('grass', '#7ccf5c', { y: 640 }),
    [
      [130, 668],
      [205, 700],
      [285, 676],
      [470, 680],
      [545, 704],
      [620, 664],
    ].map(([x, y]) => away(x, y, standing('deciduous-tree', 520, { haze: 0.35, air }), 430)),
    pair(350, (x) => at(x, 800, tree(580, { color: '#4fae5d' }))),
    at(375, 880, tree(760, { color: '#62c64a' })),
    money.map(([x, y], i) =>
      i % 3
        ? at(x, y, hanging('yen-banknote', 88, { hue: -40 }), { rotate: ((i % 5) - 2) * 9 })
        : at(x, y, hanging('coin', 66)),
    ),
    at(60, TOP - 20, beam(120, 1150)),
    at(260, TOP - 20, beam(90, 1150, { strength: 0.35 })),
    away(110, 950, standing('mushroom', 130)),
    away(64, 880, standing('rabbit', 130)),
    away(690, 880, standing('money-bag', 130)),
    away(660, 960, standing('tulip', 130)),
    vignette('#5aa888', { strength: 0.35 }),
  ]);
}

function shops(): string {
  const shop = (w: number, h: number, color: string, name: string, stripes: string[]) => [
    floorShadow(w * 1.04, { h: 40 }),
    box(-w / 2, -h, w, h, color, { r: 10 }),
    times(2, (i) => at((i - 0.5) * w * 0.46, 40 - h + 60, frame(w * 0.3, 76, { panes: 1, edge: 8 }))),
    at(-w * 0.2, 0, door(w * 0.26, 150, { color: dark(color), trim: '#fff6e3' })),
    at(w * 0.2, -34, frame(w * 0.34, 104, { panes: 1, edge: 8, color: '#fff6e3' })),
    at(0, -168, awning(w * 1.04, 56, { colors: stripes, stripes: 7 })),
    at(0, -h + 22, board(name, w * 0.62, 56, { color: stripes[0] })),
  ];
  return join([
    onPhones([
      sky('day', { w: ROOM_WIDTH, y: 700, clouds: 5, sun: [735, 190] }),
      skyline(610, '#9fcdf0', { w: ROOM_WIDTH, height: 330, seed: 3 }),
      bushes(640, '#8fd0a0', { to: ROOM_WIDTH, size: 110 }),
      street(650, { w: ROOM_WIDTH, pavement: 130, lane: 120 }),
    ]),
    pair(432, (x) => at(x, 700, tree(330, { color: '#6cc27a' }))),
    at(120, 690, shop(270, 360, '#ffb98a', '花店', ['#ff6b8a', '#fff6e3'])),
    at(640, 690, shop(270, 380, '#8fc8f0', '饭馆', ['#ff8f3c', '#fff6e3'])),
    at(380, 690, shop(230, 310, '#ffe08a', '茶铺', ['#3fae8a', '#fff6e3'])),
    at(256, 726, tree(230)),
    at(508, 726, tree(240)),
    at(60, 760, standing('postbox', 84)),
    at(700, 756, standing('potted-plant', 90)),
    onPhones(vignette('#5f9fd8', { w: ROOM_WIDTH, strength: 0.25 })),
  ]);
}

function rooftop(): string {
  return join([
    onPhones([
      sky('night', { w: ROOM_WIDTH, y: FLOOR, clouds: 3, sun: [685, 190], seed: 5 }),
      skyline(700, '#4456b0', { w: ROOM_WIDTH, height: 440, lit: 0.3, seed: 2 }),
      skyline(705, '#2f3486', { w: ROOM_WIDTH, height: 270, lit: 0.5, seed: 9 }),
    ]),
    at(375, 700, glow(480, { color: '#ff7fb0', strength: 0.4, ry: 200 })),
    onPhones(roomFloor('tiles', '#6a64a8', { second: '#7670b4', size: 170 })),
    box(-145, 640, 1040, 80, '#7d74ba', { r: 8 }), // parapet
    box(-145, 622, 1040, 30, '#9a90d0', { r: 10 }),
    pair(352, (x) => box(x - 8, 250, 16, 400, '#5b4f96')),
    garland([22, 262], [728, 262], { sag: 80 }),
    garland([22, 330], [728, 330], { sag: 110, colors: ['#ffd54a'] }),
    at(120, 810, standing('satellite-antenna', 190)),
    at(670, 830, standing('potted-plant', 180)),
    at(500, 860, table(200, 100, { cloth: '#ff6b5e' })),
    at(500, 764, hanging('candle', 60)),
    at(500, 720, glow(200, { color: '#ff9a3c', strength: 0.7 })),
    at(-60, 900, standing('potted-plant', 190)),
    onPhones(vignette('#2a2a7a', { w: ROOM_WIDTH, strength: 0.5 })),
  ]);
}

function fair(): string {
  const { air } = SKY.dusk;
  return join([
    onPhones([
      sky('dusk', { w: ROOM_WIDTH, y: 640 }),
      hills(600, '#b87ab0', { w: ROOM_WIDTH, height: 60, to: 700 }),
      bushes(655, '#8f6aa8', { to: ROOM_WIDTH, size: 90 }),
      roomFloor('sand', '#f0b27a', { y: 640 }),
    ]),
    shape(
      'M300 660Q400 650 470 662Q560 760 560 900Q590 1100 780 1500H-20Q170 1100 210 900Q230 760 300 660Z',
      fade('down', '#f7be88', '#ffd7a6', '#ffe3bd'),
      { depth: 0 },
    ), // path
    at(400, 670, standing('ferris-wheel', 460, { haze: 0.1, air })),
    at(130, 680, standing('roller-coaster', 280, { haze: 0.2, air })),
    at(620, 720, standing('circus-tent', 270)),
    at(130, 870, stall(290, ['popcorn', 'hot-dog', 'doughnut'])),
    at(652, 880, stall(280, ['teddy-bear', 'candy', 'lollipop'], { colors: ['#3f9fe8', '#fff6e3'] })),
    garland([-130, 190], [375, 150], { kind: 'flags' }),
    garland([375, 150], [880, 190], { kind: 'flags' }),
    garland([-130, 270], [880, 260], { sag: 70, colors: ['#ffd54a'] }),
    pair(448, (x) => at(x, 800, tree(300, { color: '#8f7ab0' }))),
    onPhones(vignette('#9a4f8a', { w: ROOM_WIDTH })),
  ]);
}

/** In the order of the sheet; backdrop() makes a picture of one. */
export const BACKDROPS: Record<string, () => string> = {
  'carwash-old': carWashOld,
  carwash: carWash,
  'carwash-new': carWashNew,
  hut,
  villa,
  kitchen,
  fridge,
  hospital,
  supermarket,
  dance,
  wedding,
  street: shops,
  river,
  forest,
  rooftop,
  fair,
};

/** The same places as wide as tablets see them. */
export const WIDE_BACKDROPS = Object.fromEntries(
  (['carwash-old', 'villa', 'kitchen', 'dance', 'street', 'rooftop', 'fair'] as const).map((place) => [
    place,
    () => onTablets(BACKDROPS[place]()),
  ]),
);
