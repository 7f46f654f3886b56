import { puppet } from '#art/figures/props';
import { bed, door } from '#art/furniture';
import { icon, standing } from '#art/icons';
import {
  type Art,
  at,
  box,
  clipped,
  dark,
  fade,
  flat,
  line,
  oval,
  polygon,
  rect,
  shape,
  soft,
  times,
  WIDTH,
} from '#art/paint';
import { torn } from '#art/ruins';
import { bushes, floor, hills, sides, sky, vignette, wall } from '#art/scenery';
import type { Clip } from '#pictures/list';
import { CHOSEN } from './chosen.ts';

const WOOD = '#8a6244';
/** The opening in the wall; (0, 0) is its middle. */
const OPENING = { w: 200, h: 210 };
const opening = rect(-OPENING.w / 2, -OPENING.h / 2, OPENING.w, OPENING.h, 4);

const winter = () => [
  sky('storm', { y: 560, clouds: 3 }),
  hills(520, '#d9e6f5', { to: 750, height: 120 }),
  bushes(740, '#b9cde6', { size: 150 }),
];
/** Wide enough for unfolded phones: its holes and cracks are parts of their own, so that it can't be enlarged. */
export const ROOM_WIDTH = 1160;
const BESIDE = (ROOM_WIDTH - WIDTH) / 2;
const w = ROOM_WIDTH;
/** The parts that never change. */
export const room = (): Art => [
  wall('wallpaper', '#8fb8a8', { w, size: 76, ink: '#b9d6c4', skirting: '#a8744a' }),
  at(BESIDE, 0, [
    torn(560, 250, 'M-84 -70Q-30 -96 40 -78Q96 -70 84 -16Q104 30 48 52Q10 86 -40 60Q-102 50 -86 0Q-108 -40 -84 -70Z'),
    torn(66, 600, 'M-70 -60Q-10 -70 20 -40Q54 -10 34 40Q10 76 -70 70Z'),
  ]),
  floor('boards', '#b88050', { w }),
  sides('#7ea394', { w, width: BESIDE + 52, ceiling: '#c9b9a4', skirting: '#8c5f3b' }),
  at(BESIDE, 0, [
    at(205, 322, [
      shape(rect(-122, -127, 244, 254, 10), WOOD, { depth: 10 }),
      clipped(opening, [at(-140, -160, winter(), { scale: 0.38 }), flat(rect(-100, -105, 200, 18), '#2a1450', 0.25)]),
      box(-136, 116, 272, 22, '#a8744a', { r: 8, depth: 8 }),
    ]),
    at(636, 706, door(112, 250, { color: '#a8693f' })),
    at(636, 560, box(-66, -13, 132, 26, '#c99a63', { r: 4, depth: 6 }), { rotate: -14 }),
    line('M330 116l16 46l-22 30l20 44M452 520l-18 40l22 34l-12 40', '#4b5f60', 4, 0.5),
    at(104, 190, standing('spider-web', 96, { shadow: false })),
    line('M60 1010l70 -30l26 14l60 -44M690 980l-46 24l10 34', '#5b3a2a', 5, 0.45),
    at(86, 1150, standing('package', 150)),
    at(60, 1040, standing('package', 104)),
  ]),
  vignette('#5b4a86', { w, strength: 0.42 }),
];

// ---------------------------------------------------------------- the window

