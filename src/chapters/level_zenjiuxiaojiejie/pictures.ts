import { type Body, bothSides, part } from '#art/figures/body';
import { figure, type Person, wear } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { curtain, frame as windowFrame } from '#art/furniture';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  flat,
  floorShadow,
  GOLD,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { bushes, floor, hills, sky, tree } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';
import { breathing, feels, HAPPY } from '../kinds/dragtarget/art/faces.ts';

const W = 1300;
const GROUND = 1047;
const RED = '#e0303f';
const HAIR = '#4a2f2a';
const COAT = '#ffb83d';

// ------------------------------------------------------------ the house and the street

const WALL = '#7fa9c4';
const street = () => [
  sky('day', { y: GROUND, w: W, clouds: 5, sun: [1150, 120] }),
  hills(GROUND - 40, '#9fdcb0', { w: W, height: 150, seed: 3 }),
  bushes(GROUND, '#5cb85a', { from: 600, to: W, size: 110 }),
  floor('grass', '#8fce6a', { y: GROUND - 6, w: W }),
  flat(rect(0, 1200, W, 130), '#d8c8b0'),
  flat(rect(0, 1200, W, 10), '#c0ae94'),
  box(-24, -30, 604, 1086, WALL, { r: 6, depth: 18 }),
  times(6, (i) =>
    times(3, (k) => flat(rect(30 + k * 190 + (i % 2) * 60, 330 + i * 118, 46, 16, 5), dark(WALL, 0.1), 0.7)),
  ),
  box(-24, 560, 622, 24, light(WALL, 0.5), { r: 8, depth: 8 }),
  box(-24, -64, 634, 56, '#d8604c', { r: 16, depth: 16 }),
  box(-24, 1030, 604, 28, '#b89a84', { r: 4, depth: 8 }),
  at(375, 292, windowFrame(190, 230, { view: [flat(rect(0, 0, 750, 750), '#7a5a8a')], cross: false, panes: 1 })),
  at(655, 1065, tree(580, { color: '#58b84a' })),
  at(1010, 1062, tree(420, { color: '#6cc25a' })),
];
const doorWood = '#b8643f';
const door = () =>
  puppet({
    frame: {
      art: [
        box(-92, -274, 184, 274, light(doorWood, 0.5), { r: 6, depth: 7 }),
        flat(rect(-76, -258, 152, 258), '#4a3050'),
      ],
    },
    leaf: {
      art: [
        box(-76, -258, 152, 258, doorWood, { r: 4, depth: 9 }),
        [-236, -118].map((y) => box(-56, y, 112, 96, dark(doorWood, 0.12), { r: 6, depth: 6 })),
        shape(oval(58, -128, 8), GOLD, { depth: 4 }),
      ],
    },
  });

// ------------------------------------------------------------ things

const web = () => [
  times(5, (i) => line(`M-50 -50L${46 - i * 8} ${-44 + i * 23}`, '#ffffff', 3)),
  times(3, (i) => line(`M${-30 + i * 26} -50Q${-34 + i * 18} ${-26 + i * 16} -50 ${-26 + i * 26}`, '#ffffff', 3)),
];
const wig = () => [
  shape(mirrored('0,-44 40,-36 60,-4 58,30 46,34 44,8 0,-4'), '#2f2730', { depth: 9 }),
  times(4, (i) => line(`M${-30 + i * 18} -34q10 10 4 24`, '#5a4a5c', 4)),
];
const coat = () => [
  shape(mirrored('0,-44! 24,-44 44,-30 62,22 46,30 34,2 38,56! 0,58'), COAT, { depth: 9 }),
  line('M0 -40V56', dark(COAT, 0.25), 4),
  times(3, (i) => flat(oval(10, -16 + i * 22, 4), '#ffffff')),
];
const socks = () =>
  both(
    at(17, 0, [
      shape('M-11 -40H11V22Q24 30 20 40H-11Z', '#ff7fa8', { depth: 6 }),
      flat(rect(-11, -40, 22, 10, 3), '#ffffff'),
    ]),
  );
const tuft = () => times(7, (i) => line(`M0 -16Q${-18 + i * 6} 0 ${-24 + i * 8} ${20 + (i % 2) * 7}`, HAIR, 5));
const couplet = () => [
  box(-112, -26, 224, 52, RED, { r: 5, depth: 6 }),
  line(rect(-104, -18, 208, 36, 3), GOLD, 3),
  times(4, (i) => at(-72 + i * 48, 0, icon(i % 2 ? 'cherry-blossom' : 'star', 32))),
];
const rack = () => [
  at(0, 66, floorShadow(130)),
  line('M-72 -66H72', '#8fa3c8', 10),
  both([line('M58 -66L36 66', '#8fa3c8', 9), line('M36 -66L62 66', '#a9bada', 9)]),
];
const leash = () => [
  line('M40 -8Q-6 40 -46 6Q-80 -24 -100 20', '#e0483f', 9),
  shape(oval(-102, 28, 13), '#8a94b8', { depth: 5 }),
  flat(oval(-102, 28, 6), '#d8c8b0'),
];
const stone = () => [
  at(0, 20, floorShadow(80)),
  shape('M-38 16Q-42 -16 -12 -26Q22 -32 36 -4Q42 18 28 20H-30Z', '#a9b0c8', { depth: 9 }),
];
const emblem = (art: Art, scale: number) => piece(() => [line('M0 -21V21', '#e8c88a', 9), at(0, 0, art, { scale })]);
const small = (name: Parameters<typeof icon>[0], size = 40) =>
  piece(() => [line('M0 -21V21', '#e8c88a', 9), icon(name, size)]);

