import { gem, gemBall, gemFrame, gemMark } from '#art/gems';
import { type Art, at, fade, flat, glow, light, line, oval, polygon, rect, shape, times } from '#art/paint';
import { frame, type Picture, piece, standing } from '#pictures/list';
import { TRAY } from '../layout.ts';

export interface Masonry {
  /** From the lit edge to the shade. */
  stone: [rim: string, lit: string, shade: string];
  /** Round nails, and the holes that they sit in. */
  nails: [nail: string, hole: string];
  /** Down in the shaft, and its middle. */
  depth: [deep: string, middle: string];
  /** What a gem sits in: rim and inside. */
  setting: [rim: string, inside: string];
}
export const VIOLET: Masonry = {
  stone: ['#a596ea', '#7d6bd0', '#4b3b98'],
  nails: ['#9a8be2', '#2b1f5e'],
  depth: ['#150d33', '#20164a'],
  setting: ['#6a58be', '#34266f'],
};

/** Unfolded phones see so much of the masonry. */
const WIDE = 1300;

/** Seen through the holes. */
const shaft = ({ stone: [rim, lit, shade], nails: [nail, hole], depth: [deep, middle] }: Masonry): Art => [
  flat(rect(-WIDE / 2, 0, WIDE, 900), hole),
  flat(rect(-361, 0, 722, 900), fade('down', deep, middle, deep)),
  times(10, (row) => times(11, (column) => flat(rect(column * 65 - 352, row * 65 + 6, 54, 54, 11), '#ffffff', 0.025))),
  [-1, 1].map((side) =>
    at(
      0,
      0,
      [
        flat(rect(361, 0, 139, 900), fade('right', lit, shade)),
        flat(rect(499, 0, WIDE / 2 - 499, 900), shade),
        flat(rect(361, 0, 5, 900), rim),
        times(7, (i) => [flat(oval(430, 62 + i * 130, 12), hole), flat(oval(430, 59 + i * 130, 12), nail)]),
      ],
      { flip: side < 0 },
    ),
  ),
];
/** Catches the balls on tall screens. */
const tray = ({ stone: [rim, lit, shade] }: Masonry): Art => [
  flat(rect(-WIDE / 2, -TRAY.h / 2, WIDE, TRAY.h), fade('down', lit, shade)),
  flat(rect(-WIDE / 2, -TRAY.h / 2, WIDE, 7), rim),
  times(17, (i) => at(i * 80 - 680, -TRAY.h / 2, flat(polygon(0, 46, 30, 18, 70, 18, 40, 46), '#ffc83d'))),
];
/** The lower end of the pipe is at (0, 0). */
export const ironPipe = (color = '#43d0b6'): Art => [
  shape(rect(-62, -700, 124, 664), color, { depth: 14 }),
  shape(rect(-80, -56, 160, 56, 14), light(color, 0.15), { depth: 12 }),
  flat(oval(0, -3, 58, 8), '#123a4a'),
];

/** Down through the gems. */
const dig = (): Art => [
  glow(96, { color: '#fff2a8', strength: 0.55, ry: 120 }),
  line('M0 -70V44M-44 8L0 58L44 8', '#ffffff', 34, 0.5),
  line('M0 -70V44M-44 8L0 58L44 8', '#fff6c8', 18),
];

/** Pictures of a chamber. The wall pushes with its right edge, the lower end of which is at (0, 0). */
export const chamberPictures = (
  masonry: Masonry,
  wall: () => Art,
  pipe: () => Art,
  ball = gemBall,
): Record<string, Picture> => ({
  'texture/shaft': frame(WIDE, 900, () => at(0, -450, shaft(masonry)), { scale: 1 }),
  'texture/wall': standing(wall, { scale: 1.5 }),
  'texture/pipe': standing(pipe, { scale: 1.5 }),
  'texture/tray': frame(WIDE, TRAY.h, () => tray(masonry), { scale: 1 }),
  'texture/frame': piece(() => gemFrame(...masonry.setting)),
  'texture/chosen': piece(() => gemFrame('#ffe27a', light(masonry.setting[1], 0.25))),
  'texture/mark': piece(gemMark),
  'texture/dig': piece(dig),
  ...Object.fromEntries([0, 1, 2, 3].map((kind) => [`texture/gem/${kind}`, piece(() => gem(kind))])),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((kind) => [`texture/ball/${kind}`, piece(() => ball(kind), { scale: 3 })])),
});
