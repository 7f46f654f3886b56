import { attach } from '#art/figures/attach';
import { type Body, type Part, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { CLOTHES } from '#art/figures/clothes';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  fade,
  flat,
  glow,
  line,
  outline,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, canopy, floor, hills, sky, vignette } from '#art/scenery';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { glassDoor, openDoor } from '../kinds/choice/art/doors.ts';
import { clothes, dotted, face, flash, only, shaped, skin, smoke, tools } from '../kinds/choice/art/looks.ts';
import * as art from './art/tools.ts';

const GREEN = '#a9dc72';
const FAIR = '#ffd6bc';
const BARK = '#b8794a';
const DOOR = '#e8a04f';

// ---------------------------------------------------------------- the meadow

const meadow = () => [
  sky('day', { y: 700, w: ROOM_WIDTH, clouds: 4, sun: [2000, 0] }),
  hills(640, '#b4e6b0', { w: ROOM_WIDTH, height: 110, seed: 7 }),
  hills(664, '#8fd884', { w: ROOM_WIDTH, height: 60, seed: 9 }),
  bushes(704, '#66c05c', { to: 585, size: 64 }),
  floor('grass', '#93d86e', { y: 690, w: ROOM_WIDTH }),
  onTablets([
    shape('M430 720Q466 640 452 480Q440 320 420 210H960V740Q760 700 700 724Q560 700 430 720Z', BARK, { depth: 18 }),
    [
      [452, 300, 60],
      [706, 420, 90],
      [716, 250, 70],
    ].map(([x, y, h]) => line(`M${x} ${y}q10 ${h / 2} 0 ${h}`, '#7a4a2e', 6, 0.4)),
    at(640, 218, canopy(560, '#5cb84f')),
    at(470, 170, canopy(300, '#70c85e')),
    times(18, (i) => at(((i * 377) % 960) - 100, 900 + ((i * 97) % 420), icon(i % 2 ? 'blossom' : 'white-flower', 34))),
  ]),
  vignette('#7ab8a8', { w: ROOM_WIDTH, strength: 0.3 }),
];
const outside = () => [
  flat(rect(-90, -200, 180, 400), fade('down', '#5a4a8a', '#a87ac0')),
  at(-20, -110, icon('spider-web', 150)),
  flat(rect(-90, 130, 180, 70), '#6a4a6a'),
];

// ---------------------------------------------------------------- her looks

type Shape = Partial<Body>;
const SLIM: Shape = {};
const THICK: Shape = { chest: 33, waist: 36, hip: 36, limb: 12, thigh: 17 };
const FAT: Shape = { shoulder: 29, chest: 39, waist: 47, hip: 45, limb: 14, thigh: 20 };
const STRONG: Shape = { shoulder: 35, chest: 37, waist: 29, hip: 31, limb: 15, thigh: 18 };

/** Three things on each side of the waist. */
const sideways =
  (from: number, thing: (i: number) => Art) =>
  (b: Body): Part[] => [
    part(
      'main',
      'torso',
      'back',
      both(times(3, (i) => at(from, 8 - b.torso * 0.24 * (i + 0.2), thing(i), { rotate: 14 - i * 14 }))),
    ),
  ];
const leg = () => [line('M-20 0H26', GREEN, 15), shape(oval(30, 3, 10, 8), '#ff9a5c', { depth: 4 })];
const stump = () => [line('M-20 0H16', GREEN, 15), shape(oval(18, 0, 6, 9), '#f0d29a', { depth: 3 })];
const noodle = () => shape(outline('-20,-12 20,-15 54,-12 58,0 54,12 20,15 -20,12'), '#c4ec94', { depth: 5 });
const fuzz = () => line('M-7 4L-10 -7M0 5V-9M7 4L10 -7', '#5a9a3a', 4);
const bump = () => shape(oval(0, 0, 8.5), '#ff8f8a', { depth: 5 });
const paw = () => [at(0, 0, flat(rect(-11, -11, 22, 22, 5), '#f4dcb4'), { rotate: 12 }), icon('paw-prints', 15)];

/** Fits every figure. */
const leaves = (b: Body) =>
  CLOTHES.dress({ ...b, ...THICK }, { color: '#ffd257', trim: '#fff6d8', sleeve: 'none', long: 0.42, flare: 16 });
const gown = (measures: Shape) =>
  shaped({ ...measures, waist: Math.max(30, measures.waist ?? 0) }, (b) =>
    CLOTHES.robe(b, { color: '#ff9ec4', trim: '#ffffff', inner: '#8f6fd0', flare: 26 }),
  );
