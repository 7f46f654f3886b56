import { type Body, bothSides, limb, type Part, part } from '#art/figures/body';
import { CLOTHES, type Look } from '#art/figures/clothes';
import type { Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { rug, frame as windowFrame } from '#art/furniture';
import { icon } from '#art/icons';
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
import { onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from '#art/rooms';
import { bushes, cloud, hills, sky, tree, vignette } from '#art/scenery';
import { glitter } from '#art/signs';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { dotted, face, flash, only, shaped, skin, tools } from '../kinds/choice/art/looks.ts';
import { feels, HAPPY } from '../kinds/dragtarget/art/faces.ts';
import { card, jamb, knocking, leaf } from '../kinds/zoom/art/fittings.ts';

const FUR = '#b0764a';
const SKIN = '#ffdcc4';
const RED = '#e8344e';

// ------------------------------------------------------------ the capybara

const smallEars = both([shape(oval(30, -112, 9, 11), FUR, { depth: 4 }), flat(oval(30, -110, 4, 6), dark(FUR, 0.35))]);
/** Long and blunt, with the nostrils far apart. */
const muzzle = (top: number) => [
  shape(mirrored(`0,${top} 30,${top + 1} 43,${top + 14} 46,-6 38,17 0,21`), light(FUR, 0.28), {
    depth: 10,
    shade: 0.3,
  }),
  both(flat(oval(19, top + 13, 6.5, 4), '#4a2f3c')),
  line(`M0 ${top + 16}V2`, dark(FUR, 0.2), 3),
];
const capybaraFace = (top: number) => [
  smallEars,
  shape(mirrored('0,-113 32,-111 48,-96 54,-58 58,-14 46,14 0,20'), FUR, { depth: 14 }),
  muzzle(top),
];
const melon = () => [
  shape(oval(0, 0, 50, 44), '#3f9a4e', { depth: 12 }),
  [-32, -12, 12, 32].map((x) => line(`M${x * 0.4} -40Q${x * 1.7} 0 ${x * 0.4} 40`, '#1f6a36', 6)),
];
const animal = () => {
  const eye = both(at(35, -74, [flat(oval(0, 0, 8.5, 9.5), '#33212a'), flat(oval(-3, -4, 3, 3.4), '#ffffff')]));
  const lids = both(line('M25 -78Q35 -87 45 -77', dark(FUR, 0.45), 5));
  const paw = (color: string) => [
    shape(oval(0, 0, 24, 15), color, { depth: 6 }),
    times(3, (i) => line(`M${-10 + i * 10} 4v8`, dark(color, 0.35), 3)),
  ];
  return puppet({
    ground: { art: floorShadow(190) },
    body: {
      art: [
        shape(mirrored('0,-178 44,-172 76,-126 86,-62 70,-10 0,0'), FUR, { depth: 20 }),
        flat(mirrored('0,-118 34,-108 48,-58 38,-16 0,-12'), light(FUR, 0.3), 0.7),
        both(at(46, -8, paw(dark(FUR, 0.15)))),
      ],
    },
    armL: { x: -52, y: -112, art: [shape(mirrored('0,-12 17,-6 18,44 0,58'), FUR, { depth: 7 })] },
    armR: { x: 52, y: -112, art: [shape(mirrored('0,-12 17,-6 18,44 0,58'), FUR, { depth: 7 })] },
    head: { y: -168, art: [capybaraFace(-54), eye, lids, line('M-14 4Q0 12 14 4', '#6a3a3a', 4)] },
    zui: { y: -168, on: 'whole', art: flat(oval(0, 7, 12, 9), '#8e1150'), alpha: 0 },
    orange: { y: -276, art: raised(icon('tangerine', 54)) },
    melon: {
      on: 'root',
      y: -44,
      art: melon(),
      pictures: { cut: raised(icon('watermelon', 104)) },
      alpha: 0,
    },
  });
};
const nod = [0, 0, 0.6, 3, 1.2, 0, 1.8, -3, 2.4, 0];
const calm: Clip = {
  time: 2.4,
  loop: true,
  bones: {
    orange: { rotation: nod },
    body: { scaleY: [0, 1, 1.2, 1.02, 2.4, 1] },
    armL: { rotation: [0, 14] },
    armR: { rotation: [0, -14] },
  },
};
const turning: Clip = {
  time: 1.1,
  bones: {
    whole: {
      scaleX: [0, 1, 0.15, -1, 0.3, 1, 0.45, -1, 0.6, 1, 0.75, -0.8, 0.9, 0.6, 1.1, 0.2],
      scaleY: [0, 1, 0.6, 1.15, 1.1, 1.7],
      y: [0, 0, 1.1, -30],
    },
  },
  slots: { orange: { alpha: [0, 1, 0.2, 0] } },
};
/** Runs after the melon until she has it. */
const running: Clip = {
  time: 1.7,
  bones: {
    whole: {
      x: [0, 0, 0.3, 0, 1.5, 62],
      y: [0, 0, 0.15, -50, 0.3, 0, 0.5, -40, 0.7, 0, 0.9, -40, 1.1, 0, 1.3, -60, 1.5, 0],
      rotation: [0, 0, 0.3, 0, 0.5, 8, 1.3, 8, 1.5, 0],
    },
    melon: { x: [0, -190, 1.3, 62], y: [0, 0, 0.3, -30, 0.6, 0, 0.9, -16, 1.2, 0], rotation: [0, -500, 1.3, 0] },
    armL: { rotation: [0, 100, 0.4, 130, 0.8, 100, 1.3, 130, 1.5, -30] },
    armR: { rotation: [0, -100, 0.4, -130, 0.8, -100, 1.3, -130, 1.5, 30] },
  },
  slots: { melon: { alpha: [0, 1], picture: [0, 'main', 1.5, 'cut'] } },
};
const eating: Clip = {
  time: 0.6,
  loop: true,
  bones: {
    whole: { x: [0, 62] },
    head: { y: [0, 0, 0.3, 12, 0.6, 0] },
    orange: { y: [0, 0, 0.3, 12, 0.6, 0] },
    melon: { x: [0, 62], y: [0, -32, 0.3, -40, 0.6, -32] },
    armL: { rotation: [0, -30] },
    armR: { rotation: [0, 30] },
  },
  slots: { melon: { alpha: [0, 1], picture: [0, 'cut'] } },
};

// ------------------------------------------------------------ what becomes of her

type Shape = Partial<Body>;
const PLUMP: Shape = { shoulder: 30, chest: 42, waist: 56, hip: 47, limb: 9, thigh: 14 };
const ROUND: Shape = { shoulder: 34, chest: 62, waist: 86, hip: 62, limb: 9, thigh: 15 };
const THIN: Shape = { shoulder: 20, chest: 13, waist: 9, hip: 17, limb: 5, thigh: 7 };
const paws = (b: Body) =>
  bothSides('paw', 'shin', 'shoes', [
    shape(oval(0, b.leg / 2 - 6, 19, 11), FUR, { depth: 5 }),
    times(3, (i) => line(`M${-8 + i * 8} ${b.leg / 2 - 4}v7`, dark(FUR, 0.4), 2.4)),
  ]);
const sporty = (b: Body) => [
  ...CLOTHES.trousers(b, { color: '#ff9ec0', long: 0.32 }),
  ...CLOTHES.singlet(b, { color: '#ffd9e6' }),
];
const built = (measures: Shape) => (b: Body) => [...skin(measures, SKIN)(b), ...shaped(measures, sporty, paws)(b)];
const HEELS: Look = { color: RED, cut: 'heel' };

/** Shaggy sleeves and leggings of her own. */
const fur = (b: Body): Part[] => {
  const tuft = (w: number, length: number) =>
    times(3, (i) => both(flat(`M${w - 2} ${length * (0.15 + i * 0.28)}l6 8l-8 5Z`, FUR)));
  const shag = (length: number, w: number) => [limb(length, w, w * 0.92, FUR), tuft(w, length)];
  return [
    ...bothSides('arm', 'arm', 'sleeves', shag(b.arm, 12)),
    ...bothSides('fore', 'fore', 'cuffs', shag(b.fore, 11.5)),
    ...bothSides('shin', 'shin', 'legwear', shag(b.leg / 2 - 14, 14)),
  ];
};
const plaster = (i: number) =>
  at(0, 0, [shape(rect(-13, -5, 26, 10, 5), '#f0b070', { depth: 3 }), flat(rect(-4, -4, 8, 8, 2), '#ffe0b8')], {
    rotate: i ? 40 : -35,
  });
const bump = [
  at(30, -114, [shape(oval(0, 0, 22, 20), '#ff8f8a', { depth: 7 }), line('M-9 0H9M0 -9V9', '#ffffff', 6)]),
  both(flat(oval(48, -26, 14, 11), '#ff7f7a', 0.6)),
];
const paint = [
  both(flat(oval(41, -22, 17, 14), '#ff4f7e', 0.75)),
  both(flat(oval(25, -52, 20, 17), '#6fc8ff', 0.55)),
  flat(mirrored('0,-19 9,-25 24,-14 12,4 0,7'), '#e0203f'),
];
const blush = both(flat(oval(38, -23, 11, 7), '#ff7f98', 0.5));
const HAIR = '#5a3428';
const bristles = (neat: boolean): Part[] => [
  part('main', 'head', 'hair', [
    times(11, (i) => at(0, -88, line('M0 0V-62', i % 2 ? '#e8b54a' : '#ffd27a', 13), { rotate: -75 + i * 15 })),
    shape(mirrored('0,-120 40,-112 60,-84 40,-90 0,-96'), neat ? RED : '#a8693a', { depth: 7 }),
  ]),
];
const meadow = (flowers: boolean): Part[] => [
  part('main', 'head', 'hair', [
    times(3, (i) => at(-34 + i * 34, -128 - (i === 1 ? 12 : 0), icon('herb', 62))),
    flowers && times(2, (i) => at(-18 + i * 38, -136, icon('tulip', 50))),
    shape(mirrored('0,-122 40,-114 61,-84 42,-92 0,-98'), '#8a5a3c', { depth: 7 }),
  ]),
];
const seams = (b: Body) =>
  part('seams', 'torso', 'neck', [
    at(-16, -b.torso * 0.3, box(-12, -12, 24, 24, '#ffd23d', { r: 4, depth: 4 }), { rotate: -12 }),
    at(20, -b.torso * 0.55, box(-10, -10, 20, 20, '#7fc8e8', { r: 4, depth: 4 }), { rotate: 16 }),
  ]);
const person: Person = {
  build: 'lady',
  eyes: '#8a4a2f',
  wear: {},
  spare: {
    head1: () => [part('main', 'head', 'head', capybaraFace(-32))],
    face1: face(FUR, 'wide', [smallEars, muzzle(-32), bump]),
    face2: face('#fff0e6', 'soft', paint),
    face3: face(SKIN, 'soft', blush),
    dirt: () => [
      part('main', 'face', 'brows', [
        both(flat(oval(42, -30, 13, 9), '#7a5238', 0.8)),
        flat(oval(-18, -80, 19, 9), '#7a5238', 0.8),
      ]),
    ],
    hair1: { kind: 'hair', style: 'long', color: HAIR },
    hair2: () => bristles(false),
    hair3: () => meadow(false),
    hair4: { kind: 'hair', style: 'wavy', color: HAIR },
    hair5: () => bristles(true),
    hair6: () => meadow(true),
    body1: built(PLUMP),
    body2: (b: Body) => [...skin({}, SKIN)(b), ...sporty(b), ...CLOTHES.shoes({ ...b, skin: SKIN }, HEELS)],
    body3: built(ROUND),
    body4: built(THIN),
    body5: built({}),
    mao1: fur,
    mao2: fur,
    hurt1: dotted({}, plaster),
    hurt2: dotted({}, plaster),
    dress1: { kind: 'dress', color: '#7fc8e8' },
    dress2: { kind: 'dress', color: '#ffd23d' },
    dress3: (b: Body) => CLOTHES.dress(b, { color: RED, trim: GOLD, long: 0.62, flare: 30, sleeve: 'none' }),
    dress4: shaped(
      { chest: 64, waist: 88, hip: 64 },
      (b) => CLOTHES.dress(b, { color: RED, trim: GOLD, long: 0.5, flare: 22, sleeve: 'none' }),
      (b) => [seams(b)],
    ),
    hua: () => [part('main', 'head', 'hat', at(0, -134, icon('tangerine', 46)))],
  },
};
const girl = () => only(person, 'head1', 'mao1', 'body1', 'hua');
const beauty = () => only(person, 'face3', 'hair4', 'body2', 'dress3');

// ------------------------------------------------------------ her ex

const suitor: Person = {
  build: 'man',
  man: true,
  eyes: '#4a3a6a',
  wear: {
    hair: { style: 'slick', color: '#3a2c48' },
    jacket: { color: '#7a6ad8', inner: '#ffffff', trim: '#ffd23d' },
    trousers: { color: '#5a4cae' },
    shoes: { color: '#3a2c48' },
  },
};
const bursting: Clip = {
  time: 1.3,
  bones: {
    whole: {
      y: [0, 0, 0.3, -14, 0.5, 0],
      x: [0, 0, 0.3, -10, 0.5, 16],
      scaleX: [0, 1, 0.5, 1.08],
      scaleY: [0, 1, 0.5, 1.08],
    },
    legR: { rotation: [0, 0, 0.3, -20, 0.48, -82, 0.8, -82, 1, 0] },
    armL: { rotation: [0, 0, 0.5, 70] },
    armR: { rotation: [0, 0, 0.5, -70] },
  },
  slots: feels({ eyes: 'happy', brows: 'up', mouth: 'open' }),
  events: [
    [0.5, 'attack'],
    [0.8, 'fly'],
  ],
};
const slowly: Clip = { ...knocking, time: 3.2, events: [[0.8, 'attack']] };

// ------------------------------------------------------------ places

const room = () => [
  roomWall('wallpaper', '#7fd0bd', { ink: '#a2e2d2', skirting: '#fff4e0' }),
  roomFloor('boards', '#e8b884'),
  roomSides('#63bba8'),
  onTablets([
    at(445, 400, windowFrame(190, 220, { view: [sky('day', { y: 700 }), bushes(700, '#6cc25a')] })),
    at(445, 560, [
      box(-120, -8, 240, 18, '#fff4e0', { r: 6, depth: 6 }),
      times(3, (i) => at(-70 + i * 70, -34, icon('tangerine', 52))),
    ]),
    at(400, 1010, rug(500, 150, { color: '#ff9f8a', border: '#ffe0a8' })),
    [584, 700].map((x) => [
      at(x, 866, floorShadow(70)),
      box(x - 6, 552, 12, 312, '#b8743f', { r: 6, depth: 5 }),
      box(x - 22, 856, 44, 12, '#b8743f', { r: 6, depth: 4 }),
    ]),
    box(570, 546, 144, 12, '#c98b52', { r: 6, depth: 5 }),
  ]),
  vignette('#5a8a8a', { w: ROOM_WIDTH, strength: 0.3 }),
];
const hall = () =>
  clipped(rect(-100, -190, 200, 380), [
    flat(rect(-100, -190, 200, 380), fade('down', '#9fdcff', '#eaf9ff')),
    at(20, -120, cloud(110)),
    flat(rect(-100, 110, 200, 80), '#9ad07a'),
  ]);
/** A hundred, more or less. */
const heap = () => [
  at(0, 10, floorShadow(330)),
  [5, 4, 3, 2, 1].map((count, row) =>
    times(count, (i) => at((i - (count - 1) / 2) * 62, -24 - row * 42, raised(icon('tangerine', 72)))),
  ),
];
const garden = () => [
  sky('dusk', { w: ROOM_WIDTH, y: 660, clouds: 4, sun: [500, 470] }),
  hills(640, '#8a6ac0', { w: ROOM_WIDTH, height: 120, seed: 4 }),
  onTablets([at(70, 690, tree(350, { color: '#e87aa8' })), at(690, 690, tree(330, { color: '#f08fb8' }))]),
  bushes(690, '#7a9a6a', { to: ROOM_WIDTH, size: 90 }),
  roomFloor('grass', '#9ac078', { y: 670 }),
  onTablets([
    at(375, 1010, rug(640, 170, { color: '#e8453c' })),
    at(375, 1130, heap()),
    times(7, (i) => at(60 + i * 105, 850 + (i % 2) * 26, icon(i % 2 ? 'tulip' : 'rose', 60))),
  ]),
  vignette('#a04a7a', { w: ROOM_WIDTH, strength: 0.25 }),
];
const phone = () => {
  const bubble = (y: number, w: number) => [
    at(-215, y, [shape(oval(0, 0, 34), '#a99af0', { depth: 5 }), at(0, 0, icon('smiling-face-with-sunglasses', 54))]),
    box(-168, y - 40, w, 80, '#ffffff', { r: 22, depth: 5 }),
  ];
  return [
    shape(rect(-280, -430, 560, 860, 64), '#4a4068', { depth: 14 }),
    flat(rect(-256, -404, 512, 808, 44), '#dff3ea'),
    flat(rect(-256, -404, 512, 170, 44), '#fff6e3'),
    flat(rect(-60, -392, 120, 18, 9), '#4a4068'),
    bubble(-168, 130),
    bubble(-58, 210),
    bubble(52, 370),
    box(-190, 226, 380, 100, '#3fc07a', { r: 50, depth: 10 }),
  ];
};
const speaker = () => [
  at(0, 78, floorShadow(150)),
  box(-68, -84, 136, 164, '#ff7f6b', { r: 20, depth: 12 }),
  shape(oval(0, 22, 42), '#5a4a78', { depth: 8 }),
  shape(oval(0, 22, 18), '#ffd23d', { depth: 5 }),
  shape(oval(0, -46, 22), '#5a4a78', { depth: 6 }),
  at(62, -96, raised(icon('musical-notes', 56))),
];
const hanging = () => [
  line('M0 -152Q14 -166 0 -174', '#8a94b8', 6),
  line('M-52 -122L0 -150L52 -122', '#b8743f', 10),
  shape(mirrored('0,-118 18,-124! 30,-126! 38,-70 24,-34 44,30 74,122 0,136'), RED, { depth: 12 }),
  line('M-25 -34Q0 -26 25 -34', GOLD, 9),
  times(5, (i) => at(-40 + i * 20, 96 - Math.abs(i - 2) * -4, flat(oval(0, 0, 5), GOLD))),
];
const broken = () => [
  at(0, 20, floorShadow(330)),
  at(-30, 0, leaf(), { rotate: 74, scale: 0.8 }),
  at(60, 30, leaf(), { rotate: 101, scale: 0.8 }),
  [-170, -60, 70, 180].map((x, i) => at(x - 20, 30 - (i % 2) * 40, cloud(130, '#f3e6d8'))),
];

// ------------------------------------------------------------ things to choose from

const can = (): Art => [
  line('M-30 -34Q-78 -40 -66 10Q-60 34 -34 34', '#3f9fd8', 11),
  shape('M34 22L74 -32L84 -24L46 44Z', '#5cc0f0', { depth: 5 }),
  shape(mirrored('0,-42 36,-40! 44,46! 0,50'), '#5cc0f0', { depth: 10 }),
  at(80, -34, shape(oval(0, 0, 17, 9), '#ffd23d', { depth: 4 }), { rotate: 38 }),
  times(3, (i) => flat(oval(80 + i * 10, 2 + i * 13, 5, 8), '#8fdcff')),
];
const pin = (): Art =>
  at(
    0,
    0,
    [box(-78, -8, 156, 16, '#a8693a', { r: 8, depth: 5 }), box(-52, -22, 104, 44, '#e0a868', { r: 14, depth: 9 })],
    {
      rotate: -28,
    },
  );
const bandage = (): Art => [
  shape(oval(0, 0, 52), '#f5d0a0', { depth: 10 }),
  flat(oval(0, 0, 26), '#fff0d4'),
  box(20, 30, 62, 24, '#f8dcb4', { r: 4, depth: 4 }),
];

export default pictures(
  {
    'texture/room': backdrop(room, { w: ROOM_WIDTH }),
    'texture/star': piece(() => [glow(44, { color: '#fff3a0', strength: 1 }), icon('glowing-star', 46)]),
    'texture/hall': piece(hall),
    'texture/jamb': standing(jamb),
    'texture/leaf': standing(leaf),
    'texture/broken': standing(broken),
    'texture/garden': backdrop(garden, { w: ROOM_WIDTH }),
    'texture/shade': backdrop(() => flat(rect(0, -150, 750, 1634), '#3a2f5c', 0.72)),
    'texture/phone': piece(phone),
    'texture/speaker': piece(speaker),
    'texture/dress': piece(hanging),
    'texture/card': piece(card),
    ...tools({
      '1_0': can(),
      '1_1': 'broom',
      '1_2': 'potted-plant',
      '2_0': 'hammer',
      '2_1': 'lipstick',
      '2_2': 'camera-with-flash',
      '3_0': 'balloon',
      '3_1': pin(),
      '3_2': 'hourglass-not-done',
      '4_0': 'bathtub',
      '4_1': bandage(),
      '4_2': 'scissors',
      '5_0': 'mirror',
      '5_1': 'high-heeled-shoe',
      '5_2': 'watermelon',
    }),
  },
  {
    'spine/girl': skeleton(girl, { idle: CLIPS.idle }),
    'spine/beauty': skeleton(beauty, { idle: { ...CLIPS.idle, slots: feels(HAPPY) } }),
    'spine/capybara': skeleton(animal, { idle: calm, change: turning, fly: running, eat: eating }),
    'spine/ex': skeleton(suitor, { wait: CLIPS.idle, idle: slowly, go: bursting }),
    'spine/suitor': skeleton({ ...suitor, holds: 'bouquet' }, { idle: CLIPS.talk }),
    'spine/tangerine': skeleton(() => puppet({ orange: { art: raised(icon('tangerine', 74)), y: -34 } }), {
      idle2: {
        time: 1,
        loop: true,
        bones: { whole: { y: [0, 0, 0.25, -90, 0.5, 0, 0.7, -40, 0.9, 0] }, orange: { rotation: [0, 0, 1, 360] } },
      },
    }),
    'spine/mirror': skeleton(
      () =>
        puppet({
          mirror: { art: raised(icon('mirror', 150)), y: -90 },
          light: { art: [at(-50, -150, glitter(50)), at(46, -50, glitter(40))] },
        }),
      {
        idle2: {
          time: 1,
          loop: true,
          bones: { mirror: { rotation: [0, -4, 0.5, 4, 1, -4] } },
          slots: { light: { alpha: [0, 0.2, 0.5, 1, 1, 0.2] } },
        },
      },
    ),
    'spine/flash': flash,
  },
);
