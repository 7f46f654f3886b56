import { CAST } from '#art/figures/cast';
import type { Person } from '#art/figures/figure';
import { stall } from '#art/furniture';
import { standing } from '#art/icons';
import { at, flat, GOLD, line, oval, shape } from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor } from '#art/rooms';
import { bushes, sky, skyline, tree, vignette } from '#art/scenery';
import { backdrop, pictures, piece, skeleton } from '#pictures/list';
import { flash, gatePictures, pointsLeft, road, roadBackdrop, smoke } from '../kinds/runner/art/road.ts';

const lane = () =>
  road({
    ground: ['#fff3d0', '#f7dfa6', '#ecc981'],
    land: ['#c8ecb0', '#8fd07c', '#66b45e'],
    edge: '#ff9f6b',
    step: 150,
    beside: [
      () => tree(240),
      () => at(0, 0, stall(150, ['tangerine', 'leafy-green', 'tomato'])),
      () => standing('bicycle', 120),
      () => standing('sunflower', 90),
    ],
  });
const market = () => [
  sky('day', { w: ROOM_WIDTH, y: 640 }),
  skyline(630, '#a9d4ee', { w: ROOM_WIDTH, height: 240 }),
  bushes(660, '#6cc25a', { to: ROOM_WIDTH }),
  roomFloor('tiles', '#f3dcae', { y: 640, second: '#eccb93' }),
  onTablets([
    at(180, 800, stall(300, ['tangerine', 'tomato', 'leafy-green', 'eggplant'])),
    at(570, 800, stall(300, ['fish', 'shrimp', 'crab', 'egg'], { colors: ['#4cc3e8', '#ffffff'] })),
    at(375, 1010, flat(oval(0, 0, 300, 52), '#fff6da', 0.8)),
  ]),
  vignette('#7ab8c8', { w: ROOM_WIDTH, strength: 0.3 }),
];

/** Small, long and orange-red, on a twig. */
const goji = () => [
  line('M-40 -34Q-4 -50 42 -30', '#8a6a3a', 5),
  [-22, 24].map((x) => at(x, -44, shape('M0 0Q16 -16 34 -8Q20 8 0 0Z', '#6fbf4a', { depth: 4 }), { rotate: x })),
  [
    [-28, -36, 14],
    [2, -42, -4],
    [30, -32, -16],
    [-12, -12, 6],
    [18, -6, -8],
  ].map(([x, y, rotate]) =>
    at(
      x,
      y,
      [
        line('M0 0V10', '#8a6a3a', 3),
        shape('M0 8C12 10 13 30 0 46C-13 30 -12 10 0 8Z', '#ff5a2e', { depth: 5, shine: 0.9 }),
      ],
      { rotate },
    ),
  ),
];

const { scarf, glasses, shoes } = CAST.grandma.wear!;
const elder = (hair: string, more: Person['wear'] = {}): Person => ({
  ...CAST.grandma,
  stance: 'stand',
  wear: { ...CAST.grandma.wear, hair: { style: 'granny', color: hair }, ...more },
});
const adult = (
  build: Person['build'],
  style: 'bun' | 'bob' | 'long' | 'wavy' | 'ponytail' | 'curly',
  color: string,
  dress: string,
  old = false,
): Person => ({
  build,
  old,
  eyes: '#8a5a3a',
  lips: '#e0566a',
  wear: { hair: { style, color }, dress: { color: dress, trim: '#ffffff', print: 'dots' }, scarf, shoes },
});
/** The same lady with her orange scarf, from a hundred and twenty years down to none. */
const AGES: Person[] = [
  { ...elder('#ffffff', { crown: { color: GOLD } }), holds: 'magic-wand' },
  { ...elder('#ffffff'), holds: 'turtle' },
  { ...elder('#f4f0fa'), holds: 'white-cane' },
  elder('#c9c4d8'),
  {
    ...adult('woman', 'bun', '#a8a0b4', '#b98be8', true),
    wear: { ...adult('woman', 'bun', '#a8a0b4', '#b98be8').wear, glasses },
  },
  adult('woman', 'curly', '#8a6a6a', '#a878e0', true),
  adult('woman', 'bob', '#6a4038', '#b678e6'),
  adult('lady', 'bun', '#6a3a32', '#c96ae0'),
  adult('lady', 'long', '#6a3a32', '#e060c0'),
  adult('lady', 'wavy', '#7a4034', '#ff6fb0'),
  { ...adult('lady', 'ponytail', '#8a4a3a', '#ff7fb5'), eyeSize: 1.05 },
  { ...CAST.girl, stance: 'stand', wear: { ...CAST.girl.wear, scarf } },
  {
    build: 'child',
    measures: { leg: 34, torso: 40 },
    eyeSize: 1.15,
    wear: { hair: { style: 'tuft', color: '#8a4a3a' }, overalls: { color: '#ffd23d', inner: '#ffffff' }, scarf },
  },
];

export default pictures(
  {
    'texture/lane': roadBackdrop(lane),
    'texture/market': backdrop(market, { w: ROOM_WIDTH }),
    'texture/smoke': piece(smoke),
    ...gatePictures(
      ['alarm-clock', () => at(-2, 5, goji(), { scale: 0.88 }), 'poultry-leg', 'mushroom'],
      2,
      {
        1: 'lotion-bottle',
        2: 'french-fries',
        3: 'running-shoe',
        4: 'television',
        5: 'teacup-without-handle',
        6: 'tired-face',
        7: 'glowing-star',
        8: 'snail',
        9: 'birthday-cake',
        10: 'hourglass-done',
        11: 'lipstick',
        12: 'doughnut',
        13: 'mirror',
        14: 'baby-bottle',
      },
      92,
    ),
  },
  {
    ...Object.fromEntries(
      AGES.map((who, i) => [
        `spine/look${i + 1}`,
        skeleton(who, { walk: 'walk', idle: 'idle', angry: 'angry', cry: 'cry', win: 'win' }),
      ]),
    ),
    'spine/man': skeleton(CAST.grandpa, { idle: 'wave', gasp: 'gasp', point: pointsLeft }),
    'spine/lad': skeleton({ ...CAST.heroRich, stance: 'stand' }, { idle: 'win' }),
    'spine/flash': flash,
  },
);