const antennae = both([
  line('M12 -112Q20 -150 44 -158', '#6a8a3a', 6),
  shape(oval(46, -160, 9), '#ffb03d', { depth: 4 }),
]);
const dirt = both([flat(oval(38, -70, 8, 6), '#6a9a3c', 0.7), flat(oval(44, -18, 7, 5), '#6a9a3c', 0.7)]);
const slices = [
  [-34, -74],
  [0, -86],
  [34, -74],
  [-42, -20],
  [42, -20],
].map(([x, y]) => [shape(oval(x, y, 13), '#8fd05a', { depth: 4 }), flat(oval(x, y, 9.5), '#e4f7b8')]);
const balloon = (): Part[] => [
  part('main', 'head', 'head', [
    shape(oval(0, -50, 76, 64), '#b9e884', { depth: 16 }),
    both(flat(oval(46, -24, 16, 11), '#ff6f7c', 0.5)),
  ]),
];
const wing =
  (drawn: Art) =>
  (b: Body): Part[] => [part('main', 'torso', 'back', at(0, -b.torso * 0.3, drawn))];
const hair = (style: 'curls' | 'bob' | 'messy' | 'puffs' | 'wavy' | 'long' | 'buns', color: string) =>
  ({ kind: 'hair', style, color }) as const;

const girl: Person = {
  build: 'lady',
  eyes: '#4a8a3a',
  lips: '#e8608a',
  wear: {},
  spare: {
    head1: face(GREEN, 'soft', [antennae, dirt]),
    head2: () => [...balloon(), part('antennae', 'head', 'hat', antennae)],
    head3: face('#d8f0b0', 'soft', [antennae, slices]),
    head4: face(FAIR, 'soft'),
    hair1: hair('bob', '#7ab04a'),
    hair2: hair('bob', '#7ab04a'),
    hair3: hair('bob', '#8fc05a'),
    hair5: hair('messy', '#5a8a3a'),
    hair6: hair('messy', '#5a8a3a'),
    hair7: hair('messy', '#7a4a2e'),
    hair8: hair('puffs', '#4a4058'),
    hair9: hair('puffs', '#4a4058'),
    hair10: hair('puffs', '#4a4058'),
    hair11: hair('buns', '#c86a3a'),
    hair12: hair('buns', '#c86a3a'),
    hair13: hair('wavy', '#c86a3a'),
    body2: skin(THICK, GREEN),
    body3: skin(FAT, GREEN),
    body4: skin(STRONG, GREEN),
    body5: skin(SLIM, GREEN),
    body6: skin(FAT, FAIR),
    body7: skin(STRONG, FAIR),
    body8: skin(SLIM, FAIR),
    leg1: sideways(38, leg),
    leg2: sideways(26, leg),
    zhi1: sideways(38, stump),
    zhi2: sideways(26, stump),
    tui1: sideways(38, noodle),
    tui2: sideways(26, noodle),
    mao: dotted(THICK, fuzz),
    mao1: dotted(SLIM, fuzz),
    mao2: dotted(FAT, fuzz),
    bao: dotted(THICK, bump),
    bao1: dotted(SLIM, bump),
    bao2: dotted(FAT, bump),
    dog: dotted(THICK, paw),
    dog1: dotted(SLIM, paw),
    dog2: dotted(FAT, paw),
    dress1: leaves,
    dress4: gown(STRONG),
    dress5: gown(SLIM),
    dress6: gown(FAT),
    chi: wing(at(0, 0, art.wings('#b8a878', '#8a7a5a'), { scale: 0.62 })),
    chi1: wing(art.chickenWings()),
    chi2: wing(art.wings('#b8a878', '#8a7a5a', true)),
    chi3: wing(art.wings('#6fb4ff', '#fff0a0')),
  },
};

// ---------------------------------------------------------------- the others

const { helmet: _, ...uniform } = CAST.courier.wear!;
const brother: Character = { ...CAST.courier, holds: undefined, wear: { ...uniform, wings: { color: '#ffb85c' } } };
const caught = (): Figure => attach(figure(brother), 'web', icon('spider-web', 150), { on: 'torso', y: -30 });
const web = { web: { alpha: [0, 0.9] } };
const knock: Clip = {
  time: 1.8,
  loop: true,
  bones: {
    face: { x: [0, -6] },
    armL: { rotation: [0, 100, 1, 100, 1.1, 116, 1.2, 100, 1.3, 116, 1.4, 100, 1.8, 100] },
    foreL: { rotation: [0, 44, 1, 44, 1.1, 20, 1.2, 44, 1.3, 20, 1.4, 44, 1.8, 44] },
  },
  slots: { eyes: { picture: [0, 'wide'] }, brows: { picture: [0, 'sad'] } },
  events: [[1.1, 'attack']],
};
const { idle, fail, win, shiver, hop } = CLIPS;
const seen = (part: string, time: number): Clip => ({
  time,
  slots: Object.fromEntries(
    Object.keys(art.beams).map((name) => [
      name,
      { alpha: name === part ? [0, 0, 0.3, 1, time - 0.3, 1, time, 0] : [0, 0] },
    ]),
  ),
});
const spinning = (time: number): Clip => ({
  time,
  bones: {
    main: {
      scaleX: [0, 0.2, time * 0.5, 1.2, time, 1.5],
      scaleY: [0, 0.2, time * 0.5, 1.2, time, 1.5],
      rotation: [0, 0, time, 260],
    },
  },
  slots: { main: { alpha: [0, 1, time * 0.6, 1, time, 0] } },
});

