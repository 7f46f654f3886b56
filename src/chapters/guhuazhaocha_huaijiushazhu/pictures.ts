import { attach } from '#art/figures/attach';
import { beastHead } from '#art/figures/beasts';
import { part } from '#art/figures/body';
import { CAST } from '#art/figures/cast';
import { draw, type Figure, figure, type Person } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  flat,
  floorShadow,
  light,
  line,
  mirrored,
  oval,
  raised,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, floor, hills, sky, tree, vignette } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { smoke } from '../kinds/choice/art/looks.ts';

// ---------------------------------------------------------------- the yard

const WOOD = '#b8804f';
const RAINBOW = ['#ff5a6e', '#ffb03d', '#ffe27a', '#5cc38a', '#4a9fe8', '#b678e6'];
const fence = (w: number) => [
  [-96, -54].map((y) => box(-w / 2, y, w, 16, WOOD, { r: 6, depth: 6 })),
  times(Math.floor(w / 50), (i) =>
    shape(`M${i * 50 - w / 2 + 8} 0V-120l15 -16l15 16V0Z`, light(WOOD, 0.15), { depth: 7 }),
  ),
];
const barn = () => [
  box(-140, -190, 280, 190, '#d8604f', { r: 6, depth: 12 }),
  shape('M-168 -184L0 -312L168 -184Z', '#8a4a5a', { depth: 14 }),
  box(-56, -130, 112, 130, '#f4dcc0', { r: 4, depth: 6 }),
  line('M-52 -126L52 -4M52 -126L-52 -4', '#d8604f', 11),
  flat(oval(0, -226, 24), '#5a3040'),
];
const yard = () => [
  sky('day', { y: 640, w: ROOM_WIDTH, clouds: 4, sun: [265, 190] }),
  hills(590, '#f0d890', { w: ROOM_WIDTH, height: 90, seed: 4 }),
  bushes(650, '#7cbc5a', { to: ROOM_WIDTH, size: 70 }),
  onTablets([at(650, 640, tree(280)), at(-70, 640, tree(230)), at(500, 664, at(0, 0, barn(), { scale: 0.9 }))]),
  floor('sand', '#e8c890', { y: 640, w: ROOM_WIDTH }),
  vignette('#b8864a', { w: ROOM_WIDTH, strength: 0.25 }),
];

// ---------------------------------------------------------------- things of the yard

const paint = (colors: string[]): Art => [
  floorShadow(96, { h: 20 }),
  line('M-38 -58Q0 -112 38 -58', '#8f9ab8', 6),
  shape(mirrored('0,-62 40,-62! 33,0 0,3'), '#c3cbe0', { depth: 11 }),
  colors.map((color, i) => flat(oval(((i + 0.5) / colors.length - 0.5) * 60, -60, 38 / colors.length + 6, 11), color)),
  colors.map((color, i) =>
    box(((i + 0.5) / colors.length - 0.5) * 62 - 6, -58, 12, 22 + (i % 3) * 10, color, { r: 6, depth: 3 }),
  ),
];
const broom = (colors: string[]) =>
  at(
    0,
    0,
    [
      box(-6, -76, 12, 96, '#c98b52', { r: 5, depth: 5 }),
      times(7, (i) => line(`M${(i - 3) * 4} 18L${(i - 3) * 11} 72`, colors[i % colors.length], 11)),
      box(-18, 12, 36, 14, '#e8453c', { r: 5, depth: 4 }),
    ],
    { rotate: 28 },
  );
/** The wedding sign 囍. */
const joy = () => both(line('M4 -26H30M17 -33V-19M8 -19H26M9 -13H25V-6H9ZM3 1H31M9 7H25V17H9Z', '#ffc83d', 3.5));
const veil = () => [
  shape('M-48 -42H48Q42 0 52 40H-52Q-42 0 -48 -42Z', '#e8324a', { depth: 9 }),
  line('M-46 32H46', '#ffc83d', 6),
  times(7, (i) => line(`M${i * 15 - 45} 36v14`, '#ffc83d', 5)),
  at(0, -6, joy()),
];
const trough = () => [
  floorShadow(130, { h: 22 }),
  times(6, (i) => at((i - 2.5) * 17, -36 - (i % 2) * 10, icon('leafy-green', 44))),
  shape('M-60 -34H60L48 2H-48Z', WOOD, { depth: 11 }),
];
const gate = () => [
  [-36, 20].map((y) => box(-58, y - 7, 116, 15, WOOD, { r: 5, depth: 5 })),
  [-44, -8, 28].map((x) => box(x, -56, 17, 106, light(WOOD, 0.2), { r: 6, depth: 6 })),
];
const basin = (full: boolean) => [
  floorShadow(112, { h: 22 }),
  shape(mirrored('0,-40 56,-40! 40,2 0,6'), '#ff8f6b', { depth: 11 }),
  flat(oval(0, -40, 54, 14), full ? '#7fd8f5' : '#c8604a'),
  full && flat(oval(-16, -43, 18, 4), '#ffffff', 0.7),
];
const cracked = () => [
  flat(oval(0, 0, 92, 34), '#c89a62'),
  line('M-70 -6L-30 4L-8 -14L22 2L66 -8M-30 4L-42 22M22 2L12 24M-8 -14L-2 -28', '#8a5f3a', 5),
];
const mud = () => [
  shape('M-62 14Q-66 -14 -30 -16Q-14 -42 14 -26Q48 -34 54 -4Q74 20 34 26H-36Q-60 28 -62 14Z', '#8a5f3a', { depth: 12 }),
  flat(oval(-14, -12, 13, 5), '#ffffff', 0.3),
];
const thing =
  (name: IconName, size = 100) =>
  () =>
    raised(icon(name, size));
