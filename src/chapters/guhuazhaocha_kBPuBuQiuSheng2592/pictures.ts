import { type Body, type Part, part, skinParts } from '#art/figures/body';
import { CAST } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { draw, figure, type Person } from '#art/figures/figure';
import { wig } from '#art/figures/hair';
import { puppet } from '#art/figures/props';
import { type IconName, icon, standing } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  dice,
  fade,
  flat,
  line,
  outline,
  oval,
  polygon,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { bushes, canopy, floor, hills, rock, sky, tree, vignette } from '#art/scenery';
import { backdrop, type Clip, frame, pictures, piece, skeleton } from '#pictures/list';
import { cling, stockings, web } from '../kinds/gauge/art/clinging.ts';
import { closeUp, closeUpPicture } from '../kinds/runner/art/road.ts';

// ---------------------------------------------------------------- the places, 1000 wide: x 500 is the middle

const STONE = '#8f86b4';
const boulders = (from: number, to: number, seed: number): Art => {
  const random = dice(seed);
  return times(26, (i) =>
    at(
      from + random() * (to - from),
      330 + i * 25,
      rock(130 + random() * 90, 90 + random() * 50, {
        color: i % 3 ? STONE : '#a399c4',
        moss: i % 4 ? undefined : '#6cc25a',
        shadow: false,
      }),
    ),
  );
};
const ravine = () => [
  sky('day', { y: 420, w: 1000 }),
  hills(250, '#a9dcd0', { height: 90, w: 1000 }),
  bushes(270, '#5fb86a', { to: 1000, size: 120 }),
  flat(rect(0, 240, 1000, 760), fade('down', '#7d74a6', '#5d5490')),
  boulders(0, 280, 3),
  boulders(730, 1000, 5),
  flat(rect(285, 236, 450, 720), fade('right', '#5d5490', '#4a4280', '#5d5490')),
  times(12, (i) => flat(oval(320 + ((i * 131) % 370), 300 + i * 52, 34, 14), '#6d64a0', 0.6)),
  [120, 900].map((x, i) => at(x, 250, canopy(300, i ? '#58b84a' : '#4aa85a'))),
  flat(rect(0, 900, 1000, 600), fade('down', '#8fdcff', '#3fb2ef', '#2b93d8')),
  times(9, (i) => line(`M${40 + ((i * 217) % 860)} ${950 + i * 17}q30 -9 60 0`, '#ffffff', 5, 0.5)),
  shape('M-40 1080Q130 1050 300 1092T620 1088T1040 1070V1500H-40Z', fade('down', '#ffe9b8', '#f5cf8e', '#e8b878'), {
    depth: 12,
  }),
  times(14, (i) => flat(oval(60 + ((i * 163) % 900), 1130 + ((i * 97) % 300), 9, 5), '#d9a468', 0.55)),
  [30, 968].map((x, i) => at(x, 1110 + i * 30, standing('herb', 110))),
  vignette('#4a5aa8', { strength: 0.25, w: 1000 }),
];
const river = () => [
  sky('day', { y: 620, w: 1000 }),
  hills(470, '#a9dcd0', { height: 120, w: 1000 }),
  bushes(560, '#5fb86a', { to: 1000, size: 130 }),
  [70, 320, 690, 930].map((x, i) => at(x, 640 + (i % 2) * 12, tree(300 + (i % 3) * 50))),
  flat(rect(0, 630, 1000, 900), fade('down', '#a9e6ff', '#4fbdf2', '#2b93d8')),
  times(16, (i) => line(`M${30 + ((i * 217) % 880)} ${670 + i * 26}q34 -11 68 0`, '#ffffff', 6, 0.5)),
  // here the river ends
  flat('M0 1130Q250 1100 500 1124T1000 1120V1500H0Z', fade('down', '#ffffff', '#c8efff', '#7fd0f7')),
  times(22, (i) => flat(rect(14 + i * 46, 1150 + ((i * 37) % 60), 12, 300, 6), '#ffffff', 0.6)),
  times(20, (i) => flat(oval(i * 54, 1126 + ((i * 13) % 14), 44, 20), '#ffffff')),
  vignette('#7ab8c8', { strength: 0.25, w: 1000 }),
];
const beach = () => [
  sky('dusk', { y: 700, w: 1000 }),
  hills(560, '#e8b0c0', { height: 110, w: 1000 }),
  bushes(640, '#8ac07a', { to: 1000, size: 120 }),
  flat(rect(0, 640, 1000, 200), fade('down', '#ffd9b0', '#6fc8f0')),
  floor('grass', '#9ad070', { y: 780, w: 1000 }),
  [110, 890].map((x) => at(x, 850, tree(460))),
  at(500, 1060, flat(oval(0, 0, 300, 60), '#5a9a4a', 0.35)),
  at(700, 1080, standing('camping', 210)),
  vignette('#c08a6a', { w: 1000 }),
];

