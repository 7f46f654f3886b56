// Tools that the icon set lacks, for the list of pictures.
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  flat,
  GOLD,
  light,
  line,
  mirrored,
  outline,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';

const SKIN = '#c58ae0';
const SUCKER = '#f4c6f2';

export { SKIN, SUCKER };

export const cement = (): Art => [
  shape(mirrored('0,-34 46,-34! 38,52! 0,58'), '#8fa3c8', { depth: 10 }),
  shape(oval(0, -34, 46, 13), '#c9ccd8', { depth: 6 }),
  shape(mirrored('0,-58 20,-44 34,-32 0,-24'), '#d9dbe4', { depth: 5 }),
  at(0, 14, raised(icon('brick', 50))),
];
export const trowel = (): Art => [
  shape(outline('-64,-10! 26,-24! 30,22! -52,22!'), '#d5d9e6', { depth: 7, shine: 0.9 }),
  line('M20 0H54', '#8f97ac', 9),
  box(48, -12, 50, 24, '#e0703c', { r: 12 }),
  shape(outline('-70,10 -40,22 0,24 20,28 -20,38 -60,30'), '#a9adba', { depth: 5 }),
];
export const vacuum = (): Art => [
  line('M10 -10C60 -90 -20 -90 -46 -16', '#5a5f7a', 13),
  box(-78, -22, 56, 26, '#3f4560', { r: 8 }),
  shape(mirrored('0,-30 40,-22 54,14 48,40! 0,44'), '#ff6b5e', { depth: 12 }),
  both(shape(oval(34, 42, 14), '#4a4f68', { depth: 5 })),
  shape(oval(0, 4, 17), '#ffd0c4', { depth: 5 }),
];
export const curler = (): Art =>
  at(
    0,
    0,
    [
      box(-12, -66, 24, 70, '#e6e8f2', { r: 12 }),
      times(3, (i) => line(`M-20 ${-54 + i * 20}Q0 ${-40 + i * 20} 22 ${-56 + i * 20}`, '#a8602e', 11)),
      box(-17, 0, 34, 68, '#ff6f9e', { r: 15 }),
      flat(oval(0, 22, 6), '#ffffff'),
    ],
    { rotate: 35 },
  );
export const dryer = (): Art => [
  at(18, 34, box(-14, -16, 28, 66, '#3fb8c8', { r: 12 }), { rotate: -12 }),
  shape(outline('-68,-40! -20,-44 30,-50 60,-26 60,4 30,24 -20,14 -68,12!'), '#4fd0d8', { depth: 10 }),
  box(-78, -44, 20, 60, '#2f6f8a', { r: 6 }),
  shape(oval(30, -13, 18), '#d8fbff', { depth: 5 }),
];
export const skewer = (): Art =>
  at(
    0,
    0,
    [
      line('M0 -76V84', '#d9a25a', 8),
      shape(outline('-26,50 -34,10 -24,-24 -4,-50 20,-62 34,-50 24,-40 12,-34 18,-6 26,24 22,52 -2,60'), '#d8704a', {
        depth: 10,
      }),
      [
        [-14, 36, 9],
        [-18, 12, 8],
        [-10, -12, 7],
        [4, -30, 6],
      ].map(([x, y, r]) => shape(oval(x, y, r), '#ffd9b0', { depth: 3 })),
      line('M6 44l12 -8M4 20l12 -8M2 -4l10 -6', '#7a3322', 5, 0.7),
    ],
    { rotate: 30 },
  );
export const cup = (): Art => [
  shape(mirrored('0,-44 26,-40 42,-10 36,34! 0,38'), '#c8ecf5', { depth: 10, shine: 1 }),
  at(0, 8, raised(icon('fire', 48))),
  box(-42, 30, 84, 14, '#8fc8d8', { r: 7 }),
];
export const trotter = (): Art =>
  at(
    0,
    0,
    [
      shape(outline('-34,-66! 30,-66! 26,-20 34,14 26,46! -26,46! -36,14 -26,-20'), '#ffb89a', { depth: 11 }),
      shape(oval(-2, -66, 33, 12), '#ffe4d0', { depth: 4 }),
      flat(oval(-2, -66, 11, 5), '#e8705c'),
      both(shape(outline('3,40! 30,40! 36,66 24,74 5,70'), '#7a5a5a', { depth: 6 })),
    ],
    { rotate: 24 },
  );

