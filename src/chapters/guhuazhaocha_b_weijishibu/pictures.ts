import { type Body, type Part, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { CLOTHES } from '#art/figures/clothes';
import type { Person } from '#art/figures/figure';
import type { HairStyle } from '#art/figures/hair';
import { hair } from '#art/figures/hair';
import { skull } from '#art/figures/head';
import { puppet } from '#art/figures/props';
import { shelf, sofa } from '#art/furniture';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  fade,
  flat,
  glow,
  line,
  mirrored,
  outline,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { cloud } from '#art/scenery';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { glassDoor, openDoor } from '../kinds/choice/art/doors.ts';
import { clothes, only, shaped, skin, tools } from '../kinds/choice/art/looks.ts';

const WOOD = '#7fa8e0';
const WIDE = 264;

// ---------------------------------------------------------------- his flat

const home = () =>
  room(
    {
      back: roomWall('wallpaper', '#ffe08a'),
      ground: roomFloor('tiles', '#f5e6d0', { second: '#f0c8a0' }),
      side: '#f2c45f',
      ceiling: '#fff3cc',
      skirting: '#fff8e4',
      shade: ['#c0985a', 0.35],
    },
    [
      at(
        180,
        340,
        shelf(
          190,
          150,
          [
            ['video-game', 'joystick'],
            ['trophy', 'robot'],
          ],
          { shadow: false },
        ),
      ),
      at(165, 800, sofa(290, { color: '#5fb8a8' })),
    ],
  );
const outside = () => [
  flat(rect(-WIDE / 2, -200, WIDE, 400), fade('down', '#8fd0f5', '#e4f7ff')),
  flat(rect(-WIDE / 2, 150, WIDE, 50), '#b8c4d8'),
];

// ---------------------------------------------------------------- what he eats

const grains = (color: string, count: number) =>
  times(count, (i) =>
    at(((i * 37) % 96) - 48, -14 - ((i * 23) % 34), flat(oval(0, 0, 6, 9), color), { rotate: i * 50 }),
  );
const bowl = (inside: Art) => [
  inside,
  shape(outline('-62,-12! 62,-12! 48,36 20,50 -20,50 -48,36'), '#4f8fe0', { depth: 10 }),
  line('M-50 10H50', '#ffffff', 6, 0.8),
];
const cane = () =>
  at(
    0,
    0,
    [
      shape(rect(-15, -72, 30, 144, 10), '#9a5a8a', { depth: 8 }),
      times(4, (i) => line(`M-15 ${-44 + i * 30}h30`, '#e0b0d0', 5)),
    ],
    { rotate: 28 },
  );
const spinach = () => [
  at(-26, -10, raised(icon('leafy-green', 100)), { rotate: -16 }),
  at(26, 14, raised(icon('leafy-green', 96)), { rotate: 14 }),
];
const ginseng = () => [
  shape(outline('-16,-40 16,-40 26,-6 20,16 44,58! 24,40 8,26 10,66! -6,34 -30,62! -18,16 -26,-6'), '#f0c890', {
    depth: 8,
  }),
  at(0, -56, icon('herb', 50)),
  line('M-14 -18h16M-4 -2h18', '#a87a4a', 4, 0.6),
];
const trotter = () => [
  shape(mirrored('0,-64 30,-62 24,-10 32,40! 0,44'), '#ffb89a', { depth: 11 }),
  shape(oval(0, -62, 30, 11), '#ffe4d0', { depth: 4 }),
  both(shape(outline('3,38! 30,38! 34,62 4,66'), '#7a5a5a', { depth: 6 })),
];
const radish = () =>
  at(0, 0, [shape(mirrored('0,-34 32,-26 32,14 14,56 0,78'), '#fbfbf4', { depth: 12 }), at(0, -50, icon('herb', 66))], {
    rotate: 24,
  });
const cauliflower = (size = 1) =>
  at(
    0,
    0,
    [
      both(shape(outline('10,30 54,14 66,-10 44,50 10,58'), '#7fc860', { depth: 7 })),
      [
        [0, -40, 26],
        [-32, -24, 24],
        [32, -24, 24],
        [-16, -2, 26],
        [18, 0, 26],
      ].map(([x, y, r]) => shape(oval(x, y, r), '#fff6dc', { depth: 9 })),
    ],
    { scale: size },
  );

// ---------------------------------------------------------------- his looks

type Shape = Partial<Body>;
const WHEAT = '#dfa26c';
const MILK = '#fff3ee';
const CARROT = '#ff9d4a';
const PALE = '#e8dcc0';
const THIN: Shape = { shoulder: 27, chest: 22, waist: 18, hip: 21, limb: 7.5, thigh: 9.5 };
const STRONG: Shape = { shoulder: 40, chest: 41, waist: 27, hip: 27, limb: 15 };
const ROUND: Shape = { shoulder: 35, chest: 44, waist: 52, hip: 40, limb: 13 };
const ROOT: Shape = { shoulder: 27, chest: 25, waist: 31, hip: 26, limb: 9 };

const isLeg = ({ slot }: Part) => /^(thigh|shin)/.test(slot);
const upper = (measures: Shape, color: string, more?: (b: Body) => Part[]) => (b: Body) => [
  ...skin(measures, color)(b).filter((p) => !isLeg(p)),
  ...CLOTHES.singlet({ ...b, ...measures, skin: color }, { color: '#ffffff' }),
  ...(more?.({ ...b, ...measures }) ?? []),
];
const lower = (measures: Shape, color: string, hoof?: string) => (b: Body) => [
  ...skin(measures, color)(b).filter(isLeg),
  ...CLOTHES.trousers({ ...b, ...measures }, { color: '#5a7fd0', long: 0.3 }),
  ...(hoof ? CLOTHES.shoes({ ...b, ...measures }, { color: hoof }) : []),
];
/** Little roots. */
const roots = (b: Body): Part[] => [
  part(
    'roots',
    'torso',
    'back',
    both(times(4, (i) => line(`M${b.waist - 6} ${-56 + i * 15}q22 2 34 ${14 + i * 3}`, '#e0b070', 5))),
  ),
];
const head =
  (color: string, style: HairStyle, hairColor: string, more: Art = '') =>
  (): Part[] => [
    part('main', 'head', 'head', [skull(color, 'square', false), more]),
    ...hair(style, hairColor).map((p) => ({ ...p, slot: p.slot === 'main' ? 'hair' : p.slot })),
  ];
const onTop =
  (color: string): (() => Part[]) =>
  () => [
    part('main', 'head', 'head', skull(color, 'square', false)),
    part('top', 'head', 'hat', at(0, -152, cauliflower(1.1))),
  ];
const pimples = [
  [-34, -20],
  [30, -74],
  [40, -24],
].map(([x, y]) => flat(oval(x, y, 4), '#f08a7a'));
const SUIT = { color: '#ff8a2f', trim: '#2f5fd0', inner: '#2f5fd0', long: 0.3, flare: 4, sleeve: 'short' } as const;
const suit = (measures: Shape) =>
  shaped(
    measures,
    (b) => CLOTHES.trousers(b, { color: '#ff8a2f' }),
    (b) => CLOTHES.robe(b, SUIT),
    (b) => CLOTHES.shoes(b, { cut: 'boot', color: '#2f5fd0' }),
  );
const fairy = (measures: Shape) =>
  shaped(
    measures,
    (b) => CLOTHES.wings(b, { color: '#ffc8f0' }),
    (b) => CLOTHES.dress(b, { color: '#ff8fd0', trim: '#ffffff', flare: 34, long: 0.34 }),
  );

const boy: Person = {
  build: 'man',
  man: true,
  eyes: '#5a3a2a',
  wear: {},
  spare: {
    face12: head(PALE, 'bowl', '#6a5a4a', pimples),
    body16: upper(THIN, PALE),
    leg20: lower(THIN, PALE),
    face1: head(WHEAT, 'bowl', '#6a4a3a'),
    face2: head(MILK, 'bowl', '#6a4a3a'),
    face3: head(CARROT, 'bowl', '#6a4a3a'),
    face4: onTop(WHEAT),
    face5: onTop(MILK),
    face6: onTop(CARROT),
    face7: head(WHEAT, 'spiky', '#1f1c2c'),
    face8: head(MILK, 'spiky', '#1f1c2c'),
    face9: head(CARROT, 'spiky', '#1f1c2c'),
    body1: upper(THIN, WHEAT),
    body2: upper(THIN, MILK),
    body3: upper(THIN, CARROT),
    body4: upper(ROUND, WHEAT),
    body5: upper(ROUND, MILK),
    body6: upper(ROUND, CARROT),
    body7: upper(STRONG, WHEAT),
    body8: upper(STRONG, MILK),
    body9: upper(STRONG, CARROT),
    body10: upper(ROOT, WHEAT, roots),
    body11: upper(ROOT, MILK, roots),
    body12: upper(ROOT, CARROT, roots),
    leg1: lower(THIN, WHEAT),
    leg2: lower(THIN, MILK),
    leg3: lower(THIN, CARROT),
    leg7: lower({ thigh: 16 }, '#ffb8a8', '#7a5a5a'),
    leg9: lower({ thigh: 16 }, '#ffb8a8', '#7a5a5a'),
    leg10: lower({ thigh: 17 }, WHEAT),
    leg11: lower({ thigh: 17 }, MILK),
    leg12: lower({ thigh: 17 }, CARROT),
    leg13: lower({ thigh: 22 }, '#fbfbf4', '#7fc860'),
    leg14: lower({ thigh: 22 }, '#fbfbf4', '#7fc860'),
    leg15: lower({ thigh: 22 }, '#fbfbf4', '#7fc860'),
    b: { kind: 'goatee', color: '#e0b070' },
    j: () => [part('main', 'head', 'hat', at(0, -134, raised(icon('ginger-root', 100))))],
    o1: suit(ROOT),
    o4: suit(STRONG),
    o7: suit(ROUND),
    p1: fairy(ROOT),
    p4: fairy(ROUND),
    p7: fairy(STRONG),
  },
};

// ---------------------------------------------------------------- motions

const { idle, shiver, angry, win, hit, jump, kissed } = CLIPS;
const kick: Clip = {
  time: 0.8,
  bones: {
    whole: { rotation: [0, 0, 0.08, 6, 0.15, -14, 0.4, -10, 0.8, 0] },
    legR: { rotation: [0, 0, 0.08, 10, 0.15, -96, 0.4, -88, 0.8, 0] },
    armL: { rotation: [0, 20, 0.15, 70, 0.8, 20] },
  },
};
/** He becomes taller or smaller and stays so. */
const grown = (x: number, y: number): Clip => ({
  ...idle,
  bones: { ...idle.bones, whole: { scaleX: [0, x], scaleY: [0, y] }, torso: { scaleY: [0, 1, 1.2, 1.02, 2.4, 1] } },
});
const grow = (x: number, y: number): Clip => ({
  time: 0.8,
  bones: {
    whole: { scaleX: [0, 1, 0.25, 1.15, 0.55, x * 0.94, 0.8, x], scaleY: [0, 1, 0.25, 0.85, 0.55, y * 1.08, 0.8, y] },
  },
  slots: { eyes: { picture: [0, 'wide'] }, mouth: { picture: [0, 'o'] } },
});
const knock: Clip = {
  time: 1.8,
  loop: true,
  bones: {
    armL: { rotation: [0, 100, 1, 100, 1.1, 116, 1.2, 100, 1.3, 116, 1.4, 100, 1.8, 100] },
    foreL: { rotation: [0, 44, 1, 44, 1.1, 20, 1.2, 44, 1.3, 20, 1.4, 44, 1.8, 44] },
  },
  slots: { eyes: { picture: [0, 'wide'] }, brows: { picture: [0, 'sad'] } },
  events: [[1.1, 'attack']],
};
const sweep: Clip = {
  time: 0.7,
  bones: { main: { x: [0, 420, 0.3, 40, 0.7, -480], rotation: [0, 40, 0.3, 0, 0.7, -40] } },
};
const girl: Character = { ...CAST.lady01, stance: 'stand' };

export default pictures(
  {
    'texture/flat': backdrop(home, { w: ROOM_WIDTH }),
    'texture/outside': frame(WIDE, 400, outside),
    'texture/door': standing(() => glassDoor(WOOD, WIDE)),
    'texture/openDoor': standing(() => openDoor(WOOD, WIDE)),
    'texture/aura': piece(() => [
      glow(190, { color: '#ffe27a', strength: 0.9, ry: 260 }),
      both(
        flat(outline('30,170 120,120 150,20 120,-60 140,-150! 80,-90 60,-190! 20,-110 0,-210! 0,170'), '#ffd23d', 0.5),
      ),
    ]),
    'texture/burp': piece(() => [
      at(0, 0, cloud(260, '#c8e88a')),
      at(90, -60, cloud(170, '#dff2a8')),
      at(130, 40, cloud(150, '#b8dc78')),
    ]),
    'texture/burst': frame(
      1000,
      1634,
      () => [flat(rect(-500, -817, 1000, 1634), fade('down', '#ff8a3c', '#ffd23d'), 0.96), at(0, 40, rays(1700, 18))],
      { scale: 1 },
    ),
    ...tools({
      '1a': 'carrot',
      '1b': 'glass-of-milk',
      '1c': 'sheaf-of-rice',
      '2a': 'bone',
      '2b': cane(),
      '2c': 'pill',
      '3a': spinach(),
      '3b': bowl([-34, 0, 34].map((x, i) => shape(oval(x, i === 1 ? -24 : -12, 21), '#ffffff', { depth: 8 }))),
      '3c': ginseng(),
      '4a': 'frog',
      '4b': trotter(),
      '4c': radish(),
      '5a': bowl(grains('#2f2a3c', 34)),
      '5b': cauliflower(),
      '5c': 'ginger-root',
      '6a': clothes({ build: 'man', wear: { robe: SUIT } }, 1.1),
      '6b': 'hamburger',
      '6c': 'sparkler',
    }),
  },
  {
    'spine/boy': skeleton(() => only(boy, 'face12', 'body16', 'leg20'), {
      start: shiver,
      idle,
      go1: grow(1.12, 1.26),
      idle1: grown(1.12, 1.26),
      go2: grow(0.92, 1.42),
      idle2: grown(0.92, 1.42),
      go3: grow(0.78, 0.62),
      idle3: grown(0.78, 0.62),
    }),
    'spine/champion': skeleton(() => only(boy, 'face7', 'body7', 'leg10', 'o4'), { win: jump, kick }),
    'spine/girl': skeleton(girl, { idle1: knock, idle2: angry, cheer: kissed, win }),
    'spine/pest': skeleton({ ...CAST.wfg, holds: undefined }, { idle: 'talk', beaten: { ...hit, loop: true } }),
    'spine/hand': skeleton(() => puppet({ main: { art: raised(icon('raised-hand', 260)) } }), { attack: sweep }),
  },
);