// ---------------------------------------------------------------- water

const WIDTHS = [1, 0.8, 0.58, 0.34];
const TALL = 690;
const streaks = (seed: number): Art => {
  const random = dice(seed);
  return times(26, () =>
    flat(
      rect(-200 + random() * 388, -TALL + 20 + random() * 330, 6 + random() * 8, 110 + random() * 90, 6),
      '#ffffff',
      0.62,
    ),
  );
};
const foam = (seed: number, w: number): Art => {
  const random = dice(seed);
  return times(13, (i) =>
    flat(oval((i / 12 - 0.5) * w, random() * 16 - 8, 26 + random() * 14, 20 + random() * 10), '#ffffff'),
  );
};
const waterfall = () =>
  puppet({
    sheet: {
      art: [
        shape(
          `M-212 ${-TALL}Q0 ${-TALL - 18} 212 ${-TALL}L222 0H-222Z`,
          fade('down', '#d9f6ff', '#7fd4fa', '#4dbaf2', '#b5ebff'),
          {
            depth: 16,
          },
        ),
        times(9, (i) => flat(rect(-190 + i * 44, -TALL + 6, 12, TALL - 10, 6), '#ffffff', 0.16)),
      ],
    },
    one: { art: streaks(4), on: 'sheet' },
    two: { art: streaks(9), on: 'sheet' },
    lip: { art: at(0, -TALL + 2, foam(2, 400), { scale: 0.94 }), on: 'sheet' },
    spray: { art: [flat(oval(0, 0, 270, 66), fade('glow', '#ffffffd0', '#ffffff00')), foam(6, 460)], on: 'sheet' },
  });
const flow = (strength: number): Clip => {
  const time = [0.5, 0.7, 1, 1.5][strength];
  const fading = (start: number) =>
    start ? [0, 1, time / 2, 0, time / 2 + 0.01, 0, time, 1] : [0, 0, time / 2, 1, time, 0];
  return {
    time,
    loop: true,
    bones: {
      sheet: { scaleX: [0, WIDTHS[strength]] },
      one: { y: [0, 0, time, 200] },
      two: { y: [0, 100, time / 2, 200, time / 2 + 0.01, 0, time, 100] },
      spray: { scaleY: [0, 1, time / 2, 1.16, time, 1], y: [0, 0, time / 2, -4, time, 0] },
    },
    slots: { one: { alpha: fading(0) }, two: { alpha: fading(1) } },
  };
};
const drops = () => [
  ring(1, []),
  [-44, -22, 0, 22, 44].map((x, i) =>
    at(x, -Math.abs(2 - i) * -9 - 34, shape(oval(0, 0, 8, 12), '#bfeeff', { depth: 3 })),
  ),
  flat(oval(0, 0, 52, 14), '#ffffff', 0.9),
];

// ---------------------------------------------------------------- she, in her best clothes

const { hair, dress, earrings, shoes } = CAST.xs.wear!;
const LADY: Person = { ...CAST.xs, stance: 'stand', wear: { hair, dress, earrings, shoes } };
const limbs = (b: Body, side: 'L' | 'R', names: string[]): Part[] =>
  skinParts(b, { undershirt: '#f4efff', straps: false }).filter(({ slot }) =>
    names.some((name) => slot === name + side),
  );