/** What the wind has left of it. */
export const brokenWindow = () => {
  const shard = (...points: number[]) => [
    flat(polygon(...points), '#d5efff', 0.75),
    line(polygon(...points), '#ffffff', 3, 0.9),
  ];
  return [
    shard(-100, -105, -30, -105, -62, -70, -70, -20, -100, -34),
    shard(100, -105, 100, -40, 66, -62, 34, -58, 22, -105),
    shard(-100, 105, -100, 40, -74, 62, -50, 58, -28, 105),
    shard(100, 105, 40, 105, 60, 76, 70, 30, 100, 22),
    at(-4, 0, box(-7, -112, 14, 150, WOOD, { r: 4, depth: 5 }), { rotate: 9 }),
    at(6, 34, box(-112, -7, 150, 14, WOOD, { r: 4, depth: 5 }), { rotate: -11 }),
    at(58, 46, at(0, 0, icon('newspaper', 74), { rotate: 18 })),
  ];
};
export const windowRim = () => line(rect(-126, -131, 252, 262, 14), CHOSEN, 11);
const still = { x: [0, 0], y: [0, 0] };
const BAR = '#98a3ba';
export const bars = () =>
  puppet({
    frame: {
      art: [-96, 78].map((y) => box(-114, y, 228, 20, dark(BAR, 0.15), { r: 6, depth: 7 })),
    },
    rods: { art: times(5, (i) => box(-92 + i * 42, -100, 16, 200, BAR, { r: 7, depth: 8 })) },
  });
export const BARS: Record<string, Clip> = {
  go: {
    time: 1.7,
    bones: {
      frame: { y: [0, -560, 0.28, 8, 0.36, -8, 0.44, 0] },
      rods: {
        y: [0, -620, 0.8, -620, 1.1, 6, 1.18, -10, 1.26, 0],
        rotation: [0, 0, 1.1, 0, 1.18, 1.5, 1.3, -1, 1.4, 0],
      },
    },
    events: [
      [0.28, 'sing1'],
      [1.1, 'sing2'],
    ],
  },
  idle: { time: 1, loop: true, bones: { frame: still } },
};

const spring = () => [
  sky('day', { y: 600, clouds: 2, sun: [560, 170] }),
  hills(540, '#bfe3f2', { to: 750, height: 120 }),
  bushes(740, '#9ad08a', { size: 150 }),
];
const PAINT = '#fff6e3';
export const newWindow = () =>
  puppet({
    glass: {
      art: [
        clipped(opening, at(-140, -160, spring(), { scale: 0.38 })),
        flat(polygon(-84, -105, -30, -105, -90, 70, -100, 70, -100, -58), '#ffffff', 0.35),
        flat(polygon(-8, -105, 6, -105, -66, 105, -80, 105), '#ffffff', 0.25),
      ],
    },
    sash: {
      art: [
        ...[-118, 98].map((x) => box(x, -124, 20, 248, PAINT, { r: 6, depth: 6 })),
        ...[-124, 104].map((y) => box(-118, y, 236, 20, PAINT, { r: 6, depth: 6 })),
        box(-7, -110, 14, 220, PAINT, { r: 4, depth: 5 }),
        box(-108, -16, 216, 13, PAINT, { r: 4, depth: 5 }),
        box(-138, 114, 276, 24, '#ffffff', { r: 9, depth: 8 }),
      ],
    },
    glint: { art: icon('sparkles', 70), x: 60, y: -60, alpha: 0 },
  });
const shine: Clip['slots'] = { glint: { alpha: [0, 0, 0.2, 1, 0.6, 0] } };
export const NEW_WINDOW: Record<string, Clip> = {
  go: {
    time: 1.9,
    bones: {
      sash: { scaleX: [0, 0, 0.25, 1.12, 0.38, 1], scaleY: [0, 0, 0.25, 1.12, 0.38, 1] },
      glass: { y: [0, -800, 0.8, -800, 1.15, 0] }, // from above the tallest screen
    },
    slots: { glint: { alpha: [0, 0, 1.2, 0, 1.35, 1, 1.9, 0] } },
    events: [
      [0.22, 'sing1'],
      [1.15, 'sing2'],
    ],
  },
  idle: { time: 3, loop: true, bones: { glint: { rotation: [0, 0, 0.6, 40] } }, slots: shine },
};

// ---------------------------------------------------------------- the bed

