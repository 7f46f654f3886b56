// The husband's back, and all that can be done to it.
import { puppet } from '#art/figures/props';
import { type IconName, icon } from '#art/icons';
import { type Art, at, both, box, dark, flat, glow, light, line, mirrored, oval, rect, shape, times } from '#art/paint';
import type { Clip } from '#pictures/list';
import { STEPS } from '../steps.ts';

const SKIN = '#f6bf98';
const MUD = '#8a6248';
type Spot = [x: number, y: number, r: number];

const SPOTS: Spot[] = [
  [-120, -90, 13],
  [70, -120, 15],
  [130, 10, 12],
  [-60, 40, 14],
  [40, 90, 12],
  [-140, 130, 13],
  [110, 170, 13],
];
const PATCHES: Spot[] = [
  [-130, -60, 66],
  [20, -110, 74],
  [140, -40, 58],
  [-50, 60, 80],
  [100, 100, 70],
  [-140, 170, 56],
  [10, 200, 66],
];
const CUPS: Spot[] = [
  [-90, -90, 44],
  [90, -90, 44],
  [-90, 40, 44],
  [90, 40, 44],
  [0, -25, 44],
];
const every = (places: Spot[], draw: (r: number, i: number) => Art) =>
  places.map(([x, y, r], i) => at(x, y, draw(r, i)));

const body = () => [
  shape(mirrored('0,-260 66,-256 74,-206 190,-186 262,-120 286,40 292,300! 0,330'), SKIN, { depth: 26 }),
  both(line('M196 -60Q186 60 206 300', dark(SKIN, 0.2), 8, 0.7)),
  both(line('M44 -90Q120 -110 140 -40Q130 20 76 30', dark(SKIN, 0.14), 9, 0.55)),
  line('M0 -150Q-7 40 0 290', dark(SKIN, 0.16), 9, 0.7),
  both(shape(oval(104, -330, 24, 32), SKIN, { depth: 7 })),
  shape(mirrored('0,-446 76,-430 112,-370 108,-300 78,-246 34,-232 0,-240'), '#4a3550', { depth: 18 }),
  line('M-50 -400Q-10 -424 30 -414M-66 -350Q-60 -300 -40 -270M60 -370Q64 -310 44 -272', '#6f5478', 7, 0.7),
  at(0, -440, shape('M-16 10Q-30 -30 4 -44Q-4 -20 18 -28Q8 -6 16 10Z', '#4a3550', { depth: 4 })),
];
const blot = (r: number, i: number) => [
  flat(oval(0, 0, r, r * 0.72), i % 2 ? MUD : dark(MUD, 0.12), 0.6),
  flat(oval(r * 0.5, r * 0.34, r * 0.46, r * 0.34), MUD, 0.6),
  flat(oval(-r * 0.3, -r * 0.2, r * 0.24, r * 0.13), light(MUD, 0.4), 0.5),
];
const lather = () =>
  times(46, (i) => {
    const x = ((i * 83) % 400) - 200;
    const y = ((i * 57) % 400) - 170;
    const r = 26 + (i % 4) * 8;
    return [flat(oval(x, y, r), '#ffffff', 0.95), flat(oval(x - r * 0.3, y - r * 0.3, r * 0.3), '#cfeeff')];
  });
const drops = () =>
  times(30, (i) =>
    at(((i * 97) % 420) - 210, ((i * 61) % 400) - 160, [
      flat('M0 -15Q12 4 0 12Q-12 4 0 -15Z', '#7fdcff', 0.9),
      flat(oval(-3, 3, 3), '#ffffff'),
    ]),
  );
const smear = (color: string) => [
  shape(
    'M-190 -130Q-60 -190 60 -140T190 -110Q210 -20 180 70T90 230Q0 190 -80 236T-190 110Q-220 -20 -190 -130Z',
    color,
    {
      depth: 12,
    },
  ),
  line('M-140 -70Q-40 -120 60 -70T150 -50M-150 40Q-50 -10 50 40T150 60M-110 150Q-30 110 60 150', '#ffffff', 13, 0.7),
];
const jar = (r: number) => [
  shape(oval(0, 0, r), '#d8f2ff', { depth: 10, shine: 1 }),
  flat(oval(0, 4, r * 0.68), '#ff9f8a', 0.65),
  line(`M${-r * 0.6} ${-r * 0.3}Q${-r * 0.3} ${-r * 0.7} ${r * 0.1} ${-r * 0.7}`, '#ffffff', 7),
];

// ------------------------------------------------------------ tools

