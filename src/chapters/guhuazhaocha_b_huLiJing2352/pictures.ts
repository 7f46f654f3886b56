import { beastHead } from '#art/figures/beasts';
import { type Body, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { CLOTHES, type Look } from '#art/figures/clothes';
import type { Person } from '#art/figures/figure';
import { HEADWEAR } from '#art/figures/headwear';
import { puppet } from '#art/figures/props';
import { frame as windowFrame } from '#art/furniture';
import { icon } from '#art/icons';
import { at, blurred, both, box, fade, flat, line, oval, raised, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, sky } from '#art/scenery';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { glassDoor, openDoor } from '../kinds/choice/art/doors.ts';
import { clothes, dotted, face, only, shaped, skin, smoke, tools } from '../kinds/choice/art/looks.ts';

const FUR = '#ff9a5c';
const FAIR = '#ffe2cf';
const SOY = '#a8683f';
const WOOD = '#c98ad8';

const home = () =>
  room(
    {
      back: roomWall('wallpaper', '#d8c8f5'),
      ground: roomFloor('boards', '#e8b890'),
      side: '#c4b0ea',
      ceiling: '#f0e8fc',
      skirting: '#fbf6ff',
      shade: ['#8a7ac0', 0.35],
    },
    [
      at(330, 470, windowFrame(150, 180, { view: [sky('dusk', { y: 750 }), bushes(740, '#5a7ac0')] })),
      flat(oval(350, 965, 300, 66), '#b89af0', 0.9),
      flat(oval(350, 965, 262, 54), '#d4c0fa'),
    ],
  );
const wardrobe = (open: boolean) => [
  box(-98, -6, 196, 16, '#8a5a3a', { r: 6 }),
  box(-96, -352, 192, 352, '#e8a86a', { r: 14, depth: 14 }),
  open
    ? [
        flat(rect(-80, -336, 160, 320, 8), '#7a4a3a'),
        line('M-74 -300H74', '#ffd98a', 8),
        shape('M-82 -340L-122 -356V10L-82 -12Z', '#f0bc80', { depth: 7 }),
        shape('M82 -340L122 -356V10L82 -12Z', '#f0bc80', { depth: 7 }),
      ]
    : [
        both(box(4, -338, 80, 324, '#f0bc80', { r: 8, depth: 8 })),
        both(shape(oval(16, -172, 7), '#ffd23d', { depth: 4 })),
        at(-44, -250, icon('paw-prints', 40)),
      ],
];

// ---------------------------------------------------------------- her looks

type Shape = Partial<Body>;
const ROUND: Shape = { chest: 33, waist: 37, hip: 38, limb: 12, thigh: 17 };
const SMALL: Shape = { chest: 28, waist: 27, hip: 31, limb: 10 };
const SLIM: Shape = {};
const fuzz = (color: string) => () => line('M-7 4L-10 -7M0 5V-9M7 4L10 -7', color, 4);
const bump = () => shape(oval(0, 0, 8.5), '#ff7f8a', { depth: 5 });
const home_dress: Look = { color: '#8fd0b8', trim: '#ffffff', sleeve: 'none' };
const PARTY: Look = { color: '#f0466a', trim: '#ffe27a', sleeve: 'puff', long: 0.55 };
const dress = (measures: Shape, look: Look) =>
  shaped(
    measures,
    (b) => CLOTHES.dress(b, look),
    (b) => CLOTHES.shoes(b, { color: look.color }),
  );
const rouge = (color: string, r: number, strength: number) =>
  blurred(both(flat(oval(36, -26, r, r * 0.8), color, strength)), 3);

const girl: Person = {
  build: 'lady',
  eyes: '#b8602a',
  lips: '#e8406a',
  slant: 5,
  wear: {},
  spare: {
    head1: () => [part('main', 'head', 'head', beastHead('fox', FUR))],
    face1: face('#ffd0ac', 'soft'),
    face2: face('#ffd0ac', 'soft', [rouge('#f0304a', 20, 0.9), flat(oval(0, -90, 9), '#f0304a')]),
    face3: face('#9ac0f0', 'soft', rouge('#5a7ae0', 18, 0.7)),
    face4: face(FAIR, 'soft', rouge('#ff7f9a', 13, 0.7)),
    hair1: { kind: 'hair', style: 'tuft', color: '#c8642e' },
    hair2: { kind: 'hair', style: 'puffs', color: '#4a4058' },
    hair3: { kind: 'hair', style: 'sides', color: '#8a8fa8' },
    hair5: { kind: 'hair', style: 'messy', color: '#8a3f26' },
    hair6: { kind: 'hair', style: 'long', color: '#8a3f26' },
    hair7: (b) => HEADWEAR.flower(b, { color: '#ff5f8a' }),
    mao1: dotted(ROUND, fuzz('#c8542a')),
    mao2: dotted(ROUND, fuzz('#4ac05a')),
    mao3: dotted(SMALL, fuzz('#4ac05a')),
    mao4: dotted(SLIM, fuzz('#4ac05a')),
    body1: skin(ROUND, FUR),
    body2: skin(SMALL, FUR),
    body3: skin(SLIM, FUR),
    body4: skin(ROUND, SOY),
    body5: skin(SMALL, SOY),
    body6: skin(SLIM, SOY),
    body7: skin(ROUND, FAIR),
    body8: skin(SMALL, FAIR),
    body9: skin(SLIM, FAIR),
    bao1: dotted(ROUND, bump),
    bao2: dotted(SMALL, bump),
    bao3: dotted(SLIM, bump),
    dress1: dress(ROUND, home_dress),
    dress2: dress(SMALL, home_dress),
    dress3: dress(SLIM, home_dress),
    dress4: dress(ROUND, PARTY),
    dress5: dress(SMALL, PARTY),
    dress6: dress(SLIM, PARTY),
    jiaodai: () => [
      part(
        'main',
        'torso',
        'neck',
        times(4, (i) => line(`M-40 ${-50 + i * 16}Q0 ${-38 + i * 16} 40 ${-54 + i * 16}`, '#f4e6b0', 10)),
      ),
    ],
  },
};

// ---------------------------------------------------------------- the others

const boy: Character = {
  ...CAST.boss10,
  skin: 'light',
  holds: 'popcorn',
  wear: {
    hair: { style: 'short', color: '#3a3048' },
    shirt: { color: '#ffffff', inner: '#5a8fe8', print: 'stripes' },
    trousers: { color: '#4a5a8a' },
    shoes: { cut: 'sneaker', color: '#ff6b5e' },
  },
};
const knock: Clip = {
  time: 0.9,
  bones: {
    // close to the body: further out the hand would come through the wall
    armL: { rotation: [0, 8] },
    foreL: { rotation: [0, 186, 0.2, 168, 0.3, 186, 0.4, 168, 0.5, 186, 0.9, 186] },
  },
  events: [[0.2, 'attack']],
};
const throwing: Clip = {
  ...CLIPS.angry,
  time: 1.4,
  loop: false,
  bones: { whole: { rotation: [0, 0, 0.4, 12, 0.6, -16, 1, 0], x: [0, 0, 0.6, -30, 1, 0] } },
  events: [[0.6, 'attack']],
};
const rattle: Clip = {
  time: 0.5,
  bones: { main: { x: [0, 0, 0.05, 5, 0.1, -4, 0.2, 3, 0.3, 0] } },
  events: [[0.05, 'attack']],
};
const start: Clip = {
  time: 0.6,
  bones: { whole: { y: [0, 0, 0.15, -26, 0.3, 0], scaleY: [0, 1, 0.3, 0.9, 0.45, 1] } },
};
const { idle, win } = CLIPS;

/** A ball of nothing but curls. */
const steelWool = () => [
  shape(oval(0, 0, 50, 46), '#7d879c', { depth: 10 }),
  Array.from({ length: 30 }, (_, i) => {
    const turn = i * 2.4;
    const far = 9.2 * Math.sqrt(i);
    const curl = line('M-13 2C-13 -16 13 -16 13 0C13 14 -8 14 -7 1', i % 3 ? '#c3cbdb' : '#eef2fa', 4);
    return at(Math.cos(turn) * far, Math.sin(turn) * far * 0.92, curl, { rotate: i * 77 });
  }),
];

export default pictures(
  {
    'texture/room': backdrop(home, { w: ROOM_WIDTH }),
    'texture/outside': frame(180, 400, () => [
      flat(rect(-90, -200, 180, 400), fade('down', '#4a4bb0', '#d9689f', '#ffc188')),
      flat(rect(-90, 140, 180, 60), '#8a6a9a'),
    ]),
    'texture/openDoor': standing(() => openDoor(WOOD)),
    'texture/wardrobe': standing(() => wardrobe(false)),
    'texture/openWardrobe': standing(() => wardrobe(true)),
    'texture/book': piece(() => [raised(icon('orange-book', 120)), at(4, -8, icon('paw-prints', 46))]),
    'texture/dot': piece(() => flat(oval(0, 0, 8), '#8a5fb8')),
    'texture/phone': piece(() => raised(icon('mobile-phone', 110))),
    'texture/clothes': piece(() => clothes({ build: 'lady', wear: { dress: PARTY } }, 1.1)),
    'texture/screen': piece(() => [
      box(-230, -360, 460, 720, '#3a3450', { r: 50, depth: 16 }),
      flat(rect(-206, -310, 412, 600, 20), fade('down', '#bfe4ff', '#e8d8ff')),
      flat(rect(-50, -340, 100, 12, 6), '#6a6488'),
    ]),
    'texture/evening': frame(
      1000,
      1634,
      () => [
        flat(rect(-500, -817, 1000, 1634), fade('down', '#5a3fb0', '#f07aa8', '#ffd09a')),
        at(0, 40, rays(1500, 16)),
        times(14, (i) =>
          at(((i * 271) % 900) - 450, ((i * 397) % 1300) - 650, icon(i % 2 ? 'red-heart' : 'popcorn', 60), {
            rotate: i * 31,
          }),
        ),
      ],
      { scale: 1 },
    ),
    ...tools({
      '1a': 'crayon',
      '1b': 'artist-palette',
      '1c': 'lipstick',
      '2a': 'firecracker',
      '2b': 'scissors',
      '2c': 'test-tube',
      '3a': 'paintbrush',
      '3b': 'mirror',
      '3c': steelWool(),
      '4a': 'watermelon',
      '4b': 'running-shoe',
      '4c': [
        shape(oval(0, 0, 60), '#ffd98a', { depth: 12 }),
        shape(oval(0, 0, 38), '#c98b52', { depth: 6 }),
        flat(oval(0, 0, 24), '#fff6e3'),
        box(40, 26, 46, 30, '#ffe6a8', { r: 4 }),
      ],
      '5a': 'glass-of-milk',
      '5b': 'honeybee',
      '5c': 'lemon',
    }),
  },
  {
    'spine/girl': skeleton(() => only(girl), { idle, win }),
    'spine/beauty': skeleton(() => only(girl, 'face4', 'hair6', 'hair7', 'body9', 'dress6'), { win }),
    'spine/boy': skeleton(boy, { idle: knock, win, fail: throwing }),
    'spine/door': skeleton(() => puppet({ main: { art: glassDoor(WOOD) } }), { idle: rattle }),
    'spine/fox': skeleton(
      { build: 'pet', beast: 'fox', wear: { fur: { color: '#ff7f3f', inner: '#fff3e4' } } },
      { idle: start },
    ),
    'spine/smoke': smoke,
  },
);
