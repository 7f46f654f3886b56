// Things in the bag that the icon set doesn't have, as their texts describe them. About 84 large.
import { CAST } from '#art/figures/cast';
import { figure, headshot } from '#art/figures/figure';
import { icon } from '#art/icons';
import { type Art, at, box, clipped, flat, GOLD, line, outline, oval, polygon, rect, shape } from '#art/paint';
import { chest, coin } from '#art/signs';

/** Shows a happy group. */
const photograph = (): Art => [
  at(
    0,
    0,
    [
      box(-42, -36, 84, 72, '#c98a4a', { r: 8, depth: 6 }),
      flat(rect(-33, -27, 66, 54, 3), '#fbe6b8'),
      clipped(rect(-33, -27, 66, 54, 3), [
        at(-17, 8, headshot(figure({ ...CAST.grandpa, holds: undefined }), 46, { clip: 'win', t: 0.3 })),
        at(17, 9, headshot(figure({ ...CAST.lady01, holds: undefined }), 46, { clip: 'win', t: 0.3 })),
        flat(rect(-33, -27, 66, 54), '#c9873a', 0.2),
      ]),
    ],
    { rotate: -5 },
  ),
];
const brokenCamera = (): Art => [
  icon('camera', 84),
  line('M3 4L-14 -8L-22 -6M3 4L10 -12L8 -20M3 4L18 14M3 4L-6 18L-4 26M-14 -8L-12 -18M10 -12L18 -14', '#ffffff', 3),
];

/** Half a map. Its arrow points to the missing half. */
const halfMap = (): Art => {
  const paper = polygon(-34, -38, 26, -38, 20, -26, 30, -14, 20, -2, 30, 12, 20, 24, 26, 38, -34, 38);
  return [
    shape(paper, '#f2d49a', {
      depth: 5,
      over: [
        flat(outline('-40,-44 -6,-44 -14,-22 -40,-16'), '#8fd0c0'),
        line('M-26 28L-16 18M-26 18L-16 28', '#d8402f', 5),
      ],
    }),
    shape('M-24 -6H0V-18L20 2L0 22V10H-24Z', '#e8453c', { depth: 4 }),
  ];
};
/** A long curved handle with a head like a cloud. */
const sceptre = (): Art =>
  at(
    0,
    2,
    [
      line('M-8 -18Q-20 8 0 18T10 44', '#2f9a72', 15),
      line('M-8 -18Q-20 8 0 18T10 44', '#7fe0b4', 9),
      shape(oval(10, 42, 11, 8), '#5fcf9c', { depth: 4 }),
      shape(
        outline('-36,-28 -30,-42 -16,-42 -6,-50 8,-46 18,-38 28,-30 24,-16 8,-14 -6,-10 -20,-14 -32,-16'),
        '#5fcf9c',
        { depth: 6 },
      ),
      line('M-22 -28Q-18 -36 -10 -30Q-4 -42 6 -32Q14 -34 14 -26', '#d8fff0', 4),
      line('M6 44q4 16 -4 22', '#e8453c', 4),
    ],
    { rotate: 24, scale: 0.84 },
  );
/** With its lid and saucer. */
const teaBowl = (): Art => [
  shape(oval(0, 32, 40, 9), '#f0a820', { depth: 4 }),
  shape('M-36 -8H36Q34 28 12 32H-12Q-34 28 -36 -8Z', GOLD, { depth: 7, shine: 0.9 }),
  shape('M-34 -12Q-28 -30 0 -31Q28 -30 34 -12Z', '#ffdc5e', { depth: 6 }),
  shape(oval(0, -34, 9, 6), GOLD, { depth: 3 }),
  line('M-34 -9H34', '#b96a0a', 3, 0.7),
  at(0, 11, icon('lotus', 26)),
];

export const ITEMS: Record<string, () => Art> = {
  'framed-picture': photograph,
  camera: brokenCamera,
  coin: () => coin(84),
  chest: () => chest(84),
  'map-left': halfMap,
  'map-right': () => at(0, 0, halfMap(), { flip: true }),
  'jade-sceptre': sceptre,
  'gold-bowl': teaBowl,
};