const W = 264;
export const newBed = () => [
  bed(W, { blanket: '#5fb0f5', wood: '#d08a4a' }),
  [
    [10, -62],
    [52, -72],
    [88, -58],
  ].map(([x, y]) => at(x, y, icon('star', 24))),
];
export const burntBed = () => [
  bed(W, { color: '#5a5060', blanket: '#3c3446', wood: '#332a38' }),
  [
    [-30, -78, 18],
    [30, -70, 24],
    [86, -74, 16],
  ].map(([x, y, r]) => [flat(oval(x, y, r, r * 0.7), '#1f1826'), line(oval(x, y, r, r * 0.7), '#ff8a3a', 3, 0.9)]),
  at(-92, -116, icon('dashing-away', 60), { rotate: -90 }),
];
export const bugs = () =>
  puppet({
    a: { art: icon('beetle', 44), x: -50, y: -104 },
    b: { art: icon('cockroach', 46), x: 40, y: -92 },
    c: { art: icon('bug', 40), x: 100, y: -86 },
    d: { art: icon('fly', 34), x: -10, y: -150 },
  });
export const BUGS: Clip = {
  time: 3.2,
  loop: true,
  bones: {
    a: {
      x: [0, 0, 1, 46, 1.6, 46, 2.6, 0, 3.2, 0],
      y: [0, 0, 0.5, -5, 1, 0, 2, -5, 2.6, 0],
      rotation: [0, 20, 1.1, 20, 1.5, -20, 2.7, -20, 3.2, 20],
    },
    b: { x: [0, 0, 0.8, -30, 2, 26, 3.2, 0], rotation: [0, -12, 0.8, -12, 1, 12, 2, 12, 2.2, -12] },
    c: { y: [0, 0, 0.4, -26, 0.8, 0, 2, 0, 2.3, -18, 2.6, 0], x: [0, 0, 0.8, -22, 2, -22, 2.6, 0] },
    d: {
      x: [0, 0, 0.8, 40, 1.6, 0, 2.4, -44, 3.2, 0],
      y: [0, 0, 0.4, -20, 0.8, 0, 1.2, 22, 1.6, 0, 2, -20, 2.4, 0, 2.8, 20, 3.2, 0],
    },
  },
};
const print = (x: number, y: number, turn: number) =>
  at(x, y, [flat(oval(0, 0, 13, 20), '#6b4a34', 0.75), flat(oval(0, 31, 9, 8), '#6b4a34', 0.75)], { rotate: turn });
export const footprints = () =>
  [
    [-230, -6, 100],
    [-186, 30, 84],
    [-140, -2, 96],
    [-92, 38, 80],
    [-46, 8, 100],
    [2, 44, 86],
    [48, 12, 98],
    [96, 46, 70],
    [150, 20, 60],
    [206, 56, 80],
  ].map(([x, y, turn]) => at(x, y, print(0, 0, turn)));

// ---------------------------------------------------------------- the floor

export const toilet = () => standing('toilet', 196);
const GOO = '#84d03c';
export const geyser = () =>
  puppet({
    column: {
      art: soft(
        [
          flat('M-30 0Q-18 -60 -24 -120H24Q18 -60 30 0Z', GOO),
          ...[
            [-44, -124, 24],
            [-18, -146, 30],
            [18, -142, 27],
            [44, -120, 22],
            [0, -116, 34],
          ].map(([x, y, r]) => flat(oval(x, y, r), GOO)),
          flat('M-62 -118Q-66 -84 -54 -80Q-44 -84 -46 -118ZM48 -112Q46 -70 56 -68Q66 -74 64 -112Z', GOO),
        ],
        { depth: 12, shine: 0.9 },
      ),
    },
    left: { x: -30, y: -146, art: shape(oval(0, 0, 17), GOO, { depth: 6 }) },
    right: { x: 30, y: -146, art: shape(oval(0, 0, 14), '#9adf52', { depth: 6 }) },
  });
