import { type Art, at, clear, dark, fade, flat, light, line, oval, ring, shape } from '#art/paint';

const HUES = ['#ff5263', '#3fa8f5', '#ffbe2e'];
const BODY = 'M0 -103C52 -103 75 -62 74 -22C72 28 30 68 10 82H-10C-30 68 -72 28 -74 -22C-75 -62 -52 -103 0 -103Z';

/** As large as on the first level: 154 x 210; the knot points to the hub. */
export const balloon = (color: number): Art => {
  const hue = HUES[color];
  return [
    shape('M-15 101L-7 80H7L15 101Q0 94 -15 101Z', dark(hue, 0.15), { depth: 4 }),
    shape(BODY, fade('corner', light(hue, 0.3), hue, dark(hue, 0.2)), { depth: 13, shine: 0.6 }),
    at(-34, -56, flat(oval(0, 0, 13, 25), '#ffffff', 0.75), { rotate: 32 }),
    flat(oval(-52, -16, 6, 9), '#ffffff', 0.5),
    line('M40 40Q60 12 62 -18', light(hue, 0.7), 6, 0.4),
  ];
};
/** The torn skin and its shreds. */
export const tear = (color: number): Art => [
  flat(oval(0, 0, 88, 80), fade('glow', '#ffffff', clear(light(HUES[color], 0.6), 0.95), clear(HUES[color], 0))),
  ring(9, flat('M-17 -34Q0 -96 17 -34Z', HUES[color])),
  flat(oval(0, 0, 38), '#ffffff'),
];
export const shreds = (color: number): Art => {
  const hue = HUES[color];
  const shred = (distance: number, size: number, tint: string) =>
    at(0, -distance, shape('M-11 12Q-16 -14 2 -17Q17 -8 10 14Q0 4 -11 12Z', tint, { depth: 3 }), {
      scale: size,
      rotate: 20,
    });
  return [
    ring(8, shred(104, 1, hue)),
    at(0, 0, ring(7, shred(66, 0.72, light(hue, 0.35))), { rotate: 24 }),
    ring(10, line('M0 -80V-96', '#ffffff', 5, 0.9)),
  ];
};
