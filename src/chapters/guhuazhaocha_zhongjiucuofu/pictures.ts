import { attach } from '#art/figures/attach';
import { bust, type Figure, figure, type Person } from '#art/figures/figure';
import { bed, chandelier, pillar, rug, table, frame as windowFrame } from '#art/furniture';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clear,
  dark,
  flat,
  floorShadow,
  GOLD,
  light,
  line,
  mirrored,
  oval,
  polygon,
  raised,
  ring,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, sky } from '#art/scenery';
import { upArrow } from '#art/signs';
import { backdrop, pictures, piece, skeleton, standing } from '#pictures/list';
import { smoke } from '../kinds/choice/art/looks.ts';
import { knocking } from '../kinds/zoom/art/fittings.ts';

const RED = '#c8404a';
const POOR = '#9a7a62';

// ---------------------------------------------------------------- the room

const palace = () =>
  room(
    {
      back: roomWall('wallpaper', '#f0c8a0', { size: 64 }),
      ground: roomFloor('boards', '#d8a070'),
      side: '#e0b088',
      ceiling: '#f6dcc0',
      skirting: '#b8704a',
      shade: ['#a8604a', 0.35],
    },
    [
      at(375, 700, [
        box(-448, -104, 896, 106, dark('#b8704a', 0.05), { r: 8, depth: 10 }),
        box(-448, -112, 896, 24, '#d89a68', { r: 8, depth: 8 }),
        times(8, (i) => box(i * 112 - 440, -74, 96, 58, '#c8805a', { r: 8, depth: 7 })),
      ]),
      [-56, 22, 728, 806].map((x) => at(x, 712, pillar(44, 600, { color: RED }))),
      at(380, 1010, rug(560, 210, { color: '#c8505a' })),
    ],
  );

// ---------------------------------------------------------------- what is too good for her, and what is not

const view = [sky('day', { y: 750 }), bushes(740, '#6cc25a')];
const atWindow = (who: Art) => at(0, 74, windowFrame(118, 136, { color: '#b8603f', panes: 1, view: [view, who] }));
const musician: Person = {
  man: true,
  wear: { hair: { style: 'slick', color: '#2b2238' }, robe: { color: '#6fb8e8', trim: '#ffffff' } },
};
const scarecrow = at(375, 750, [
  box(-14, -400, 28, 420, '#a8703c', { r: 8 }),
  box(-220, -300, 440, 30, '#a8703c', { r: 10 }),
  shape(mirrored('0,-300 130,-290! 100,-40 0,-30'), '#8fa87a', { depth: 24 }),
  shape(oval(0, -400, 92), '#f0d090', { depth: 22 }),
  both(flat(oval(34, -410, 12), '#5a3a2b')),
  line('M-36 -366Q0 -340 36 -366', '#5a3a2b', 10),
  shape(mirrored('0,-580 60,-490! 170,-456! 0,-440'), '#e0a840', { depth: 16 }),
]);
const cabinet = (color: string, trim: string) => [
  at(0, 84, floorShadow(140, { h: 26 })),
  box(-60, -84, 120, 168, color, { r: 10, depth: 13 }),
  [-1, 1].map((k) => [
    box(k * 27 - 24, -70, 48, 138, light(color, 0.15), { r: 7, depth: 7 }),
    flat(oval(k * 8, 0, 6), trim),
  ]),
  box(-66, -92, 132, 18, trim, { r: 6, depth: 6 }),
];
const burner = () => [
  at(0, 46, floorShadow(90, { h: 20 })),
  both(line('M20 24L28 46', GOLD, 10)),
  shape(mirrored('0,-10 44,-10! 38,24 0,32'), GOLD, { depth: 11 }),
  shape(mirrored('0,-38 30,-16! 0,-10'), '#e0a020', { depth: 7 }),
  [-10, 12].map((x) => line(`M${x} -44q-12 -12 0 -24t0 -22`, '#ffffff', 6, 0.7)),
];
const coil = () => [
  at(0, 40, floorShadow(80, { h: 16 })),
  shape(oval(0, 30, 40, 12), '#b8b0a8', { depth: 6 }),
  line('M0 14c10 -6 12 8 -2 8c-24 0 -22 -22 4 -22c34 0 34 30 -4 30', '#5a8a5a', 7),
  line('M2 0q-10 -12 0 -24t0 -20', '#ffffff', 5, 0.7),
];
/** The ceiling, seen from what hangs from it. */
const UP = -171;
const oilLamp = () => [
  line(`M0 ${UP}V-70M-30 -12L0 -70L30 -12`, '#7a5a44', 5),
  shape(mirrored('0,-16 34,-14! 22,8 0,12'), '#9a6a4a', { depth: 7 }),
  at(0, -28, icon('fire', 32)),
];
const pipa = () => [
  at(0, 78, floorShadow(70, { h: 16 })),
  box(-7, -82, 14, 70, '#8a4a33', { r: 5, depth: 5 }),
  both(line('M7 -74H20M7 -58H20', GOLD, 6)),
  shape(mirrored('0,-30 16,-22 40,24! 32,66 0,78'), '#d88a4a', { depth: 12 }),
  [-8, -3, 3, 8].map((x) => line(`M${x * 0.6} -76L${x} 56`, '#fff6e3', 2)),
  box(-16, 50, 32, 9, '#8a4a33', { r: 3, depth: 3 }),
];
const swatter = () =>
  at(
    0,
    0,
    [
      box(-5, -20, 10, 96, '#c98b52', { r: 4, depth: 4 }),
      shape('M-32 -80H32V-18H-32Z', '#7ac08a', { depth: 6 }),
      times(4, (i) => line(`M${i * 14 - 21} -74V-24M-26 ${i * 13 - 70}H26`, '#4a8a5a', 3, 0.7)),
    ],
    { rotate: 12 },
  );