const big = (name: IconName, size = 190, rotate = 0) => at(0, 0, icon(name, size), { rotate });
const tube = (color: string) => [
  shape('M-36 -70H36L28 46H-28Z', color, { depth: 9 }),
  flat(rect(-40, -82, 80, 18, 5), dark(color, 0.2)),
  flat(rect(-30, -36, 60, 36, 8), '#ffffff'),
  box(-19, 46, 38, 26, '#ffffff', { r: 6, depth: 5 }),
];
const cloth = (color: string) => [
  shape('M-86 -50Q0 -70 86 -50L92 46Q50 62 0 50Q-50 62 -92 46Z', color, { depth: 12 }),
  line('M-86 -24Q0 -42 88 -24M-90 22Q0 8 90 22', '#ffffff', 8, 0.8),
];
const brush = () => [
  times(9, (i) => line(`M${-72 + i * 18} 10V52`, '#fff3d6', 12)),
  shape(rect(-90, -32, 180, 46, 22), '#c98b52', { depth: 10 }),
  shape('M-66 -30Q0 -84 66 -30L46 -30Q0 -60 -46 -30Z', '#a8662f', { depth: 5 }),
];
const swab = () => [
  line('M-70 70L60 -60', '#f3e3c4', 13),
  [
    [-76, 76],
    [66, -66],
  ].map(([x, y]) => at(x, y, shape(oval(0, 0, 17, 30), '#ffffff', { depth: 7 }), { rotate: 45 })),
];
const carton = () => [
  shape('M-46 -56L-26 -94H26L46 -56V76H-46Z', '#fffdf6', { depth: 12 }),
  flat('M-44 6Q-22 -12 0 6T44 6V72H-44Z', '#6fb4ff'),
  flat(rect(-28, -106, 56, 18, 5), '#6fb4ff'),
  at(0, -26, icon('cow-face', 50)),
];
/** By the numbers of their tiles. */
export const TOOL_ART: Record<string, () => Art> = {
  1: () => big('water-pistol'),
  2: () => cloth('#7fb8ff'),
  3: carton,
  4: () => [
    shape(rect(-62, -84, 124, 150, 40), '#5fc98a', { depth: 12 }),
    times(5, (i) => line(`M-48 ${-50 + i * 24}H48`, '#b4f0c8', 7)),
  ],
  6: () => big('soap', 170),
  7: brush,
  9: () => big('sewing-needle', 170),
  10: () => tube('#6fc98a'),
  11: swab,
  12: () => jar(72),
  13: () => tube('#ff9fc4'),
  14: () => big('raised-hand', 190),
};
const TILES = ['1', '2', '3', '4', '1', '6', '7', '1', '9', '10', '11', '12', '13', '14'];
/** Other looks in use. */
const IN_USE: Record<string, () => Art> = {
  ...TOOL_ART,
  1: () => [
    [-26, 0, 26].map((y, i) =>
      line(`M-88 -34Q-200 ${-70 + y} -${330 - i * 30} ${30 + y * 2.4}`, i % 2 ? '#d8f6ff' : '#7fdcff', 15),
    ),
    [-60, 10, 80].map((y, i) => at(-330 + i * 20, y, icon('sweat-droplets', 76))),
    big('water-pistol'),
  ],
  3: () => [
    shape('M96 30Q130 40 128 150Q126 230 96 250Q70 230 82 150Q86 80 70 50Z', '#fffdf6', { depth: 8 }),
    at(0, 0, carton(), { rotate: 112 }),
  ],
};
const hands = () => ({
  tool: {
    art: TOOL_ART[1](),
    pictures: Object.fromEntries(Object.entries(IN_USE).map(([tile, art]) => [`t${tile}`, art()])),
    alpha: 0,
  },
});

// ------------------------------------------------------------ what is done

type Motion = NonNullable<Clip['bones']>[string];
/** Keyframes from side to side, with so many seconds each way. */
function swings(time: number, wide: number, each: number): number[] {
  const count = Math.max(2, Math.round(time / each));
  return Array.from({ length: count }, (_, i) => [(time * i) / count, i % 2 ? wide : -wide]).flat();
}
/** Keyframes of a size that throbs. */
const throbs = (time: number) => swings(time, 0.2, 0.25).map((value, i) => (i % 2 ? 1 + value : value));
const rub = (time: number): Motion => ({
  x: swings(time, 130, 0.32),
  y: [0, -110, time * 0.5, 150, time, -60],
});
const aim = (time: number): Motion => ({ x: [0, 220], y: swings(time, 60, 0.7), rotation: [0, 12] });
const dab = (time: number): Motion => ({
  x: SPOTS.flatMap(([x], i) => [(time * i) / SPOTS.length, x + 40]),
  y: SPOTS.flatMap(([, y], i) => [(time * i) / SPOTS.length, y - 40, (time * (i + 0.5)) / SPOTS.length, y - 90]),
});
const pour = (time: number): Motion => ({ x: [0, -130, time, 130], y: [0, -190] });
const pat = (time: number): Motion => ({
  x: swings(time, 80, 0.25),
  y: [0, -20],
  scaleX: throbs(time),
  scaleY: throbs(time),
});
const MOTIONS = [aim, rub, pour, rub, aim, rub, rub, aim, dab, dab, dab, dab, rub, pat];

