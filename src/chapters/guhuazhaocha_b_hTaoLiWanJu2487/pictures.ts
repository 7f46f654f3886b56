import { type Body, type Part, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { CLOTHES } from '#art/figures/clothes';
import { figure, headshot, type Person } from '#art/figures/figure';
import { HEADWEAR } from '#art/figures/headwear';
import { puppet } from '#art/figures/props';
import { type IconName, icon, standing } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  fade,
  flat,
  glow,
  line,
  outline,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { roomFloor } from '#art/rooms';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton } from '#pictures/list';
import { clothes, smoke, tools } from '../kinds/choice/art/looks.ts';

// ---------------------------------------------------------------- a box for toys, seen from within

const STRIPES = ['#ff8a9a', '#ffe9c8'];
const room = () => [
  flat(rect(0, -150, 1000, 900), fade('down', '#5a4ab0', '#9a7ae0')),
  times(16, (i) => at(((i * 173) % 960) + 20, ((i * 89) % 420) + 40, icon('star', 26 + (i % 3) * 10))),
  roomFloor('boards', '#f0b878'),
];
/** He looks over its edge. */
const wall = () => [
  times(20, (i) => flat(rect(i * 50 - 500, -230, 50, 270), STRIPES[i % 2])),
  flat(rect(-500, 0, 1000, 40), '#5a2a6a', 0.14),
  box(-520, -250, 1040, 34, '#ffc83d', { r: 12 }),
  box(-520, 26, 1040, 22, '#ffc83d', { r: 8 }),
  [-380, -190, 190, 380].map((x, i) =>
    at(x, -96, raised(icon((['teddy-bear', 'kite', 'yo-yo', 'drum'] as IconName[])[i], 90))),
  ),
];
const face = (eyes: string, brows: string, mouth: string): Art =>
  clipped(rect(-300, -300, 600, 410), whole(eyes, brows, mouth));
const whole = (eyes: string, brows: string, mouth: string): Art =>
  headshot(figure({ ...CAST.clown, stance: 'stand' }), 330, {
    clip: { time: 1, slots: mood(eyes, brows, mouth) },
  });
/** A bald crown, red curls round it, the ruff and the costume of his face's side. */
const fromBehind = () =>
  at(0, -85, [
    shape(outline('0,84 74,92 128,122 150,230! -150,230! -128,122 -74,92'), '#ffd23d', { depth: 12 }),
    times(7, (i) => flat(oval(-108 + i * 36, 134 + (i % 2) * 34, 8), '#ff5a6e')),
    times(7, (i) => shape(oval(-78 + i * 26, 102 - Math.abs(i - 3) * 5, 21, 17), '#ffffff', { depth: 6 })),
    shape(oval(0, -8, 98, 104), '#fff0e8', { depth: 16 }),
    flat(oval(-30, -76, 24, 11), '#ffffff', 0.8),
    both([curl(118, -46, 34), curl(142, -10, 34), curl(112, 20, 36)]),
    times(6, (i) => curl(-85 + i * 34, 40 + (i % 2) * 12, 31)),
    times(5, (i) => curl(-62 + i * 31, 70, 23)),
  ]);
const curl = (x: number, y: number, r: number) =>
  at(x, y, [
    shape(oval(0, 0, r), '#ff5a3d', { depth: 9 }),
    line(`M${-r * 0.45} ${r * 0.1}A${r * 0.45} ${r * 0.45} 0 1 1 ${r * 0.1} ${r * 0.42}`, '#d83a24', 4, 0.55),
  ]);