const feast = () => [
  at(-38, 2, raised(icon('poultry-leg', 62))),
  at(38, 2, raised(icon('lobster', 66))),
  at(0, -8, raised(icon('steaming-bowl', 66))),
];
const pickles = () => [
  shape(mirrored('0,-10 36,-10! 22,16 0,18'), '#d8d0c0', { depth: 6 }),
  times(5, (i) => line(`M${i * 11 - 26} -12l8 -7`, '#6a8a3a', 7)),
];
const planks = () => [
  [-60, 20, 78].map((x, i) => line(`M${x} ${-38 + i * 6}l16 18l-20 16l14 24`, '#6a4432', 6, 0.8)),
  shape('M-96 4L-20 -10L-6 12L-84 26Z', POOR, { depth: 6 }),
  at(64, 14, icon('spider-web', 52)),
];
const cutting = () => [
  ring(6, flat('M0 0Q-14 -26 0 -36Q14 -26 0 0Z', GOLD)),
  ring(6, flat(oval(0, -22, 4), RED)),
  flat(oval(0, 0, 9), RED),
];
const patch = () => [
  shape('M-30 -22L28 -26L32 20L-26 24Z', '#a89a88', { depth: 6 }),
  line('M-24 -16L24 -19L27 14L-21 18Z', '#7a6a5a', 3, 0.8),
];
const rag = () => [
  shape('M-32 -40L-8 -34L14 -42L34 -32L30 6L36 36L12 32L-6 42L-34 34L-28 0Z', '#a8988a', { depth: 10 }),
  at(8, 10, [
    flat(polygon(-13, -12, 13, -14, 14, 12, -12, 13), '#7a9ab0'),
    line('M-13 -12L13 -14L14 12L-12 13Z', '#fff6e3', 3),
  ]),
];
const bedding = (blanket: string, wood: string, more: Art = '') => [bed(286, { blanket, wood }), more];
const raisedIcon = (name: IconName, size: number) => piece(() => raised(icon(name, size)));

// ---------------------------------------------------------------- people

const LADY: Person = {
  build: 'lady',
  eyes: '#5a3a2a',
  wear: {
    hair: { style: 'updo', color: '#2b2238' },
    robe: { color: '#ff8fb0', trim: GOLD, inner: '#ffffff', print: 'flowers' },
    phoenix: {},
  },
};
const POOR_LADY: Person = {
  ...LADY,
  wear: {
    hair: { style: 'updo', color: '#2b2238' },
    robe: { color: '#b0a490', trim: '#8a7a68', inner: '#d8cfc0' },
    headscarf: { color: '#9a8a7a' },
  },
};
/** Paper panes: one sees who stands there. */
const door = () => {
  const wood = '#a8323e';
  return [
    [-1, 1].map((k) => [
      flat(`M${k * 48 - 46} -312h92v306h-92Z`, clear('#fff3d8', 0.42)),
      line(`M${k * 48 - 44} -310h88v302h-88Z`, wood, 12),
      times(3, (i) => line(`M${k * 48 - 44} ${-262 + i * 50}h88`, wood, 6)),
      [-15, 15].map((x) => line(`M${k * 48 + x} -310V-130`, wood, 6)),
      box(k * 48 - 44, -112, 88, 106, wood, { r: 4, depth: 8 }),
    ]),
    both(shape(oval(12, -138, 8), GOLD, { depth: 4 })),
  ];
};
const outside = () => [
  flat('M-100 -318H100V0H-100Z', '#bfe6ff'),
  flat('M-100 -70H100V0H-100Z', '#8ad06a'),
  line('M-102 0V-320H102V0', '#8a2a36', 16),
];
function emperor(): Figure {
  const doll = figure({
    build: 'big',
    beast: 'cat',
    wear: { robe: { color: '#ffc21f', trim: '#e8453c', inner: '#c8283f', long: 0.62, print: 'clouds' }, mian: {} },
  });
  return attach(doll, 'men', at(0, 0, door(), { scale: 1.1 }), { on: 'root', alpha: 1 });
}
const paw = () => [
  shape(mirrored('0,-150 120,-130 150,-20 120,110! 110,1060 0,1080'), '#ffab4a', { depth: 24 }),
  shape(mirrored('0,-20 60,0 66,50 0,76'), '#ff9fb4', { depth: 10 }),
  [-84, -30, 30, 84].map((x) => shape(oval(x, -72 + Math.abs(x) * 0.4, 23, 28), '#ff9fb4', { depth: 8 })),
];
const shards = () =>
  ring(9, [
    line('M0 -60L14 -180L-8 -260L10 -380', '#ffffff', 6, 0.9),
    flat('M14 -180L60 -210L30 -150Z', '#dff4ff', 0.6),
  ]);