/** The same bones, with more on them. */
const dressed = (side: 'L' | 'R', names: string[], more: (b: Body) => Part[]) => (b: Body) => [
  ...limbs(b, side, names),
  ...more(b),
];
const BARK = '#a06a3e';
const GRIP = -160;
const branch = (): Art => [
  shape(
    outline(
      `-262,${GRIP - 34}! -170,${GRIP - 16} 60,${GRIP - 9} 128,${GRIP - 22}! 120,${GRIP + 4} 40,${GRIP + 13} -170,${GRIP + 18} -262,${GRIP + 34}!`,
    ),
    BARK,
    { depth: 9 },
  ),
  line(`M-240 ${GRIP}Q-100 ${GRIP - 4} 60 ${GRIP + 2}`, '#7a4a2a', 3, 0.5),
  at(118, GRIP - 14, shape(outline('0,0! 20,-26 44,-20! 30,4'), '#6cc25a', { depth: 4 })),
  at(-150, GRIP - 14, shape(outline('0,0! -2,-30 22,-36! 20,-10'), '#6cc25a', { depth: 4 })),
];
const vineRope = (path: string, w = 8): Art => [line(path, '#2f7a3a', w + 3), line(path, '#6cc25a', w - 1)];
const silk = (path: string): Art => [line(path, '#4a3a5a', 12), line(path, '#8a6a9a', 5)];
const balloons = (size: number): Art =>
  (
    [
      [-34, -16, '#ffc83d'],
      [32, -20, '#4aa8ff'],
      [0, -50, '#ff5a6e'],
    ] as const
  ).map(([x, y, color]) =>
    at(
      0,
      0,
      [line(`M${x} ${y + 34}L0 90`, '#8a6a9a', 3), at(x, y, shape(oval(0, 0, 30, 37), color, { depth: 9, shine: 1 }))],
      {
        scale: size / 100,
      },
    ),
  );
const GIRL: Person = {
  ...LADY,
  spare: {
    tree: () => [part('main', 'root', 'held', branch())],
    head1: () => [
      part(
        'main',
        'face',
        'brows',
        both([
          at(56, -96, shape(outline('0,-12! 8,4 0,12 -8,4'), '#8fdcff', { depth: 3 })),
          at(66, -40, shape(outline('0,-12! 8,4 0,12 -8,4'), '#8fdcff', { depth: 3 })),
        ]),
      ),
    ],
    Lhand_1: dressed('L', ['fore'], (b) => [
      part('big', 'armL', 'sleeves', [
        shape(outline(`-9,-8 14,-6 13,${b.arm} -10,${b.arm} -24,${b.arm * 0.5}`), b.skin, { depth: 7 }),
        line(`M-14 ${b.arm * 0.34}q-7 8 -1 16`, '#d98a64', 3),
      ]),
      part('fist', 'foreL', 'hands', shape(oval(0, b.fore * 0.3, 14, 19), b.skin, { depth: 6 })),
    ]),
    Rhand_1: dressed('R', ['arm', 'fore'], (b) => [
      part(
        'coil',
        'foreR',
        'cuffs',
        [10, 20].map((y) => vineRope(`M-11 ${y}Q0 ${y + 7} 11 ${y - 2}`, 6)),
      ),
      part('bit', 'armR', 'sleeves', vineRope(`M-10 ${b.arm * 0.5}Q0 ${b.arm * 0.7} 10 ${b.arm * 0.4}`, 6)),
    ]),
    Rleg_2: dressed('R', ['thigh', 'shin'], (b) => [
      part(
        'silk',
        'shinR',
        'legwear',
        flat(rect(-b.thigh * 0.8, -4, b.thigh * 1.6, b.leg / 2 - 6, 8), '#4a3a5a', 0.75),
      ),
      part('lace', 'legR', 'legwear', box(-b.thigh, b.leg * 0.3, b.thigh * 2, 9, '#ff8fb8', { r: 4, depth: 3 })),
    ]),
    Lleg_1: dressed('L', ['thigh', 'shin'], () => [
      part('bow', 'shinL', 'legwear', [
        line('M-10 22Q0 28 10 22', '#ffffff', 4),
        both(shape(outline('0,24! 14,14 16,32'), '#ff5a6e', { depth: 3 })),
      ]),
    ]),
    '2_1': () => [
      part(
        'main',
        'root',
        'held',
        silk(`M-92 ${GRIP - 20}Q-104 ${GRIP} -90 ${GRIP + 20}M-78 ${GRIP - 19}Q-90 ${GRIP} -76 ${GRIP + 20}`),
      ),
    ],
    '2_2': () => [part('main', 'root', 'over', silk(`M-84 ${GRIP + 14}Q-70 -110 -14 -112`))],
    '3_1': () => [
      part('main', 'root', 'front', [
        [60, 74].map((x) => vineRope(`M${x} ${GRIP - 18}Q${x - 10} ${GRIP} ${x + 4} ${GRIP + 16}`)),
        vineRope(`M66 ${GRIP + 14}Q64 -116 22 -108`),
        at(70, -132, shape(outline('0,0! 18,-12 30,2! 14,10'), '#6cc25a', { depth: 3 })),
      ]),
    ],
    4: () => [
      part('main', 'root', 'back', [
        line('M0 -130L96 -250', '#8a6a9a', 3),
        at(102, -330, balloons(100), { rotate: 8 }),
      ]),
    ],
    '5_1': () => [part('main', 'root', 'back', at(0, -120, web(112)))],
    '5_2': () => [part('main', 'head', 'hat', at(40, -104, web(22), { rotate: 12 }))],
  },
};
// ---------------------------------------------------------------- things

