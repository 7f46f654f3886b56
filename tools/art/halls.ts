// The car-wash hall through its six rebuildings. The first four wear their sign as a picture of its own.
import { brush, puddle, roadView } from './backdrops.js';
import { board, chandelier, frame, garland, pillar, shelf } from './furniture.js';
import { icon, standing } from './icons.js';
import { type Art, at, beam, GOLD, glow, line, shape } from './paint.js';
import { CEILING, FLOOR, floor, pair, reflect, sides, vignette, wall } from './scenery.js';

/** Gate to the road between two brushes. */
const gate = (color: string, metal: string, left: string, right: string, h = 330) => [
  at(375, 694, frame(310, h, { view: roadView, color, panes: 1, sill: false, edge: 22 })),
  at(132, 716, brush(left, metal)),
  at(618, 716, brush(right, metal)),
];

export const HALLS: (() => Art)[] = [
  // a shed with a leaking roof
  () => [
    wall('brick', '#d89474', { size: 66, skirting: '' }),
    shape('M0 100H240Q290 150 220 190Q240 240 150 250Q130 330 60 320Q30 420 0 410Z', '#f1dfbc'),
    shape('M750 380Q690 400 700 470Q640 500 670 570Q620 620 660 700H750Z', '#f1dfbc'),
    floor('tiles', '#ecd3b4', { second: '#dfbf9c', size: 190 }),
    sides('#d8ae8c', { ceiling: '#f2e2c6', skirting: '#b8937c' }),
    gate('#a8765a', '#b8a49c', '#7fa8b8', '#c89a92'),
    at(280, 968, puddle(230)),
    at(560, 1120, puddle(200)),
    line('M90 1240l60 -50l-10 -60l70 -40l10 -50M640 930l-50 40l10 40l-40 40', '#8a5f50', 5, 0.4),
    at(56, 880, standing('oil-drum', 150, { hue: 150 })),
    at(700, 880, standing('bucket', 96)),
    at(660, 760, standing('broom', 170), { rotate: -8 }),
    at(690, 190, icon('spider-web', 84)),
    at(375, FLOOR, beam(300, 420, { strength: 0.5, lean: 0.1 })),
    vignette('#a8705a', { strength: 0.25 }),
  ],
  // swept, painted, with a plant
  () => [
    wall('paint', '#ffe2a0', { skirting: '' }),
    wall('wood', '#f0a860', { top: FLOOR - 150, size: 70, skirting: '#fff6e3' }),
    floor('tiles', '#fff1d8', { second: '#f7d9b0', size: 190 }),
    sides('#f5c87a', { ceiling: '#fff8ea', skirting: '#fff6e3' }),
    reflect(gate('#e8813a', '#f4ead8', '#5fc48a', '#ff9a5c'), 706),
    at(44, 850, standing('potted-plant', 150)),
    at(706, 850, standing('potted-plant', 150)),
    at(200, 1060, puddle(200)),
    vignette('#d0905a', { strength: 0.3 }),
  ],
  // the real thing: tiles and chrome
  () => [
    wall('tiles', '#a8dcee', { size: 66, skirting: '' }),
    wall('tiles', '#3f9fdc', { top: FLOOR - 132, size: 66, skirting: '#ffffff' }),
    floor('tiles', '#bfe6f4', { second: '#a6d6ea', size: 190 }),
    sides('#7cc4e4', { ceiling: '#f4fbff', skirting: '#ffffff' }),
    reflect(gate('#ffc94f', '#e6eef6', '#3fb8e8', '#ff7fa8', 370), 706),
    at(200, 1060, puddle(220)),
    at(590, 900, puddle(150)),
    vignette('#5f9fd8', { strength: 0.3 }),
  ],
  // pink neon and flags
  () => [
    wall('wallpaper', '#b8a0f4', { size: 64, skirting: '#ffffff' }),
    floor('tiles', '#f4ecff', { second: '#dccbfa', size: 180 }),
    sides('#9a80e4', { ceiling: '#fbf6ff', skirting: '#ffffff' }),
    reflect(gate('#ff8fc0', '#f4f0ff', '#7a6af0', '#ff7fb8'), 706),
    garland([30, 176], [720, 176], { kind: 'flags' }),
    at(150, CEILING, glow(240, { color: '#ff8fd0', strength: 0.4 })),
    at(600, CEILING, glow(240, { color: '#8fb8ff', strength: 0.5 })),
    vignette('#7a5ad0', { strength: 0.3 }),
  ],
  // trophies on the walls
  () => [
    wall('wood', '#2f8f8a', { size: 76, skirting: GOLD }),
    floor('boards', '#e8a868', { size: 130 }),
    sides('#25787a', { ceiling: '#fff3dc', skirting: GOLD }),
    reflect(
      [
        at(375, 694, frame(300, 300, { view: roadView, color: GOLD, panes: 1, sill: false, edge: 22 })),
        at(
          126,
          706,
          shelf(170, 330, [
            ['trophy', '1st-place-medal'],
            ['racing-car', 'sponge'],
            ['crown', 'trophy'],
          ]),
        ),
        at(
          624,
          706,
          shelf(170, 330, [
            ['2nd-place-medal', 'trophy'],
            ['soap', 'automobile'],
            ['trophy', 'gem-stone'],
          ]),
        ),
      ],
      706,
    ),
    at(375, 240, board('冠军洗车行', 380, 104, { color: '#c8343f', ink: '#ffe27a', bulbs: '#fff3b0' })),
    vignette('#1f5a6a', { strength: 0.35 }),
  ],
  // a palace with a drain
  () => [
    wall('tiles', '#4a63e0', { size: 75, skirting: GOLD }),
    floor('tiles', '#fff8ec', { second: '#f3dfc4', size: 170 }),
    sides('#3f52c4', { ceiling: '#fff6e3', skirting: GOLD }),
    reflect([pair(320, (x) => at(x, 712, pillar(50, 596))), gate(GOLD, GOLD, '#38c6e8', '#ff5fa2', 330)], 706),
    at(375, CEILING, chandelier(220, 90)),
    at(375, 330, board('至尊洗车宫', 380, 104, { ink: '#ffe27a', bulbs: '#fff3b0' })),
    [
      [560, 420],
      [205, 640],
    ].map(([x, y]) => at(x, y, icon('sparkles', 50))),
    vignette('#8a7ad0'),
  ],
];