const tools: Record<string, () => Art> = {
  1: veil,
  2: () => at(0, 20, trough()),
  3: () => at(0, 34, paint(['#3a3450', '#ffffff'])),
  4: () => broom(['#b8843f', '#c9964a']),
  5: () => broom(RAINBOW),
  '5a': () => at(0, 34, paint(RAINBOW)),
  6: thing('sheaf-of-rice'),
  7: gate,
  8: () => at(0, 18, basin(false)),
  '8a': () => at(0, 18, basin(true)),
  9: mud,
  10: thing('eagle', 128),
  11: thing('pot-of-food', 104),
  12: thing('red-apple', 84),
  13: thing('salt', 92),
};

// ---------------------------------------------------------------- the pigs

const PIG: Person = {
  build: 'pet',
  beast: 'pig',
  wear: { fur: { color: '#ff9fb4' } },
  spare: {
    panda: () => [part('main', 'head', 'head', beastHead('panda', '#fbf7ff'))],
    muddy: () => [part('main', 'head', 'head', beastHead('ghost', '#8a5f3a'))],
  },
};
const fan = () =>
  times(9, (i) =>
    at(
      0,
      0,
      [
        shape('M0 0Q-24 -90 0 -128Q24 -90 0 0Z', RAINBOW[i % RAINBOW.length], { depth: 7 }),
        flat(oval(0, -98, 9, 11), '#ffe27a'),
        flat(oval(0, -96, 5), '#3a4a9a'),
      ],
      { rotate: (i - 4) * 21 },
    ),
  );
function pig(): Figure {
  const doll = figure(PIG);
  const onHead = (name: string, art: Art, y = -50, x = 0) => attach(doll, name, art, { on: 'head', x, y });
  attach(doll, 'fan', fan(), { y: -28, behind: true });
  attach(doll, 'gate', at(0, 0, gate(), { scale: 0.9 }), { y: -50, behind: true });
  attach(doll, 'bowl', shape(mirrored('0,-30 52,-30! 44,8 0,14'), '#5a6488', { depth: 10 }), { y: -8 });
  attach(doll, 'patches', both(flat(oval(15, -30, 9, 13), '#3a3450')), { y: 0 });
  onHead('veil', [
    shape(mirrored('0,-76 52,-58 68,-4! 72,54 0,62'), '#e8324a', { depth: 13 }),
    line('M-70 46Q0 66 70 46', '#ffc83d', 8),
    joy(),
  ]);
  onHead(
    'straw',
    [
      times(11, (i) => line(`M0 -58L${(i - 5) * 18} ${-22 + Math.abs(i - 5) * 5}`, i % 2 ? '#f2c766' : '#d8a84a', 13)),
      shape(mirrored('0,-96 24,-60! 0,-56'), '#e8b858', { depth: 6 }),
    ],
    -44,
  );
  onHead('drips', both([flat(oval(40, -40, 12, 20), '#6a4528', 0.7), flat(oval(22, 32, 9, 13), '#6a4528', 0.6)]));
  onHead('eagle', icon('eagle', 190), -190);
  onHead('apple', icon('red-apple', 46), -6);
  onHead('salt', [
    at(44, -84, icon('salt', 70)),
    times(9, (i) => flat(oval((i % 3) * 26 - 30, Math.floor(i / 3) * 18 - 74, 4), '#ffffff')),
  ]);
  return doll;
}
const looks = (eyes: string, mouth: string): NonNullable<Clip['slots']> => ({
  eyes: { picture: [0, eyes] },
  mouth: { picture: [0, mouth] },
});
const shown = (names: string[]): NonNullable<Clip['slots']> =>
  Object.fromEntries(names.map((name) => [name, { alpha: [0, 1] }]));
const dressed = (clip: Clip, names: string[], more: Clip['bones'] = {}, face = looks('happy', 'smile')): Clip => ({
  ...clip,
  bones: { ...clip.bones, ...more },
  slots: { ...clip.slots, ...face, ...shown(names) },
});
const THIN = { whole: { scaleX: [0, 0.5] } };
const SCARECROW = { armL: { rotation: [0, 70] }, armR: { rotation: [0, -70] } };
const LIFTED = { whole: { y: [0, 0, 1, -700], rotation: [0, 0, 1, -8] } };
const { idle, walk, shiver } = CLIPS;