const balloon = () => [
  line('M0 34Q10 60 -4 84', '#a86a7a', 4),
  shape(oval(0, -8, 34, 42), '#ff4a5e', { depth: 10, shine: 1 }),
  shape(outline('-7,34! 7,34! 0,44'), '#d8304a', { depth: 2 }),
];
/** The toy box, open or closed. */
const toyBox = (isOpen: boolean) => [
  isOpen && box(-92, -150, 184, 62, '#3f8fe0', { r: 14 }),
  isOpen && flat(rect(-80, -92, 160, 30), '#2a2f6a'),
  box(-86, -64, 172, 124, '#ffb52e', { r: 14 }),
  times(3, (i) =>
    at(
      -54 + i * 54,
      6,
      shape(
        outline('0,-20 6,-7! 20,-6! 9,4! 12,18! 0,10! -12,18! -9,4! -20,-6! -6,-7!'),
        ['#ff5a6e', '#ffffff', '#4aa8ff'][i],
        { depth: 3 },
      ),
    ),
  ),
  !isOpen && box(-94, -88, 188, 40, '#4aa0f0', { r: 14 }),
  !isOpen && shape(rect(-16, -62, 32, 30, 8), '#ffe27a', { depth: 5 }),
];
const trident = () => [
  box(-5, -40, 10, 150, '#a8602e', { r: 5, depth: 4 }),
  shape(outline('-40,-58! -30,-58! -30,-34! 30,-34! 30,-58! 40,-58! 40,-22! -40,-22!'), '#ffc83d', { depth: 4 }),
  [-35, 0, 35].map((x) =>
    shape(
      outline(`${x - 5},-30! ${x - 5},-84! ${x - 13},-84! ${x},-112! ${x + 13},-84! ${x + 5},-84! ${x + 5},-30!`),
      '#ffc83d',
      { depth: 4 },
    ),
  ),
];
const hammer = () =>
  at(
    0,
    0,
    [
      box(-8, -10, 16, 84, '#ffd23d', { r: 8 }),
      box(-54, -58, 108, 58, '#ff5a7a', { r: 26 }),
      flat(rect(-12, -56, 24, 54, 6), '#ffffff', 0.8),
    ],
    { rotate: 24 },
  );
const gaze = () => flat(outline('-16,0! 16,0! 90,420! -90,420!'), '#fff29a', 0.4);
/** A glove from above. */
const glove = (): Art => {
  const finger = (x: number, length: number, rotate = 0) =>
    at(x, -34, shape(rect(-18, -20, 36, length, 18), '#ffffff', { depth: 8 }), { rotate });
  return [
    box(-62, -960, 124, 800, '#ffd23d', { r: 20 }),
    times(12, (i) => flat(oval(i % 2 ? 26 : -26, -230 - i * 56, 13), '#ff5a6e')),
    finger(-66, 84, 26),
    finger(70, 76, -34),
    shape(rect(-66, -136, 132, 124, 50), '#ffffff', { depth: 12 }),
    finger(-38, 100, 7),
    finger(0, 108),
    finger(38, 98, -7),
    [-22, 0, 22].map((x) => line(`M${x} -108V-72`, '#b9b3d0', 6)),
    times(5, (i) => shape(oval(-60 + i * 30, -150, 24, 20), '#ff5a6e', { depth: 6 })),
  ];
};
/** Where his dolls live. */
const cell = () => [
  flat(rect(-500, -817, 1000, 1634), fade('down', '#4a3aa0', '#8a62d8', '#5a3aa8')),
  times(18, (i) => at(((i * 173) % 960) - 470, ((i * 131) % 760) - 740, icon('star', 26 + (i % 3) * 12))),
  flat(rect(-500, 250, 1000, 567), fade('down', '#c98ad8', '#8a5ac0')),
  glow(420, { color: '#ffe9a0', strength: 0.5 }),
  flat(oval(0, 318, 250, 50), '#ffe9a0', 0.5),
  at(-235, 330, standing('teddy-bear', 230)),
  at(240, 350, standing('nesting-dolls', 210)),
  at(-150, 520, standing('yo-yo', 110)),
  at(190, 540, standing('drum', 150)),
];

// ---------------------------------------------------------------- her looks

const LADY: Person = { build: 'lady' };
const dye =
  (c1: string, c2: string) =>
  (b: Body): Part[] => [
    ...hairOf('twintails', c1)(b),
    part('dip', 'head', 'hairBack', at(0, 0, shape(outline('64,-20 96,-30 92,6 74,28! 66,-2'), c2, { depth: 6 }))),
    part(
      'dip2',
      'head',
      'hairBack',
      at(0, 0, shape(outline('64,-20 96,-30 92,6 74,28! 66,-2'), '#ff5a8a', { depth: 6 }), { flip: true }),
    ),
  ];
const hairOf =
  (style: 'twintails' | 'wavy' | 'buns', color: string) =>
  (b: Body): Part[] => {
    const doll = figure({ ...LADY, wear: { hair: { style, color } } });
    void b;
    return doll.slots
      .filter(({ name }) => name === 'hair' || name.startsWith('hair.'))
      .map(({ name, bone, pictures }) => part(name, bone, name === 'hair' ? 'hair' : 'hairBack', pictures.main));
  };
