import { CAST } from '#art/figures/cast';
import { bust, draw, figure, type Person } from '#art/figures/figure';
import { curtain, lamp, sofa, frame as window } from '#art/furniture';
import { icon, standing } from '#art/icons';
import {
  at,
  beam,
  both,
  box,
  clipped,
  dice,
  flat,
  floorShadow,
  GOLD,
  glow,
  oval,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomWall } from '#art/rooms';
import { CEILING, FLOOR, sky, skyline, TOP, tree, vignette } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';
import { flash, gatePictures, road, roadBackdrop } from '../kinds/runner/art/road.ts';

/** A poster with his smile. */
const poster = () => [
  floorShadow(120, { h: 18 }),
  both(box(34, -34, 10, 34, '#8a6f9a', { r: 3, depth: 4 })),
  box(-62, -190, 124, 160, '#8a5fb8', { r: 8, depth: 9 }),
  clipped(rect(-53, -181, 106, 142, 5), [
    flat(rect(-53, -181, 106, 142), '#ffe27a'),
    at(0, -36, bust(figure({ ...BOY, wear: { ...BOY.wear, glasses: { color: '#2b2240', inner: '#2b2240' } } }), 118)),
  ]),
];
const street = () =>
  road({
    ground: ['#f7ecf6', '#e6d3ea', '#d3badd'],
    land: ['#ffd9c9', '#ffb9b0', '#f59aa0'],
    edge: '#ffffff',
    on: flat('M360 -150H390L430 1484H320Z', '#ffffff', 0.5),
    step: 160,
    beside: [
      () => tree(250, { color: '#ff9ec0' }),
      () => standing('house-with-garden', 150),
      poster,
      () => standing('department-store', 170),
    ],
  });
const home = () => [
  roomWall('wallpaper', '#8fd0e0'),
  roomFloor('boards', '#d8a878'),
  onTablets([
    at(200, 520, window(260, 290, { view: [sky('dusk', { y: 700 }), skyline(740, '#7a68b0', { lit: 0.5 })] })),
    at(375, TOP, lamp(130, CEILING + 50 - TOP)),
    at(540, 800, sofa(330, { color: '#ffb35c' })),
    at(60, 800, standing('potted-plant', 150)),
    at(375, 1010, flat(oval(0, 0, 300, 56), '#fff0d8')),
    at(200, FLOOR, beam(230, 420, { color: '#ffd0a0' })),
  ]),
  vignette('#6a78a8', { w: ROOM_WIDTH }),
];
const gala = () => [
  roomWall('paint', '#8a3fb0', { y: 880 }),
  onTablets([
    at(375, 560, ring(16, flat('M0 0L-50 -900L50 -900Z', '#ffffff', 0.08))),
    [-120, 870, 40, 710].map((x) => at(x, 880, curtain(230, 900, { color: '#e8305a', gap: 0, tied: false }))),
  ]),
  flat(rect(0, 880, ROOM_WIDTH, 620), '#5a2a86'),
  onTablets([
    at(375, 1020, [shape(oval(0, 0, 330, 80), GOLD, { depth: 14 }), flat(oval(0, -8, 292, 60), '#ffeeb0')]),
    times(16, (i) => at(60 + ((i * 197) % 640), 200 + ((i * 131) % 520), icon(i % 2 ? 'sparkles' : 'star', 42))),
    at(375, 900, glow(360, { color: '#ffe0a0', strength: 0.5 })),
  ]),
];