/** Behind the fence, when all have passed. */
const LAUGHING = [['veil'], ['straw'], ['panda', 'patches'], ['fan'], ['muddy', 'drips'], ['eagle'], ['bowl'], []];

// ---------------------------------------------------------------- the butcher

const eyes = (pupil: number, look = 0) =>
  both([flat(oval(24, -46, 14, 16), '#ffffff'), flat(oval(24 + look, -44, pupil), '#3a2430')]);
const FACES: Record<string, Art> = {
  nan_2: [
    both(line('M10 -42Q24 -60 38 -42', '#3a2430', 6)),
    flat(mirrored('0,-16 26,-18 18,6 0,10'), '#8a2a3a'),
    flat(oval(0, 4, 10, 4), '#ff7a8a'),
  ],
  nan_3: [
    both(line('M12 -50L36 -42L12 -36', '#3a2430', 6)),
    line('M-18 4Q0 -12 18 4', '#3a2430', 6),
    both(flat(oval(40, -18, 6, 11), '#7fd0ff')),
  ],
  nan_5: [
    eyes(5),
    both(line('M10 -72L40 -78', '#3a2430', 7)),
    shape(oval(0, -4, 9, 11), '#8a2a3a', { depth: 3 }),
    at(66, -122, icon('red-question-mark', 58)),
  ],
  nan_4: [
    shape(mirrored('0,-140 54,-138! 82,-26 0,-14'), '#ff8f6b', { depth: 14 }),
    line('M-80 -28Q0 -8 80 -28', light('#ff8f6b', 0.4), 9),
    flat(oval(-24, -96, 10, 26), '#ffffff', 0.35),
  ],
};
function butcher(): Figure {
  const doll = figure(CAST.butcher);
  for (const [name, art] of Object.entries(FACES)) attach(doll, name, art, { on: 'head', alpha: 0 });
  return doll;
}
const caught = () => [
  at(0, 110, at(0, 0, draw(pig(), { clip: shiver, t: 0.1 }), { scale: 1.7 })),
  times(7, (i) => line(`M${(i - 3) * 48} -150V130`, '#e8c88a', 9)),
  times(6, (i) => line(`M-150 ${i * 52 - 140}H150`, '#e8c88a', 9)),
  line('M-158 -156H158V136H-158Z', dark('#e8c88a', 0.25), 16),
];

export default pictures(
  {
    'texture/yard': backdrop(yard, { w: ROOM_WIDTH }),
    'texture/fence': standing(() => fence(1150)),
    'texture/cracked': piece(cracked),
    'texture/caught': piece(caught),
    ...Object.fromEntries(Object.entries(tools).map(([name, art]) => [`texture/tool/${name}`, piece(art)])),
  },
  {
    'spine/butcher': skeleton(butcher, { idle: 'idle' }, { slots: { nan_1: ['eyes', 'mouth', 'brows'] } }),
    'spine/smoke': smoke,
    'spine/pig': skeleton(pig, {
      idle: dressed(idle, [], {}, looks('wide', 'wavy')),
      go: dressed(walk, []),
      ...Object.fromEntries(
        LAUGHING.map((worn, i) => [`laugh${i}`, dressed(CLIPS.win, worn, {}, looks('happy', 'open'))]),
      ),
      idle1: dressed(idle, ['veil']),
      go1: dressed(walk, ['veil']),
      change2: dressed({ ...idle, time: 1.2, loop: false }, ['bowl'], {
        whole: { scaleX: [0, 1, 0.3, 1.15, 0.6, 1, 1.2, 0.5] },
      }),
      idle2: dressed(idle, [], THIN, looks('sad', 'wavy')),
      go2: dressed(walk, [], THIN, looks('sad', 'wavy')),
      idle3: dressed(idle, ['panda', 'patches']),
      go3: dressed(walk, ['panda', 'patches']),
      idle4: dressed(idle, ['fan']),
      go4: dressed(walk, ['fan']),
      idle5: dressed(idle, ['muddy', 'drips'], SCARECROW, looks('wide', 'open')),
      go5: dressed(walk, ['muddy', 'drips'], SCARECROW, looks('wide', 'open')),
      idle6: dressed(idle, ['eagle']),
      go6: dressed({ time: 1 }, ['eagle'], LIFTED),
      idle7_1: dressed(idle, ['gate'], SCARECROW, looks('closed', 'small')),
      idle7_2: dressed(idle, ['gate', 'straw'], SCARECROW, looks('closed', 'small')),
      go7_2: dressed(walk, ['gate', 'straw'], SCARECROW),
      fail1: dressed(shiver, ['apple']),
      fail2: dressed(shiver, ['bowl'], {}, looks('wide', 'wavy')),
      fail3: dressed(shiver, ['salt'], {}, looks('wide', 'wavy')),
    }),
  },
);