const horns = both(shape(outline('24,-104! 28,-146 50,-166! 50,-128 46,-98!'), '#e8304a', { depth: 6 }));
const spear = (scale: number) => (): Part[] => [
  part('main', 'handR', 'front', at(6, -10, trident(), { scale, rotate: 20 })),
];
const bat = (): Part[] => [
  part(
    'main',
    'handR',
    'front',
    at(0, 4, shape(outline('-5,10! 5,10! 11,-90 0,-108 -11,-90'), '#e0a860', { depth: 6 }), { rotate: 24 }),
  ),
];
const claws = (): Part[] =>
  ['L', 'R'].map((side) =>
    part(
      side,
      `hand${side}`,
      'front',
      times(3, (i) => at(-9 + i * 9, 4, shape(outline('-3,0! 3,0! 0,34!'), '#a9b9da', { depth: 2 }))),
    ),
  );
const girl: Person = {
  ...LADY,
  eyes: '#4a7a9a',
  lips: '#e8406a',
  wear: {},
  spare: {
    nv1: (b) => [
      ...hairOf('wavy', '#a8602e')(b),
      ...CLOTHES.dress(b, { color: '#7fb8e8', trim: '#ffffff' }),
      ...CLOTHES.shoes(b, { color: '#5a8ac0' }),
    ],
    'nv1-dou': (b) => HEADWEAR.earrings(b, {}),
    tou1: hairOf('buns', '#f5e2b0'),
    tou2: dye('#f5e2b0', '#4a9af0'),
    tou3: (b) => [...hairOf('buns', '#f5e2b0')(b), part('horns', 'head', 'hat', horns)],
    tou4: (b) => [...hairOf('wavy', '#f5e2b0')(b), ...HEADWEAR.straw(b, { trim: '#ff8fb0' })],
    yi1: (b) => [
      ...CLOTHES.dress(b, { color: '#ffd23d', print: 'dots', trim: '#ff5a6e' }),
      ...CLOTHES.shoes(b, { color: '#ff5a6e' }),
    ],
    yi2: (b) => [
      ...CLOTHES.skirt(b, { color: '#3a3450', long: 0.3, flare: 8, trim: '#ff5a8a' }),
      ...CLOTHES.jacket(b, { cut: 'zip', color: '#f0445e', trim: '#3f7ae0', inner: '#ffffff' }),
      ...CLOTHES.shoes(b, { cut: 'boot', color: '#3a3450' }),
    ],
    yi3: (b) => [
      ...CLOTHES.skirt(b, { color: '#a87a5a', long: 0.5 }),
      ...CLOTHES.shirt(b, { color: '#f4e2c4', sleeve: 'long', print: 'stripes', inner: '#d8b890' }),
      ...CLOTHES.shoes(b, { color: '#a87a5a' }),
    ],
    yi4: (b) => [
      ...CLOTHES.trousers(b, { color: '#e8304a' }),
      ...CLOTHES.jacket(b, { cut: 'zip', color: '#e8304a', trim: '#a81a34', inner: '#ffb0b0' }),
      ...CLOTHES.shoes(b, { cut: 'boot', color: '#a81a34' }),
    ],
    yi5: () => [
      part('main', 'handL', 'back', [
        line('M0 10Q-20 -50 -26 -100', '#ffffff', 3),
        at(-28, -136, shape(oval(0, 0, 32, 38), '#ff4a5e', { depth: 10, shine: 1 })),
      ]),
    ],
    lian1: () => [
      part('main', 'face', 'face', [
        both(shape(outline('25,-78! 32,-60 25,-20! 18,-60'), '#4aa8ff', { depth: 2 })),
        both(flat(oval(42, -24, 12), '#ff6f8a', 0.8)),
      ]),
    ],
    lian2: () => [part('main', 'face', 'face', both(flat(oval(42, -24, 9), '#ff6f8a', 0.8)))],
    lian3: () => [part('main', 'face', 'brows', shape(oval(0, -32, 11), '#ff3b4e', { depth: 6, shine: 0.9 }))],
    shou2: bat,
    shou3: claws,
    shou4a: spear(0.62),
    shou4b: spear(0.78),
  },
};

// ---------------------------------------------------------------- the others

const { idle, fail, win, hold } = CLIPS;
/** They reach for balloons below. */
const reaching: Clip = {
  time: 1.2,
  loop: true,
  apart: true,
  bones: {
    whole: { y: [0, 0, 0.3, -8, 0.6, 0] },
    torso: { rotation: [0, -7, 0.6, -11, 1.2, -7] },
    head: { rotation: [0, -6] },
    face: { x: [0, -7], y: [0, 6] },
    armL: { rotation: [0, 44, 0.3, 58, 0.6, 44, 0.9, 58, 1.2, 44] },
    foreL: { rotation: [0, 0, 0.3, 14, 0.6, 0, 0.9, 14, 1.2, 0] },
    armR: { rotation: [0, 62, 0.3, 74, 0.6, 62, 0.9, 74, 1.2, 62] },
    foreR: { rotation: [0, 10] },
  },
  slots: { held: { alpha: [0, 0] }, brows: { picture: [0, 'up'] }, mouth: { picture: [0, 'open'] } },
};
const merry: Clip = {
  ...win,
  bones: { ...win.bones, ...hold.bones, whole: { y: [0, 0, 0.3, -34, 0.6, 0, 0.9, -34, 1.2, 0] } },
};
/** Hands empty, then with a balloon. */
const toy = (who: Character) =>
  skeleton({ ...who, holds: 'balloon', stance: 'stand' }, { idle1: reaching, idle2: merry });