/** How much of each shows after a step; what isn't named stays as it was. */
const CHANGES: Record<string, number>[] = [
  { dirt: 1, spots: 1, wet: 0, milk: 0, foam: 0, salve: 0, marks: 0, cream: 0, shine: 0 },
  { wet: 1 },
  { wet: 0, dirt: 0.85 },
  { milk: 1 },
  { milk: 0, dirt: 0.35 },
  { wet: 1 },
  { wet: 0, foam: 1 },
  { dirt: 0 },
  { foam: 0, wet: 1 },
  { wet: 0, spots: 0.6 },
  { salve: 1 },
  { salve: 0, spots: 0 },
  { marks: 1 },
  { marks: 0, cream: 1 },
  { cream: 0, shine: 1 },
];
const after = (step: number) => Object.assign({}, ...CHANGES.slice(0, step + 1)) as Record<string, number>;
const held = (step: number, time: number) => ({
  tool: { picture: [0, `t${TILES[step]}`], alpha: [0, 1, time - 0.2, 1, time, 0] },
});
const sing: [number, string][] = [[0.25, 'sing']];

const shine = () => [
  glow(250, { color: '#fffbe0', strength: 0.8 }),
  (
    [
      [-130, -80, 90],
      [110, -20, 110],
      [-60, 130, 80],
    ] as Spot[]
  ).map(([x, y, size]) => at(x, y, icon('sparkles', size))),
];
/** The clean, shining back. */
export const shiningBack = () => [body(), shine()];
export const back = () =>
  puppet({
    body: { art: body() },
    spots: {
      art: every(SPOTS, (r) => [
        flat(oval(0, 0, r * 1.5), '#ff8a7a', 0.5),
        shape(oval(0, 0, r), '#f0604f', { depth: 4 }),
      ]),
    },
    dirt: { art: every(PATCHES, blot) },
    salve: { art: every(SPOTS, (r) => shape(oval(0, 0, r * 1.7, r * 1.4), '#8fe0a8', { depth: 5 })), alpha: 0 },
    marks: { art: every(CUPS, (r) => flat(oval(0, 0, r), '#d8506a', 0.6)), alpha: 0 },
    milk: { art: smear('#fffdf4'), alpha: 0 },
    cream: { art: smear('#ffd6e6'), alpha: 0 },
    foam: { art: lather(), alpha: 0 },
    wet: { art: drops(), alpha: 0 },
    cups: { art: every(CUPS, jar), alpha: 0 },
    shine: { art: shine(), alpha: 0 },
    ...hands(),
  });
export const BREATHING: Clip = { time: 2.4, loop: true, bones: { whole: { scaleY: [0, 1, 1.2, 1.012, 2.4, 1] } } };
export const CARE: Record<string, Clip> = Object.fromEntries(
  STEPS.map(({ seconds: time }, step) => {
    const before = after(step);
    const then = after(step + 1);
    const isCupping = TILES[step] === '12';
    const slots = Object.fromEntries(
      Object.keys(before).map((slot) => [
        slot,
        { alpha: [0, before[slot], 0.4, before[slot], time - 0.2, then[slot]] },
      ]),
    );
    return [
      `go${step + 1}`,
      {
        time,
        bones: { tool: MOTIONS[step](isCupping ? 1 : time) },
        slots: {
          ...slots,
          ...held(step, isCupping ? 1 : time),
          ...(isCupping && { cups: { alpha: [0, 0, 0.5, 0, 1, 1, time - 0.6, 1, time - 0.2, 0] } }),
        },
        events: sing,
      },
    ];
  }),
);

/** Effect of a tool at the wrong time. */
export const mishap = () =>
  puppet({
    sore: {
      art: [
        glow(230, { color: '#ff4a4a', strength: 0.85 }),
        every(CUPS, (r) => [
          shape(oval(0, 0, r * 0.8), '#ff6a5a', { depth: 9 }),
          line(`M${-r * 0.3} -6L${r * 0.3} 6M${r * 0.3} -6L${-r * 0.3} 6`, '#ffffff', 7),
        ]),
      ],
      alpha: 0,
    },
    ouch: { art: at(0, -10, icon('collision', 300)), alpha: 0 },
    ...hands(),
  });
export const HURT: Record<string, Clip> = Object.fromEntries(
  STEPS.map(({ seconds: time }, step) => [
    `go${step + 1}`,
    {
      time,
      bones: {
        tool: MOTIONS[step](time),
        ouch: {
          scaleX: [0, 0.3, time * 0.45, 0.3, time * 0.6, 1.1, time, 1],
          scaleY: [0, 0.3, time * 0.45, 0.3, time * 0.6, 1.1, time, 1],
        },
      },
      slots: {
        ...held(step, time * 0.6),
        sore: { alpha: [0, 0, time * 0.3, 0, time * 0.6, 1] },
        ouch: { alpha: [0, 0, time * 0.45, 0, time * 0.5, 1, time * 0.8, 1, time, 0] },
      },
      events: sing,
    },
  ]),
);
