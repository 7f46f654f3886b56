// Presents for ladies.
import { icon } from './icons.ts';
import { at, flat, GOLD, mirrored, outline, oval, rect, shape } from './paint.ts';
import { glitter } from './signs.ts';

export const HEART = outline('0,46! -44,4 -26,-34 0,-16! 26,-34 44,4');
export const heart = (size: number, fill: string) =>
  at(0, 0, shape(HEART, fill, { depth: 9, shine: 0.8 }), { scale: size / 88 });

export const perfume = () => [
  shape(rect(-13, -52, 26, 22, 6), GOLD, { depth: 5 }),
  shape(rect(-8, -34, 16, 14, 3), '#fff0d4', { depth: 3 }),
  shape(mirrored('0,-24 24,-22 38,-4 34,34 0,42'), '#ff9ac4', {
    depth: 9,
    shine: 0.9,
    over: [flat(rect(-44, 6, 88, 44), '#ff5f9e', 0.55), flat(oval(-18, -4, 5, 14), '#ffffff', 0.8)],
  }),
  at(2, 14, flat(HEART, '#ffffff'), { scale: 0.24 }),
  at(34, -46, glitter(22)),
];
export const roses = () => [
  at(-22, 4, icon('rose', 76), { rotate: -22 }),
  at(22, 4, icon('rose', 76), { rotate: 22 }),
  at(0, -6, icon('rose', 88)),
];
export const chocolate = () => [icon('chocolate-bar', 88), at(26, 26, heart(40, '#ff5f7e'))];