const grab: Clip = {
  time: 1,
  bones: { main: { y: [0, -900, 0.4, 0, 0.55, 0, 1, -1000] } },
  events: [[0.5, 'attack']],
};

export default pictures(
  {
    'texture/room': backdrop(room, { w: 1000 }),
    'texture/wall': piece(wall, { scale: 1 }),
    'texture/watches': piece(() => face('wide', 'up', 'o')),
    'texture/catches': piece(() => face('angry', 'angry', 'teeth')),
    'texture/fooled': piece(() => face('happy', 'up', 'open')),
    'texture/gaze': piece(() => at(0, 0, gaze())),
    'texture/balloon': piece(balloon),
    'texture/hammer': piece(hammer),
    'texture/box': piece(() => toyBox(false)),
    'texture/boxOpen': piece(() => toyBox(true)),
    'texture/shine': piece(() => [rays(230, 12), glow(80, { color: '#fff2a0' })]),
    'texture/glove': piece(glove),
    'texture/laugh': frame(
      1000,
      1634,
      () => [
        flat(rect(-500, -817, 1000, 1634), fade('down', '#3a1f7a', '#b04ac0')),
        rays(1500, 16),
        at(0, 60, whole('happy', 'up', 'open'), { scale: 1.9 }),
      ],
      { scale: 1 },
    ),
    'texture/cell': frame(1000, 1634, cell, { scale: 1 }),
    'texture/bars': frame(
      1000,
      1634,
      () => [
        times(8, (i) => box(-610 + i * 170, -817, 30, 1634, '#ffc83d', { r: 15 })),
        box(-520, -420, 1040, 40, '#f0564a', { r: 16 }),
        box(-520, 380, 1040, 40, '#f0564a', { r: 16 }),
      ],
      { scale: 1 },
    ),
    ...tools({
      '1a': 'lotion-bottle',
      '1b': [line('M-56 48Q-58 4 0 -2Q58 4 56 48', '#5a2a4a', 10), at(0, 116, horns, { scale: 1.05 })],
      '1c': 'womans-hat',
      '2a': at(
        0,
        -58,
        clothes({ ...LADY, wear: { skirt: { color: '#3a3450', long: 0.3, flare: 8, trim: '#ff5a8a' } } }, 1.5),
      ),
      '2b': clothes({ ...LADY, wear: { jacket: { cut: 'zip', color: '#e8304a', trim: '#a81a34' } } }, 1.4),
      '2c': clothes(
        { ...LADY, wear: { shirt: { color: '#f4e2c4', sleeve: 'long', print: 'stripes', inner: '#d8b890' } } },
        1.4,
      ),
      '3a': at(0, 50, shape(outline('-6,10! 6,10! 14,-100 0,-120 -14,-100'), '#e0a860', { depth: 7 }), { rotate: 30 }),
      '3b': at(0, 0, trident(), { rotate: 24, scale: 0.62 }),
      '3c': [
        times(3, (i) =>
          at(-30 + i * 30, -30, shape(outline('-10,0! 10,0! 0,88!'), '#8fa3cc', { depth: 5, shine: 1 }), {
            rotate: 8 - i * 8,
          }),
        ),
        box(-52, -50, 104, 30, '#7a3a4a', { r: 12, depth: 7 }),
      ],
    }),
  },
  {
    'spine/girl': skeleton(girl, { idle1: idle, fail }),
    'spine/clown': skeleton(() => puppet({ main: { art: fromBehind() } }), {
      idle: { time: 2.4, loop: true, bones: { main: { rotation: [0, -4, 1.2, 4, 2.4, -4] } } },
    }),
    'spine/toy1': toy(CAST.boy),
    'spine/toy2': toy(CAST.fortuneCat),
    'spine/toy3': toy(CAST.girl),
    'spine/grab': skeleton(() => puppet({ main: { art: glove() } }), { zhua3a: grab, zhua3b: grab, zhua4: grab }),
    'spine/smoke': smoke,
  },
);