const HAIR = '#5a2f3a';
const GIRL: Person = { build: 'lady', eyes: '#7a3f4a', lips: '#e8566a', slant: 4 };
const office = {
  shirt: { color: '#b8bccb' },
  skirt: { color: '#7a8098', long: 0.5, flare: 4 },
  shoes: { color: '#5a5f78' },
};
const date = {
  shirt: { color: '#ffb3c6', sleeve: 'puff' },
  skirt: { color: '#fff3e0', trim: '#ff8fa8' },
  shoes: { color: '#ff8fa8' },
} as const;
const party = { dress: { color: '#ff5a8a', trim: '#ffffff' }, shoes: { cut: 'heel', color: '#ff5a8a' } } as const;
const STYLES = ['tuft', 'sides', 'short', 'pixie', 'bob', 'ponytail', 'long', 'wavy'] as const;
const CLOTHES: Person['wear'][] = [
  office,
  office,
  office,
  date,
  date,
  party,
  { ...party, earrings: {} },
  { gown: { color: '#e8304f' }, tiara: { color: GOLD }, pearls: {}, earrings: {} },
];
const LOOKS: Person[] = STYLES.map((style, i) => ({ ...GIRL, wear: { hair: { style, color: HAIR }, ...CLOTHES[i] } }));

const BOY: Person = { ...CAST.boss10, holds: undefined, stance: 'stand' };
/** Kicks, one foot first, over to where the woman stands. */
const kick: Clip = {
  time: 0.8,
  bones: {
    whole: {
      x: [0, 0, 0.06, 8, 0.2, -84, 0.45, -84, 0.8, 0],
      y: [0, 0, 0.06, 6, 0.2, -46, 0.45, -40, 0.7, 0],
      rotation: [0, 0, 0.2, 22, 0.45, 22, 0.7, 0],
    },
    legL: { rotation: [0, 0, 0.06, -10, 0.2, 80, 0.45, 80, 0.7, 0] },
    legR: { rotation: [0, 0, 0.2, 18, 0.7, 0] },
    shinR: { rotation: [0, 0, 0.2, -60, 0.7, 0] },
    armL: { rotation: [0, 30, 0.2, 96, 0.8, 30] },
    armR: { rotation: [0, -30, 0.2, -110, 0.8, -30] },
  },
  slots: CLIPS.angry.slots,
};
const hairOf = (who: Person) => () => at(0, 240, draw(figure(who), { only: ({ name }) => name.startsWith('hair') }));

const sesame = () => {
  const random = dice(5);
  return [
    flat(oval(0, -12, 44, 16), '#2f2a3a'),
    times(14, () => flat(oval((random() - 0.5) * 70, -18 - random() * 14, 6, 4), '#4a4258')),
    shape('M-48 -12H48Q44 38 0 40Q-44 38 -48 -12Z', '#ff8f6b', { depth: 8 }),
  ];
};

export default pictures(
  {
    'texture/street': roadBackdrop(street),
    'texture/home': backdrop(home, { w: ROOM_WIDTH }),
    'texture/gala': backdrop(gala, { w: ROOM_WIDTH }),
    'texture/wig': piece(hairOf(BOY)),
    ...Object.fromEntries(LOOKS.map((who, i) => [`texture/hair/${i + 1}`, piece(hairOf(who))])),
    ...gatePictures(
      ['ginger-root', sesame, 'lipstick', 'owl', 'exploding-head', 'briefcase'],
      3,
      {
        1: 'cucumber',
        2: 'french-fries',
        3: 'lotion-bottle',
        4: 'soap',
        5: 'scissors',
        6: 'bed',
        7: 'sunglasses',
        8: 'red-apple',
        9: 'nail-polish',
        10: 'teapot',
        11: 'bomb',
        12: 'doughnut',
        13: 'lipstick',
        14: 'crown',
      },
      92,
    ),
  },
  {
    ...Object.fromEntries(
      LOOKS.map((who, i) => [
        `spine/look${i + 1}`,
        skeleton(who, { walk: 'walk', idle: 'idle', shiver: 'shiver', cry: 'cry', win: 'win' }),
      ]),
    ),
    'spine/boy': skeleton(BOY, { idle: 'idle', kick, laugh: 'win', cry: 'cry' }),
    'spine/flash': flash,
  },
);