export default pictures(
  {
    'texture/meadow': backdrop(meadow, { w: ROOM_WIDTH }),
    'texture/outside': frame(180, 400, outside),
    'texture/door': standing(() => glassDoor(DOOR)),
    'texture/openDoor': standing(() => openDoor(DOOR)),
    'texture/sun': piece(() => [glow(110, { color: '#ffe27a' }), raised(icon('sun-with-face', 140))]),
    'texture/book': piece(() => raised(icon('green-book', 120))),
    'texture/glow': piece(() => [rays(300, 12), glow(130, { color: '#ffe9a0' })]),
    'texture/gown': piece(() =>
      clothes({ build: 'lady', wear: { robe: { color: '#ff9ec4', trim: '#ffffff', inner: '#8f6fd0', flare: 26 } } }, 1),
    ),
    'texture/flowers': piece(() =>
      ['hibiscus', 'blossom', 'hibiscus'].map((name, i) =>
        at((i - 1) * 76, i === 1 ? -14 : 0, raised(icon(name as 'blossom', 84))),
      ),
    ),
    'texture/petals': frame(
      1000,
      1634,
      () => [
        flat(rect(-500, -817, 1000, 1634), fade('down', '#8f7ae0', '#f59ac8', '#ffd9a0'), 0.94),
        at(0, 40, rays(1300, 16)),
        times(26, (i) =>
          at(
            ((i * 271) % 900) - 450,
            ((i * 397) % 1500) - 750,
            icon(i % 3 ? 'cherry-blossom' : 'butterfly', 50 + (i % 4) * 10),
            { rotate: i * 37 },
          ),
        ),
      ],
      { scale: 1 },
    ),
    ...tools({
      '1a': 'water-pistol',
      '1b': 'cucumber',
      '1c': art.pump(),
      '2a': art.barber(),
      '2b': 'test-tube',
      '2c': art.matches(),
      '3a': art.hood(),
      '3b': 'hamburger',
      '3c': 'pill',
      '4a': 'razor',
      '4b': 'carpentry-saw',
      '4c': art.rollingPin(),
      '5a': 'flashlight',
      '5b': 'lotion-bottle',
      '5c': art.dogPlaster(),
      '6a': art.washer(),
      '6b': art.fan(),
      '6c': 'poultry-leg',
    }),
  },
  {
    'spine/girl': skeleton(() => only(girl), { idle }),
    'spine/beauty': skeleton(() => only(girl, 'head4', 'hair13', 'body8', 'dress5', 'chi3'), { win }),
    'spine/caterpillar': skeleton(() => puppet({ main: { art: at(0, -80, raised(icon('bug', 200))) } }), {
      idle: {
        time: 1.6,
        loop: true,
        bones: { main: { scaleX: [0, 1, 0.8, 1.05, 1.6, 1], scaleY: [0, 1, 0.8, 0.95, 1.6, 1] } },
      },
      idle2: hop,
    }),
    'spine/brother': skeleton(caught, {
      idle1: knock,
      idle1_2: 'angry',
      idle2: fail,
      idle3: win,
      stop: { ...shiver, slots: { ...shiver.slots, ...web } },
    }),
    'spine/sunlight': skeleton(
      () =>
        puppet(Object.fromEntries(Object.entries(art.beams).map(([name, drawn]) => [name, { art: drawn, alpha: 0 }]))),
      {
        left: seen('left', 1.2),
        right: seen('right', 1.2),
        go: { ...seen('middle', 9), events: [[0.8, 'attack']] },
      },
    ),
    'spine/box': skeleton(() => puppet({ main: { art: art.parachute() } }), {
      go: {
        time: 1.6,
        bones: {
          main: {
            y: [0, -900, 1.3, 0, 1.4, -14, 1.5, 0],
            x: [0, 60, 0.5, -30, 1, 24, 1.4, 0],
            rotation: [0, 8, 0.5, -8, 1, 5, 1.4, 0],
          },
        },
      },
    }),
    'spine/swirl': skeleton(
      () =>
        puppet({ main: { y: -200, art: ring(6, shape(outline('0,-150 26,-130 30,-90 6,-70 10,-110'), '#7fe08a')) } }),
      { go: spinning(1) },
    ),
    'spine/strike': skeleton(() => puppet({ main: { art: ring(8, at(0, -74, icon('sparkles', 60))) } }), {
      go: {
        ...spinning(0.8),
        bones: { main: { ...spinning(0.8).bones!.main, x: [0, 0, 0.5, 260] } },
        events: [[0.5, 'attack']],
      },
    }),
    'spine/spider': skeleton(
      () =>
        puppet({
          thread: { art: line('M0 -130V-1100', '#ffffff', 4, 0.8) },
          main: { art: at(0, -90, [raised(icon('spider', 210)), at(0, -96, icon('crown', 74))]) },
        }),
      { go: hop },
    ),
    'spine/flash': flash,
    'spine/smoke': smoke,
  },
);
