// Foam, mud and water.
import { at, fade, flat, line, outline, oval, rect, shape, soft, times } from './paint.ts';

/** Heap of soap foam, flat at the bottom. */
export function foam(w: number): string {
  const heap = [
    [-52, -9, 10],
    [-36, -15, 16],
    [-14, -22, 23],
    [12, -19, 20],
    [34, -13, 14],
    [51, -8, 9],
    [0, -8, 11],
    [-24, -8, 9],
    [24, -8, 9],
  ];
  const bubbles = [
    [-62, -26, 6],
    [-40, -40, 5],
    [44, -34, 7],
    [62, -20, 4],
    [22, -46, 5],
  ];
  const art = [
    soft(
      heap.map(([x, y, r]) => flat(oval(x, y, r), '#f7fdff')),
      { depth: 6 },
    ),
    bubbles.map(([x, y, r]) => [
      flat(oval(x, y, r), '#ffffff', 0.35),
      line(oval(x, y, r), '#ffffff', 1.6),
      flat(oval(x - r * 0.3, y - r * 0.3, r * 0.3), '#ffffff'),
    ]),
  ];
  return at(0, 0, art, { scale: w / 124 });
}

const BLOTS = [
  [0, 0, 0.9],
  [-0.85, 0.2, 0.55],
  [0.85, 0.1, 0.6],
  [-0.4, -0.6, 0.5],
  [0.45, -0.55, 0.45],
  [0.15, 0.7, 0.5],
  [-0.5, 0.75, 0.35],
  [1.65, -0.5, 0.2],
  [-1.6, -0.45, 0.24],
  [1.45, 0.85, 0.16],
  [-1.2, 1.1, 0.14],
  [0.2, -1.4, 0.16],
];
/** Outline of a blot of mud that has hit something and runs down. */
export const splat = (r: number) =>
  [
    ...BLOTS.map(([x, y, size]) => oval(x * r, y * r, size * r)),
    rect(-0.7 * r, 0.5 * r, 0.3 * r, 1.1 * r, 0.15 * r),
    rect(0.3 * r, 0.6 * r, 0.34 * r, 1.5 * r, 0.17 * r),
  ].join('');

/** A jet of water that shoots up from (0, 0). */
export const jet = (length: number, w = 46): string => {
  const stream = (k: number) =>
    outline(
      `0,0! ${w * 0.14 * k},${-length * 0.3} ${w * 0.42 * k},${-length * 0.8} 0,${-length * (0.94 + 0.06 * k)} ${-w * 0.42 * k},${-length * 0.8} ${-w * 0.14 * k},${-length * 0.3}`,
    );
  return [flat(stream(1.15), '#6cc8ff', 0.6), flat(stream(0.8), '#bdebff', 0.95), flat(stream(0.4), '#ffffff')].join(
    '',
  );
};

const SPRAY = [
  [-8, 62, 1],
  [34, 78, 0.6],
  [68, 56, 1.1],
  [112, 80, 0.7],
  [150, 60, 0.9],
  [196, 76, 0.65],
  [232, 54, 1.05],
  [276, 80, 0.7],
  [318, 66, 0.85],
];
/** Water that bursts where it hits. */
export const splash = (size: number): string =>
  at(
    0,
    0,
    [
      soft([flat(splat(34), '#8fdcff'), at(0, 0, flat(splat(30), '#8fdcff'), { rotate: 130 })], { depth: 5, shine: 1 }),
      flat(oval(0, 0, 24, 20), '#ffffff', 0.9),
      SPRAY.map(([angle, far, scale]) =>
        at(0, 0, at(0, -far, shape(outline('0,-16! 8,3 0,11 -8,3'), '#6fd0ff', { depth: 4, shine: 1 }), { scale }), {
          rotate: angle,
        }),
      ),
    ],
    { scale: size / 170 },
  );

/** The same on something that should still be seen: thin water that flies apart. */
export const spray = (size: number): string =>
  at(
    0,
    0,
    [
      flat(oval(0, 0, 62), fade('glow', '#ffffffee', '#c4eeff99', '#8fdcff00')),
      times(11, (i) => {
        const long = [84, 62, 74, 56][i % 4];
        const petal = outline(
          `0,-18! ${i % 2 ? 9 : 12},${-long * 0.72} 0,${-long} ${i % 2 ? -9 : -12},${-long * 0.72}`,
        );
        return at(
          0,
          0,
          [
            flat(petal, '#7fd4ff', 0.62),
            flat(outline(`0,-22! 4,${-long * 0.7} 0,${-long * 0.9} -4,${-long * 0.7}`), '#ffffff', 0.9),
          ],
          {
            rotate: (i * 360) / 11 + (i % 3) * 7,
          },
        );
      }),
    ],
    { scale: size / 170 },
  );
/** A lump of mud on its way down. */
export const clod = (size: number): string =>
  shape(
    outline(
      `${-size * 0.5},0 ${-size * 0.1},${-size * 0.45} ${size * 0.45},${-size * 0.2} ${size * 0.4},${size * 0.35} ${-size * 0.2},${size * 0.42}`,
    ),
    '#96693b',
    { depth: 4 },
  );