const tub = () => [
  box(-36, -34, 72, 78, '#3a4a8a', { r: 12 }),
  box(-39, -50, 78, 22, '#ff5a3d', { r: 8, depth: 6 }),
  flat(rect(-36, -12, 72, 40), '#fff3d6'),
  at(0, 8, icon('flexed-biceps', 38)),
];
const bag = () => [
  shape(outline('-10,-32! -20,-48 0,-42 20,-48 10,-32! 40,0 36,42 0,48 -36,42 -40,0'), '#4a4668', { depth: 11 }),
  line('M-12 -31H12', '#ffc83d', 6),
  at(-6, 10, icon('banana', 34), { rotate: 20 }),
  at(20, 24, icon('canned-food', 26), { rotate: -14 }),
];
const fishBone = () => [at(0, 0, icon('fish', 86), { rotate: 180 }), line('M21 0l12 12m0 -12l-12 12', '#2b2240', 5)];
const vine = () => [
  vineRope('M-30 -44Q-4 -20 -26 0T-10 44', 9),
  vineRope('M18 -46Q40 -16 14 4T24 44', 9),
  [
    [-28, -18, 0],
    [-14, 22, 60],
    [30, -20, 20],
    [14, 24, -30],
  ].map(([x, y, rotate]) =>
    at(x, y, shape(outline('0,0! 8,-10 18,-9 28,0! 18,9 8,10'), '#8fe070', { depth: 3 }), { rotate }),
  ),
  at(-22, 2, icon('blossom', 30)),
  at(24, -8, icon('blossom', 26)),
];
const canoe = (w: number): Art => [
  shape(
    outline(`${-w / 2},-30! ${-w / 4},-12 ${w / 4},-12 ${w / 2},-30! ${w * 0.36},26 0,34 ${-w * 0.36},26`),
    '#d8743f',
    { depth: 10 },
  ),
  line(`M${-w * 0.42} -10Q0 16 ${w * 0.42} -10`, '#ffd23d', 7),
];
const thing = (name: IconName, size: number) => piece(() => raised(icon(name, size)));

/** Seen from the front, its mouth wide open upwards. */
const teeth = (y: number, down: boolean, w: number): Art =>
  times(7, (i) => {
    const x = -w / 2 + (i * w) / 7;
    return flat(polygon(x, y, x + w / 7, y, x + w / 14, y + (down ? 34 : -34)), '#ffffff');
  });
