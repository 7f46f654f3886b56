// Pipes, gates and trough.
import { icon } from '#art/icons';
import {
  at,
  both,
  clear,
  clipped,
  dark,
  fade,
  flat,
  GOLD,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';

export const MACHINE = { w: 746, h: 552 };
const WATER = fade('down', '#b9f0ff', '#3fb2f6');

/** A deep window in a frame, with a trough at its foot. */
export function machine() {
  const { w, h } = MACHINE;
  const left = -w / 2;
  const top = -h / 2;
  const inside = rect(left + 20, top + 18, w - 40, h - 72, 26);
  return [
    flat(rect(left, top + 8, w, h - 8, 44), '#9c5a14'),
    flat(rect(left, top, w, h - 8, 44), fade('down', '#ffd774', '#f2a93b')),
    line(rect(left + 5, top + 5, w - 10, h - 18, 40), '#fff0bd', 4, 0.9),
    flat(rect(left + 13, top + 11, w - 26, h - 58, 33), '#a8641c'),
    flat(inside, fade('down', '#3b55b8', '#2b3a94', '#222a78')),
    clipped(inside, [
      times(9, (row) =>
        times(12, (i) => flat(oval(left + 44 + i * 60 + (row % 2) * 30, top + 50 + row * 60, 4), '#7f9bff', 0.28)),
      ),
      flat(`M${left + 120} ${top}H${left + 250}L${left + 20} ${top + 520}H${left - 110}Z`, '#ffffff', 0.06),
      flat(`M${left + 290} ${top}H${left + 330}L${left + 100} ${top + 520}H${left + 60}Z`, '#ffffff', 0.06),
      flat(rect(left, top + 18, w, 46), fade('down', clear('#0d1242', 0.5), clear('#0d1242', 0))),
      flat(`M${left} ${h / 2 - 104}${times(16, (i) => `q25 ${i % 2 ? 10 : -10} 50 0`)}V${h}H${left}Z`, WATER),
      flat(
        `M${left} ${h / 2 - 97}${times(16, (i) => `q25 ${i % 2 ? 10 : -10} 50 0`)}v7${times(16, (i) => `q-25 ${i % 2 ? 10 : -10} -50 0`)}Z`,
        '#ffffff',
        0.55,
      ),
    ]),
    both([at(w / 2 - 34, top + 30, bolt()), at(w / 2 - 34, h / 2 - 34, bolt())]),
  ];
}
const bolt = () => [flat(oval(0, 1, 8), '#a8641c'), flat(oval(0, 0, 7), '#fff0bd'), line('M-3 -3L3 3', '#c98425', 3)];

/** The rail on which the cup hangs. */
export const rail = () => [
  flat(rect(-350, -2, 700, 16, 8), '#5a4a9a', 0.3),
  shape(rect(-350, -8, 700, 16, 8), '#dfe6f5', { depth: 6 }),
  both(shape(oval(346, 0, 15), GOLD, { depth: 6 })),
];

const GLASS = mirrored('0,-44! 54,-44! 46,32 34,49 0,50');
/** Hook, handle and the glass behind the water. */
export const cupBack = () => [
  line('M0 -70V-50', '#b98a3a', 8),
  line('M-48 -40Q0 -76 48 -40', '#e8b64a', 8),
  at(0, -72, [shape(rect(-30, -14, 60, 26, 13), '#ff7b6b', { depth: 7 }), both(flat(oval(16, -1, 6), '#fff3dc'))]),
  flat(GLASS, '#e8f8ff', 0.42),
];
export const cupWater = () =>
  clipped(GLASS, [flat(rect(-60, -36, 120, 90), WATER), flat(rect(-60, -36, 120, 7), '#ffffff', 0.7)]);
/** Rim, shine and tap: they lie over the water. */
export const cupFront = () => [
  line(GLASS, '#ffffff', 5, 0.95),
  flat('M-40 -34L-28 -34L-24 34L-33 34Z', '#ffffff', 0.6),
  shape(rect(-58, -52, 116, 14, 7), '#ffffff', { depth: 5 }),
  shape(rect(-14, 46, 28, 16, 5), GOLD, { depth: 5 }),
  shape(mirrored('0,58! 9,58! 7,72! 0,72!'), dark(GOLD, 0.15), { depth: 4 }),
];

export const drop = () => [
  flat(oval(0, 0, 10.5), '#1c78d8'),
  flat(oval(0, -0.5, 9.5), fade('down', '#b8f1ff', '#35b4ff')),
  flat(oval(-3, -4, 3.4, 2.6), '#ffffff'),
];

/** A rounded bar, stretched sideways. */
export const bar = () => shape(rect(-40, -8, 80, 16, 8), '#ffd05a', { depth: 6 });
export const peg = () => [
  flat(oval(0, 3, 12), '#161c5c', 0.5),
  shape(oval(0, 0, 12), '#ff8fb4', { depth: 7, shine: 0.9 }),
];

/** Light between two posts, stretched sideways. */
export const gate = (color: string) => () => [
  flat(rect(-52, -19, 104, 38, 8), fade('down', clear(light(color, 0.4), 0.85), clear(color, 0.62))),
  line('M-48 -18H48M-48 18H48', light(color, 0.75), 3),
  both(shape(rect(46, -25, 14, 50, 7), light(color, 0.12), { depth: 5 })),
];
/** The bolt that keeps a lane shut. */
export const bolted = () => [
  shape(rect(-60, -13, 120, 26, 10), '#c5cede', {
    depth: 6,
    over: times(9, (i) => flat(`M${-78 + i * 26} 20L${-60 + i * 26} -20h10l-18 40Z`, '#ff9a3d')),
  }),
];
export const padlock = () => raised(icon('locked', 54));

/** A patrolling rubber duck on its board. */
export const duckBoard = () => [
  shape(rect(-74, -11, 148, 22, 11), '#ff7b6b', {
    depth: 7,
    over: times(5, (i) => flat(rect(-60 + i * 30, -12, 14, 24), '#fff3dc')),
  }),
  at(0, -34, duck()),
];
const duck = () => [
  shape('M-34 4Q-36 26 0 26T36 2Q38 -8 28 -12Q18 4 -4 -2Q-20 -8 -34 4Z', '#ffd23d', { depth: 8 }),
  shape(oval(-14, -14, 17), '#ffdc5a', { depth: 8 }),
  shape(outlineBeak, '#ff8a3c', { depth: 4 }),
  flat(oval(-18, -18, 3.6), '#3a2213'),
  flat(oval(-19, -19.4, 1.3), '#ffffff'),
];
const outlineBeak = 'M-28 -14Q-42 -14 -42 -8Q-36 -4 -27 -8Z';

/** A drop of water on it calls the mecha. */
export const pickup = () => [
  flat(oval(0, 0, 44), fade('glow', '#fff6b0', clear('#ffd23d', 0.9), clear('#ffb020', 0.55))),
  line(oval(0, 0, 42), '#fff6d0', 5),
  icon('robot', 62),
];
/** From the trough to the gun. */
export const hose = () => [
  line('M0 0C-44 40 26 100 -22 168', '#c2402f', 17),
  line('M0 0C-44 40 26 100 -22 168', '#ff7b6b', 11),
  line('M-3 2C-44 42 22 100 -25 164', '#ffc2b0', 3, 0.8),
  shape(rect(-18, -12, 36, 20, 7), GOLD, { depth: 5 }),
];
/** Red screen edges when the hero is hit. */
export const pain = () =>
  flat(
    rect(-375, -667, 750, 1334),
    fade('glow', clear('#ff3b30', 0), clear('#ff3b30', 0), clear('#ff3b30', 0.25), clear('#ff3b30', 0.9)),
  );