/** Signs of the first four halls, round their middle. */
export const HALL_SIGNS: (() => string)[] = [
  () =>
    at(
      0,
      50,
      [
        board('洗 车', 290, 100, { color: '#e0a860', ink: '#7a3b22', edge: '#ffe9c0' }),
        at(-128, -84, icon('spider-web', 44)),
      ],
      { rotate: -4 },
    ),
  () => at(0, 52, board('好邻居洗车', 390, 104, { color: '#3fae7a' })),
  () => at(0, 58, board('闪亮洗车行', 400, 116, { size: 62, bulbs: '#fff3b0' })),
  () =>
    at(0, 56, [
      board('洗洗更健康', 400, 112, { color: '#e0489a', bulbs: '#c8f4ff' }),
      at(190, -104, icon('sparkles', 56)),
    ]),
];

/** Where the ladies of the second page rest. */
export const lounge = (): Art => [
  wall('wallpaper', '#ffd0b8', { size: 64, skirting: '#fff6e3' }),
  floor('tiles', '#fff1e2', { second: '#ffd9c2', size: 180 }),
  sides('#f7b49a', { ceiling: '#fff8f0', skirting: '#fff6e3' }),
  reflect([at(375, 694, frame(520, 360, { view: roadView, color: '#ff8f7a', panes: 3, sill: false, edge: 22 }))], 706),
  at(375, 262, board('休 息 区', 330, 100, { color: '#ff7d6b', bulbs: '#fff3b0' })),
  at(50, 860, standing('potted-plant', 190)),
  at(700, 860, standing('potted-plant', 190)),
  vignette('#d0806a', { strength: 0.3 }),
];
/** For the queens of the third page. */
export const throneHall = (): Art => [
  wall('wallpaper', '#7a5fd8', { size: 64, skirting: GOLD }),
  floor('tiles', '#f4ecff', { second: '#d8c8f7', size: 180 }),
  sides('#634bc0', { ceiling: '#fff6e3', skirting: GOLD }),
  reflect(
    [
      pair(320, (x) => at(x, 712, pillar(50, 596))),
      pair(200, (x) => at(x, 712, pillar(42, 520, { color: '#ffe6f4' }))),
    ],
    706,
  ),
  at(375, 640, glow(300, { color: '#ffd76a', strength: 0.6 })),
  at(375, 300, icon('crown', 190)),
  at(375, CEILING, chandelier(220, 60)),
  vignette('#5a3fb0', { strength: 0.35 }),
];