export default pictures(
  {
    'texture/room': backdrop(palace, { w: ROOM_WIDTH }),
    'texture/outside': standing(() => at(0, 0, outside(), { scale: 1.1 })),
    'texture/1a': piece(() => atWindow(at(375, 760, bust(figure({ ...musician, holds: 'violin' }), 620)))),
    'texture/1b': piece(() => atWindow(scarecrow)),
    'texture/2a': standing(() => bedding('#e8405a', '#d8a040')),
    'texture/2b': standing(() => bedding('#a89a88', POOR, at(70, -64, at(0, 0, patch(), { scale: 0.7 })))),
    'texture/3b': piece(planks),
    'texture/4a': piece(() => cabinet('#d8a040', '#ffe27a')),
    'texture/4b': piece(() => [
      cabinet(POOR, '#7a5a48'),
      at(26, 36, patch(), { scale: 0.6 }),
      at(-34, -62, icon('spider-web', 46)),
    ]),
    'texture/open': piece(() => flat('M-48 -68H48V70H-48Z', '#4a3040')),
    'texture/5a': piece(burner),
    'texture/5b': piece(coil),
    'texture/6a': piece(() => at(0, UP, chandelier(210, 56 - UP))),
    'texture/6b': piece(oilLamp),
    'texture/7a': piece(feast),
    'texture/7b': piece(pickles),
    'texture/8a': piece(() => at(0, 56, table(200, 116, { color: GOLD, cloth: '#e8405a' }))),
    'texture/8b': piece(() => [at(0, 56, table(200, 116, { color: POOR })), at(40, -58, patch(), { scale: 0.5 })]),
    'texture/9a': piece(() => raised(cutting())),
    'texture/9b': piece(() => at(0, 0, raised(icon('fallen-leaf', 60)))),
    'texture/10a': piece(pipa),
    'texture/10b': piece(swatter),
    'texture/12a': piece(() => [at(-22, 0, raised(icon('lipstick', 56))), at(24, 0, raised(icon('mirror', 62)))]),
    'texture/12b': piece(() => [
      shape(mirrored('0,-14 40,-12! 28,18 0,20'), '#4a4450', { depth: 8 }),
      flat(oval(0, -13, 38, 9), '#2a2430'),
    ]),
    'texture/rag': piece(() => at(0, 0, rag(), { scale: 0.85 })),
    'texture/rags': piece(() => [
      shape(mirrored('0,-46 20,-52 56,-22! 40,-2! 30,-10! 34,52 0,54'), '#b0a490', { depth: 10 }),
      at(12, 20, patch(), { scale: 0.45 }),
      line('M-12 -46L0 -24L12 -46', '#8a7a68', 6),
    ]),
    'texture/sash': piece(() => [raised(cutting()), at(42, -4, upArrow(80))]),
    'texture/latch': piece(() => [raised(icon('locked', 44)), at(38, 0, upArrow(34), { rotate: 90 })]),
    'texture/alarm': raisedIcon('red-exclamation-mark', 60),
    'texture/sweat': raisedIcon('sweat-droplets', 60),
    'texture/anger': raisedIcon('anger-symbol', 60),
    'texture/tears': raisedIcon('loudly-crying-face', 64),
    'texture/paw': piece(paw),
    'texture/shards': piece(shards, { scale: 1 }),
  },
  {
    'spine/rich': skeleton(LADY, { idle: 'idle' }),
    'spine/poor': skeleton(POOR_LADY, { idle: 'idle' }),
    'spine/smoke': smoke,
    'spine/emperor': skeleton(emperor, { idle0: 'idle', idle1: knocking, idle2: 'angry', idle3: 'shiver' }),
  },
);