// ------------------------------------------------------------ people

const looks: Person = {
  build: 'lady',
  eyes: '#5a3f8a',
  wear: {
    hair: { style: 'bun', color: HAIR, trim: '#ff5f7e' },
    dress: { color: '#7fb8f5', trim: '#ffffff', long: 0.5, sleeve: 'none' },
    shoes: { color: '#ff7f6b' },
  },
  spare: {
    sw: (b: Body) =>
      bothSides('sock', 'shin', 'legwear', shape(rect(-10, 6, 20, b.leg / 2 - 14, 6), '#ff7fa8', { depth: 5 })),
    yp: { kind: 'jacket', color: COAT, inner: '#7fb8f5', trim: '#ffffff' },
    ym: (b: Body) => [part('main', 'torso', 'sleeves', both(at(b.chest + 3, 16 - b.torso, tuft(), { scale: 0.62 })))],
  },
};
const hanging = () => {
  const doll = figure(looks);
  for (const look of ['sw', 'yp', 'ym']) wear(doll, look);
  return doll;
};
const dangling: Clip = {
  time: 1.6,
  loop: true,
  bones: {
    armR: { rotation: [0, -120] },
    foreR: { rotation: [0, -16] },
    armL: { rotation: [0, 70, 0.4, 100, 0.8, 70, 1.2, 100, 1.6, 70] },
    legL: { rotation: [0, 12, 0.4, -6, 0.8, 12, 1.2, -6, 1.6, 12] },
    legR: { rotation: [0, -6, 0.4, 12, 0.8, -6, 1.2, 12, 1.6, -6] },
  },
  slots: { ...feels({ eyes: 'sad', brows: 'sad', mouth: 'cry' }), shadow: { alpha: [0, 0] } },
};
const bald: Person = {
  build: 'man',
  man: true,
  wear: {
    hair: { style: 'sides', color: '#2f2730' },
    shirt: { color: '#8fd0a8', sleeve: 'long' },
    trousers: { color: '#5a6488' },
    shoes: { color: '#5a3f38' },
  },
};
const pup: Person = {
  build: 'pet',
  beast: 'dog',
  measures: { head: 0.8 },
  wear: { fur: { color: '#e0a56b' } },
  spare: { gutou: () => [part('main', 'head', 'front', at(0, -6, icon('bone', 62), { rotate: 45 }))] },
};
const dog = () => wear(figure(pup), 'gutou');
const barking: Clip = {
  time: 0.8,
  loop: true,
  bones: { whole: { y: [0, 0, 0.15, -12, 0.3, 0], rotation: [0, 0, 0.15, -5, 0.3, 0] } },
  slots: feels({ eyes: 'angry', brows: 'angry' }),
};

export default pictures(
  {
    'texture/street': backdrop(street, { w: W, margin: 0 }),
    'texture/chuanglian': piece(() => at(0, 116, curtain(190, 230, { color: '#ff8fb0', gap: 0.35 }))),
    'texture/zhuwang': piece(web),
    'texture/jiafa': piece(wig),
    'texture/yp': piece(coat),
    'texture/sw': piece(socks),
    'texture/ym': piece(tuft),
    'texture/chunlian': piece(couplet),
    'texture/dk': piece(() => raised(icon('shorts', 76))),
    'texture/yijia': piece(rack),
    'texture/nc': piece(() => raised(icon('nest-with-eggs', 92))),
    'texture/gousheng': piece(leash),
    'texture/st': piece(stone),
    'texture/gutou': piece(() => raised(icon('bone', 62))),
    'texture/san': piece(() => [at(0, 50, floorShadow(120)), raised(icon('umbrella', 130))]),
    'texture/scope/1': emblem(at(0, 116, curtain(190, 230, { color: '#ff8fb0', gap: 0.35 })), 0.17),
    'texture/scope/2': emblem(wig(), 0.36),
    'texture/scope/3': emblem(coat(), 0.36),
    'texture/scope/4': emblem(socks(), 0.46),
    'texture/scope/5': emblem(tuft(), 0.8),
    'texture/scope/6': emblem(web(), 0.38),
    'texture/scope/7': emblem(couplet(), 0.22),
    'texture/scope/8': small('shorts'),
    'texture/scope/9': emblem(rack(), 0.28),
    'texture/scope/10': small('bone'),
    'texture/scope/11': emblem(line(oval(0, 0, 14), '#e0483f', 8), 1),
    'texture/scope/12': small('nest-with-eggs'),
    'texture/scope/14': small('umbrella'),
  },
  {
    'spine/girl': skeleton(hanging, { idle: dangling }),
    'spine/saved': skeleton(looks, { idle: { ...CLIPS.wave, loop: true, slots: feels(HAPPY) } }),
    'spine/man': skeleton(bald, { idle: breathing({}) }),
    'spine/dog': skeleton(dog, { idle: barking, idle2: breathing({}, HAPPY) }),
    'spine/door': skeleton(door, {
      still: { time: 1, bones: {} },
      idle: { time: 1.2, loop: true, bones: { leaf: { x: [0, 0, 0.08, 4, 0.16, -4, 0.24, 3, 0.32, 0, 1.2, 0] } } },
    }),
  },
);