export const goldenToilet = (): Art => [
  box(-44, -150, 88, 64, GOLD, { r: 12 }),
  shape(mirrored('0,-92 54,-88 56,-66 34,-30 30,-4! 0,0'), GOLD, { depth: 14, shine: 1 }),
  shape(oval(0, -84, 54, 17), light(GOLD, 0.5), { depth: 6 }),
  flat(oval(0, -83, 38, 10), dark(GOLD, 0.45)),
  at(30, -132, icon('sparkles', 40)),
];
/** The furnace: round, on three legs, with fire in its belly. */
export const furnaceParts = {
  legs: { art: both(shape(outline('34,-50! 64,-50! 60,-6 46,0 40,-10'), '#8a5a30', { depth: 7 })) },
  pot: {
    art: [
      shape(mirrored('0,-150 62,-146 92,-104 84,-56 40,-30 0,-28'), '#c98b3c', { depth: 16 }),
      both(line('M88 -118Q122 -122 112 -84', '#a8692c', 13)),
      shape(mirrored('0,-112 28,-106 34,-78 24,-58 0,-54'), '#5a2a2a', { depth: 4 }),
      line('M-74 -134Q0 -116 74 -134', '#ffe09a', 6),
    ],
  },
  fire: { y: -78, art: raised(icon('fire', 56)) },
  lid: {
    y: -148,
    art: [
      shape(mirrored('0,-40 30,-34 66,-6 68,8! 0,14'), '#e0a44a', { depth: 10 }),
      shape(oval(0, -44, 12), GOLD, { depth: 5 }),
    ],
  },
};
export const furnace = (): Art => Object.values(furnaceParts).map((p) => at(0, 'y' in p ? p.y : 0, p.art));

/** She, at home: a lady also with eight arms. */
export const octopus = (): Art => [
  both([
    shape(outline('8,10! 34,4! 62,18 80,34 92,26! 92,44 72,54 46,44 16,34'), dark(SKIN, 0.1), { depth: 5 }),
    shape(outline('2,14! 30,14! 48,34 58,56 74,54! 66,70 42,70 24,48 4,40'), SKIN, { depth: 6 }),
    shape(outline('-4,20! 14,20! 20,46 22,66 34,72! 18,82 4,70 0,48'), SKIN, { depth: 6 }),
    times(3, (i) => flat(oval(34 + i * 9, 34 + i * 12, 4.5 - i * 0.6), SUCKER)),
  ]),
  shape(oval(0, -22, 52, 48), SKIN, { depth: 11 }),
  both([
    shape(oval(20, -16, 14, 16), '#ffffff', { depth: 3 }),
    flat(oval(18, -14, 8.5, 10), '#7a4fb0'),
    flat(oval(18, -13, 5, 6.5), '#2f1f4a'),
    flat(oval(15, -18, 3), '#ffffff'),
    line('M30 -26L38 -32M33 -20L41 -23', '#4a2f6a', 3.5),
    flat(oval(36, 4, 8, 5), '#ff7f9e', 0.6),
  ]),
  shape('M-9 6Q-4 2 0 5Q4 2 9 6Q0 18 -9 6Z', '#e8508a', { depth: 2 }),
  at(
    26,
    -62,
    [
      both(shape('M0 0Q16 -18 28 -8Q28 14 0 0Z', '#ff5f9e', { depth: 4 })),
      shape(oval(0, 0, 7), '#ff8fbe', { depth: 3 }),
    ],
    { rotate: 20 },
  ),
];
export const water = (): Art => [
  flat(rect(-92, -86, 184, 178, 30), '#d8f6ff', 0.5),
  flat('M-88 -52Q-44 -62 0 -52T88 -52V62Q88 90 60 90H-60Q-88 90 -88 62Z', '#3aa8ff', 0.75),
];
export const tank = (): Art => [
  flat('M-88 -52Q-44 -62 0 -52T88 -52V62Q88 90 60 90H-60Q-88 90 -88 62Z', '#3aa8ff', 0.14),
  line('M-88 -52Q-44 -62 0 -52T88 -52', '#ffffff', 5, 0.9),
  [
    [66, -26, 9],
    [74, 0, 6],
    [60, -44, 5],
  ].map(([x, y, r]) => [flat(oval(x, y, r), '#e6f8ff', 0.6), line(oval(x, y, r), '#ffffff', 2.5)]),
  line(rect(-90, -84, 180, 174, 28), '#ffffff', 8, 0.85),
  line('M-72 -36V30', '#ffffff', 8, 0.7),
];
