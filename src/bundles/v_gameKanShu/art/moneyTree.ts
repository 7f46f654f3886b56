import { type PuppetPart, puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { type Art, at, both, dark, flat, floorShadow, line, outline, oval, shape } from '#art/paint';
import { canopy } from '#art/scenery';
import { coin } from '#art/signs';
import type { Clip } from '#pictures/list';

const BARK = '#b9773f';

const trunk = (): Art => [
  at(10, 6, floorShadow(560, { h: 130 })),
  shape(
    outline(
      `-262,26! -196,-8 -142,-70 -104,-131 -62,-230 -18,-330 34,-426 88,-520 104,-640! 372,-640!
       330,-530 274,-440 224,-346 188,-250 166,-150 172,-84 206,-22 268,28! 196,16 138,34 92,10 30,36 -30,12 -92,34 -150,10 -206,30`,
    ),
    BARK,
    {
      depth: 22,
      over: [
        line('M-60 -60Q-20 -220 60 -380T190 -640', dark(BARK, 0.2), 9, 0.55),
        line('M40 -30Q50 -110 74 -170', dark(BARK, 0.2), 9, 0.55),
        line('M128 -60Q112 -160 146 -270', dark(BARK, 0.2), 9, 0.5),
        line('M-130 0Q-90 -50 -74 -110', dark(BARK, 0.2), 8, 0.5),
        line('M190 -380Q232 -470 286 -540', dark(BARK, 0.2), 8, 0.5),
        line('M-30 -150Q14 -270 84 -372', '#ffe0a8', 10, 0.35),
        flat(oval(112, -96, 20, 27), dark(BARK, 0.35), 0.7),
        flat(oval(112, -92, 12, 18), dark(BARK, 0.55), 0.7),
        flat(outline('-270,40! -240,0 -190,8 -150,-14 -110,12 -60,0 -30,40!'), '#7ccf5c', 0.9),
        flat(outline('120,44! 150,6 200,10 240,-4 280,40!'), '#7ccf5c', 0.9),
      ],
    },
  ),
];

const INK = '#4a2a1c';
const look = {
  open: both([flat(oval(46, 0, 17, 21), INK), flat(oval(40, -8, 6), '#ffffff'), flat(oval(51, 8, 3), '#ffffff', 0.8)]),
  closed: both(line('M30 2Q46 14 62 2', INK, 8)),
  /** Laughs. */
  happy: both(line('M28 8Q46 -20 64 8', INK, 9)),
};
const mouth = {
  smile: line('M-24 0Q0 24 24 0', INK, 8),
  laugh: [
    shape(outline('-34,-8! 0,-3 34,-8! 26,28 0,40 -26,28'), '#8e2f2f', { depth: 4 }),
    flat(outline('-17,26 0,18 17,26 0,36'), '#ff8a8a'),
    flat(outline('-26,-5! 0,-1 26,-5! 20,5 0,8 -20,5'), '#ffffff'),
  ],
};

const string = line('M0 0V22', '#e8453c', 4);
const fruit: Record<string, () => Art> = {
  coin: () => [string, at(0, 52, coin(66))],
  packet: () => [string, at(0, 62, icon('red-envelope', 84))],
  bag: () => [string, at(0, 58, icon('money-bag', 82))],
};
/** Fruit on the tree: kind, clump of leaves, place in it. */
const HARVEST: [kind: string, on: string, x: number, y: number][] = [
  ['coin', 'left', -118, 10],
  ['packet', 'left', -26, 44],
  ['coin', 'left', 62, -8],
  ['bag', 'middle', -118, 52],
  ['coin', 'middle', -56, -14],
  ['packet', 'middle', 26, 84],
  ['coin', 'middle', 124, 14],
  ['coin', 'middle', -50, 112],
  ['packet', 'right', -52, 36],
  ['coin', 'right', 36, 62],
  ['bag', 'right', 96, -26],
];
const clump = (w: number, color: string, x: number, y: number): PuppetPart => ({ art: canopy(w, color), x, y });

/** (0, 0) is its foot. It leans to the right and laughs at each hit. */
export const moneyTree = () =>
  puppet({
    behind: clump(560, '#3f9f56', 250, -800),
    trunk: { art: trunk() },
    cheeks: { art: both(flat(oval(86, 0, 20, 13), '#ff8a6b', 0.55)), x: 80, y: -262, on: 'trunk' },
    eyes: { art: look.open, pictures: look, x: 84, y: -300, on: 'trunk' },
    mouth: { art: mouth.smile, pictures: mouth, x: 74, y: -250, on: 'trunk' },
    left: clump(440, '#4fb25a', -30, -738),
    right: clump(460, '#55b850', 500, -752),
    middle: clump(590, '#66c64c', 232, -782),
    ...Object.fromEntries(HARVEST.map(([kind, on, x, y], i) => [`fruit${i}`, { art: fruit[kind](), on, x, y }])),
  });

const swing = (degrees: number, time: number): Clip['bones'] =>
  Object.fromEntries(
    HARVEST.map((_, i) => {
      const size = degrees * (i % 2 ? 1 : -1) * (1 + (i % 3) * 0.2);
      return [`fruit${i}`, { rotation: [0, 0, time * 0.25, size, time * 0.75, -size, time, 0] }];
    }),
  );
const face = (eyes: (string | number)[], smile: string): Clip['slots'] => ({
  eyes: { picture: eyes },
  mouth: { picture: [0, smile] },
});
const breathe = (time: number, size: number) => ({
  scaleX: [0, 1, time / 2, 1 + size, time, 1],
  scaleY: [0, 1, time / 2, 1 - size, time, 1],
});

export const TREE: Record<string, Clip> = {
  idle: {
    time: 3.2,
    loop: true,
    bones: {
      ...swing(7, 3.2),
      left: { y: [0, 0, 1.6, 6, 3.2, 0], ...breathe(3.2, 0.012) },
      middle: { y: [0, 0, 1.6, -6, 3.2, 0], ...breathe(3.2, 0.01) },
      right: { y: [0, 0, 1.4, 7, 3.2, 0], ...breathe(3.2, 0.012) },
      behind: { x: [0, -4, 1.6, 4, 3.2, -4] },
    },
    slots: face([0, 'open', 2.2, 'closed', 2.34, 'open'], 'smile'),
  },
  hurt: {
    time: 0.4,
    bones: {
      ...swing(26, 0.4),
      whole: {
        rotation: [0, 0, 0.05, 1.6, 0.16, -0.9, 0.28, 0.4, 0.4, 0],
        scaleY: [0, 1, 0.05, 0.985, 0.2, 1.008, 0.4, 1],
      },
      left: { x: [0, 0, 0.06, 14, 0.2, -9, 0.4, 0], y: [0, 0, 0.08, 12, 0.24, -6, 0.4, 0], ...breathe(0.2, 0.04) },
      middle: { x: [0, 0, 0.07, 16, 0.22, -9, 0.4, 0], y: [0, 0, 0.1, 14, 0.26, -7, 0.4, 0], ...breathe(0.24, 0.04) },
      right: { x: [0, 0, 0.08, 18, 0.24, -10, 0.4, 0], y: [0, 0, 0.12, 12, 0.28, -6, 0.4, 0], ...breathe(0.28, 0.04) },
      cheeks: { y: [0, 0, 0.06, -4, 0.4, 0] },
      mouth: { scaleY: [0, 0.8, 0.08, 1.12, 0.4, 1] },
    },
    slots: face([0, 'happy'], 'laugh'),
  },
};