export const GEYSER: Clip = {
  time: 0.8,
  loop: true,
  bones: {
    column: { scaleY: [0, 0.86, 0.3, 1.08, 0.5, 0.98, 0.8, 0.86], scaleX: [0, 1.1, 0.3, 0.94, 0.8, 1.1] },
    left: {
      x: [0, 0, 0.8, -66],
      y: [0, 0, 0.3, -40, 0.8, 110],
      scaleX: [0, 0.6, 0.3, 1.1],
      scaleY: [0, 0.6, 0.3, 1.1],
    },
    right: {
      x: [0, 0, 0.8, 70],
      y: [0, 0, 0.35, -54, 0.8, 104],
      scaleX: [0, 0.6, 0.3, 1.1],
      scaleY: [0, 0.6, 0.3, 1.1],
    },
  },
  slots: { left: { alpha: [0, 1, 0.7, 1, 0.8, 0] }, right: { alpha: [0, 1, 0.7, 1, 0.8, 0] } },
};
export const crater = () => [
  times(9, (i) => {
    const turn = (i / 9) * Math.PI * 2;
    return at(Math.cos(turn) * 98, Math.sin(turn) * 36 - 4, icon('rock', 54 + (i % 3) * 10));
  }),
  flat(oval(0, 0, 96, 36), fade('down', '#1f1426', '#4b3340')),
  flat(oval(0, 14, 62, 16), GOO, 0.9),
  at(64, -40, icon('plunger', 76), { rotate: 24 }),
];
/** Film over the toilet bowl, bulging from below. */
export const wrapping = () =>
  puppet({
    sheet: {
      art: [
        flat('M-96 -118Q-40 -150 0 -146Q50 -150 96 -116L84 -40Q0 -14 -86 -42Z', '#d3f1ff', 0.75),
        line('M-96 -118Q-40 -150 0 -146Q50 -150 96 -116L84 -40Q0 -14 -86 -42Z', '#ffffff', 5, 0.95),
        flat('M-70 -112Q-30 -132 -4 -130L-20 -50L-60 -54Z', '#ffffff', 0.4),
      ],
    },
    bulge: { y: -86, art: [flat(oval(0, 0, 50, 40), GOO, 0.8), flat(oval(-16, -14, 16, 10), '#ffffff', 0.75)] },
  });
export const WRAPPING: Clip = {
  time: 4,
  bones: {
    sheet: { y: [0, -200, 0.25, 0], scaleX: [0, 1.5, 0.25, 0.9, 0.35, 1] },
    bulge: {
      scaleX: [0, 0, 0.5, 0, 0.8, 1, 1, 0.7, 1.3, 1.25, 1.6, 0.8, 1.9, 1.1, 2.4, 0.4, 3, 0],
      scaleY: [0, 0, 0.5, 0, 0.8, 1, 1, 0.6, 1.3, 1.4, 1.6, 0.7, 1.9, 1.1, 2.4, 0.3, 3, 0],
    },
  },
};

export const leak = () =>
  puppet({
    pool: {
      art: [
        flat(
          'M-130 0Q-120 -34 -40 -30Q10 -50 74 -28Q150 -22 130 8Q120 36 40 28Q-30 46 -70 26Q-140 26 -130 0Z',
          fade('down', '#bfe8ff', '#5fb4ec'),
          0.92,
        ),
        line('M-84 -8Q-40 -26 20 -18', '#ffffff', 6, 0.8),
      ],
    },
    ripple: { y: 0, art: line(oval(0, 0, 40, 12), '#ffffff', 5, 0.9) },
    drop: { art: icon('droplet', 34) },
  });
export const LEAK: Clip = {
  time: 1.5,
  loop: true,
  bones: {
    drop: { y: [0, -330, 0.7, -20] },
    ripple: { scaleX: [0, 0.2, 0.7, 0.2, 1.5, 2], scaleY: [0, 0.2, 0.7, 0.2, 1.5, 2] },
  },
  slots: { drop: { alpha: [0, 1, 0.69, 1, 0.7, 0] }, ripple: { alpha: [0, 0, 0.69, 0, 0.72, 1, 1.5, 0] } },
};
export const puddleShape = () =>
  flat('M-130 0Q-120 -34 -40 -30Q10 -50 74 -28Q150 -22 130 8Q120 36 40 28Q-30 46 -70 26Q-140 26 -130 0Z', '#000000');