const SHARK = '#6a8ac8';
const upperJaw = () => [
  shape(mirrorHead, SHARK, { depth: 16 }),
  both([
    flat(oval(112, -236, 24, 28), '#ffffff'),
    flat(oval(106, -230, 12, 15), '#2b2240'),
    line('M84 -272L136 -262', '#3a5590', 9),
  ]),
  both(flat(oval(20, -290, 6, 9), '#3a5590')),
  flat(oval(0, -60, 150, 130), '#a82848'),
  flat(oval(0, -30, 110, 90), '#6a1838'),
  clipped(oval(0, -60, 150, 130), teeth(-176, true, 300)),
];
const mirrorHead = outline('0,-340 90,-318 170,-230 196,-80 180,60 0,90 -180,60 -196,-80 -170,-230 -90,-318');
const lowerJaw = () => [
  teeth(-60, false, 330),
  shape(outline('-196,-84! -120,-44 0,-30 120,-44 196,-84! 214,120 190,420 -190,420 -214,120'), SHARK, { depth: 16 }),
  shape(outline('-120,-28 0,-14 120,-28 130,120 110,420 -110,420 -130,120'), '#eaf3ff', { depth: 8 }),
  both(shape(outline('196,120! 300,190 330,270! 200,230'), '#5a7ab8', { depth: 8 })),
];
/** Asleep until something falls into the pool. */
const sleeper = () => [
  shape('M-6 -62Q20 -104 40 -108Q30 -74 46 -50Z', SHARK, { depth: 7 }),
  shape('M-96 0Q-90 -58 -20 -66Q66 -70 92 0Z', SHARK, { depth: 12 }),
  line('M-66 -26q10 8 20 0M-26 -30q10 8 20 0', '#2b2240', 6),
  flat(oval(-78, -14, 5, 3), '#3a5590'),
  flat(oval(0, 2, 112, 13), '#ffffff', 0.85),
  flat(oval(0, 10, 100, 12), '#4fbdf2'),
  [
    [-44, -92, 20],
    [-66, -118, 28],
  ].map(([x, y, size]) => line(`M${x} ${y}h${size * 0.6}l${-size * 0.6} ${size * 0.7}h${size * 0.6}`, '#ffffff', 5)),
];
/** The water comes out between rocks. */
const gap = () => [
  flat(rect(-26, -10, 52, 74, 22), fade('down', '#ffffff', '#ffffff00')),
  at(-44, 18, rock(58, 44, { color: STONE, shadow: false })),
  at(44, 18, rock(58, 44, { color: '#a399c4', shadow: false })),
  times(5, (i) => flat(oval((i - 2) * 12, (i % 2) * 7 - 8, 14, 12), '#ffffff')),
];
const lifted = () => [
  line('M-14 -150V180M14 -150V180', '#8a6a4a', 5),
  times(9, (i) => line(`M-14 ${-140 + i * 38}H14`, '#c99a5a', 6)),
  at(0, 190, draw(figure(LADY), { clip: 'win', t: 0.3, only: ({ name }) => name !== 'shadow' }), { scale: 0.95 }),
  at(0, -220, icon('helicopter', 300)),
];
const soaked = () =>
  closeUp(
    [
      at(0, 560, draw(figure(LADY), { clip: 'cry', t: 0.2 }), { scale: 2.7 }),
      at(14, -350, icon('octopus', 210), { rotate: -8 }),
      times(12, (i) =>
        at(-440 + i * 80, -560 + ((i * 211) % 900), shape(outline('0,-26! 16,8 0,24 -16,8'), '#8fdcff', { depth: 5 })),
      ),
    ],
    '#2f7ac0',
  );

const { hero } = CAST;
export default pictures(
  {
    'texture/ravine': backdrop(ravine, { w: 1000 }),
    'texture/river': backdrop(river, { w: 1000 }),
    'texture/beach': backdrop(beach, { w: 1000 }),
    'texture/face': closeUpPicture(soaked),
    'texture/danBaiFen': piece(tub),
    'texture/siWa': piece(stockings),
    'texture/tengMan': piece(vine),
    'texture/qiqiu': piece(() => balloons(74)),
    'texture/zhiZhuWang': piece(() => [web(48), at(12, 14, icon('spider', 34))]),
    'texture/jiaFa': piece(() => at(0, 38, wig('twintails', '#7a4a35', '#ff5f7e'), { scale: 0.56 })),
    'texture/laJi': piece(bag),
    'texture/siYu': piece(fishBone),
    'texture/shiKuai': piece(() => rock(100, 78)),
    'texture/wuYa': thing('blackbird', 92),
    'texture/yu': piece(() => at(0, 0, icon('tropical-fish', 76), { flip: true })),
    'texture/drops': piece(drops),
    'texture/gap': piece(gap),
    'texture/sleeper': piece(sleeper),
    'texture/surf': piece(() => [foam(8, 440), at(0, 18, foam(5, 500))]),
    'texture/canoe': piece(() => canoe(250)),
    'texture/luggage': thing('luggage', 120),
    'texture/buoy': thing('ring-buoy', 62),
    'texture/branch': piece(() => at(0, -GRIP, branch())),
    'texture/shaYuOn': piece(upperJaw),
    'texture/shaYuZui': piece(lowerJaw),
    'texture/win': frame(420, 900, lifted),
  },
  {
    'spine/puBu': skeleton(waterfall, { idle1: flow(0), idle2: flow(1), idle3: flow(2), idle4: flow(3) }),
    'spine/girl': skeleton(
      GIRL,
      {
        idle3: cling(0.5, 16, mood('wide', 'sad', 'wavy')),
        idle2: cling(0.9, 9, mood('open', 'sad', 'small')),
        idle: cling(1.8, 4, mood('open', 'up', 'smile')),
      },
      {
        slots: {
          Lhand_2: ['armL', 'foreL'],
          Rhand_2: ['armR', 'foreR'],
          Lleg_2: ['thighL', 'shinL'],
          Rleg_1: ['thighR', 'shinR'],
        },
      },
    ),
    'spine/lady': skeleton(LADY, { wave: 'wave', win: 'win' }),
    'spine/rescuer': skeleton({ ...hero, holds: 'ring-buoy' }, { win: 'win', talk: 'talk' }),
  },
);
