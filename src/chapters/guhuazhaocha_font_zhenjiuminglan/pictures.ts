import { CAST } from '#art/figures/cast';
import { standing } from '#art/icons';
import { at, clipped, dark, dice, fade, flat, glow, light, line, oval, rect, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { chamberPictures } from '#game/gems/art/chamber';
import { WALL } from '#game/gems/layout';
import { backdrop, pictures, skeleton } from '#pictures/list';

const WOOD = '#a86a42';
const BAMBOO = '#7cb85a';

/** A round window on the garden. */
const moonWindow = () => [
  shape(oval(0, 0, 172), WOOD, { depth: 12 }),
  clipped(oval(0, 0, 150), [
    at(-375, -260, [sky('day', { y: 500, clouds: 2, sun: [460, 160] }), hills(330, '#8fcf9a', { to: 500 })]),
    times(5, (i) =>
      at(-128 + i * 26 + (i % 2) * 150, 160, [
        line('M0 0V-330', dark(BAMBOO, 0.1), 13),
        times(5, (k) => line(`M-7 ${-34 - k * 62}h14`, light(BAMBOO, 0.5), 4)),
        times(4, (k) => flat(`M4 ${-80 - k * 66}q34 -30 58 -8q-30 22 -58 8Z`, BAMBOO)),
      ]),
    ),
  ]),
];
const study = () => [
  flat(rect(0, -200, ROOM_WIDTH, 1734), fade('down', '#d9b98a', '#fbe8c4', '#d8b07c')),
  times(9, (i) => flat(rect(i * 125 - 8, -200, 16, 900), WOOD, 0.28)),
  flat(rect(0, 176, ROOM_WIDTH, 26), fade('down', light(WOOD), WOOD)),
  flat(rect(0, 60, ROOM_WIDTH, 16), WOOD, 0.6),
  onTablets([
    at(375, 470, [glow(300, { color: '#fffbe0', strength: 0.7 }), moonWindow()]),
    [118, 632, -60, 810].map((x, i) =>
      at(x, 432, [
        shape(rect(-50, -176, 100, 340, 6), '#fffaf0', { depth: 6 }),
        flat(rect(-50, -176, 100, 18), '#3f8f7a'),
        flat(rect(-50, 146, 100, 18), '#3f8f7a'),
        at(
          0,
          60,
          standing((['tanabata-tree', 'hibiscus', 'cherry-blossom', 'lotus'] as const)[i], 84, { shadow: false }),
        ),
        times(3, (k) => line(`M${-22 + k * 22} -128v${60 + ((k * 23) % 40)}`, '#4a4058', 6, 0.75)),
      ]),
    ),
  ]),
];
/** A bookcase on its way in, its side first. */
const bookcase = () => {
  const random = dice(7);
  const covers = ['#4f7fb8', '#3f9a86', '#c8645a', '#8a6fb8', '#d8a04a'];
  const book = (x: number, floor: number) => {
    const high = 88 + random() * 34;
    const color = covers[Math.floor(random() * covers.length)];
    return [
      shape(rect(x, floor - high, 30, high, 5), color, { depth: 5 }),
      flat(rect(x + 7, floor - high + 14, 16, 36, 3), '#fff6e0'),
      line(`M${x + 4} ${floor - 18}h22`, '#ffffff', 3, 0.5),
    ];
  };
  return [
    shape(rect(-WALL.w, -WALL.h, WALL.w, WALL.h, 12), WOOD, { depth: 14 }),
    times(6, (row) => {
      const floor = -18 - row * 142;
      return [
        flat(rect(24 - WALL.w, floor - 128, WALL.w - 62, 128, 6), fade('down', dark(WOOD, 0.55), dark(WOOD, 0.4))),
        times(12, (i) => book(28 - WALL.w + i * 33, floor)),
        flat(rect(18 - WALL.w, floor, WALL.w - 50, 12, 4), light(WOOD, 0.3)),
      ];
    }),
    flat(rect(-30, 10 - WALL.h, 20, WALL.h - 20, 8), fade('right', light(WOOD, 0.5), WOOD)),
  ];
};
const cane = () => [
  shape(rect(-60, -700, 120, 690), BAMBOO, { depth: 14 }),
  times(4, (i) => [
    shape(rect(-68, -66 - i * 190, 136, 22, 10), light(BAMBOO, 0.25), { depth: 6 }),
    line(`M-30 ${-90 - i * 190}v-110`, '#ffffff', 8, 0.3),
  ]),
  flat(oval(0, -11, 56, 9), '#2a4a26'),
];

/** A ball of paper; (0, 0) is its middle. */
const paperBall = (color: string) => [
  line('M-3 -15L6 -14L13 -8L15 1L11 10L4 15L-6 14L-13 8L-15 -2L-11 -11Z', dark(color, 0.35), 1.6),
  flat('M-3 -15L6 -14L13 -8L15 1L11 10L4 15L-6 14L-13 8L-15 -2L-11 -11Z', color),
  flat('M-3 -15L6 -14L2 -5L-9 -2L-15 -2L-11 -11Z', '#ffffff', 0.75),
  flat('M11 10L4 15L-6 14L-2 5L8 2Z', dark(color, 0.3), 0.6),
  line('M6 -14L2 -5L8 2L15 1M2 -5L-9 -2L-2 5L-6 14M-2 5L8 2', dark(color, 0.28), 1.4),
];
/** A scroll from its end: paper round a knob. */
const scrollEnd = (silk: string) => [
  flat(oval(0, 0, 15), dark(silk, 0.25)),
  flat(oval(-0.6, -0.8, 14), silk),
  line(
    'M-1 1A2.5 2.5 0 0 1 3 -1.4A5 5 0 0 1 -1.5 5.4A7 7 0 0 1 -5.6 -4.6A9 9 0 0 1 8.6 -3A9.6 9.6 0 0 1 3 9.6',
    '#fff4da',
    2.3,
  ),
];
const inkStone = () => [
  flat(oval(0, 0, 15), '#4b4658'),
  flat(oval(0, -1, 12.6), '#6d667e'),
  flat(oval(0, 1, 9.6), '#1d1a28'),
  flat(oval(-3.4, -2.4, 3.4, 1.7), '#a9c4ff', 0.8),
];
const STUDY = [
  () => paperBall('#f1ead8'),
  () => scrollEnd('#d8504a'),
  inkStone,
  () => scrollEnd('#2f9a86'),
  () => paperBall('#ffe3a0'),
];

const { robe, ...others } = CAST.lady13.wear!;
const MINGLAN = {
  ...CAST.lady13,
  holds: undefined,
  wear: {
    ...others,
    robe: { ...robe, color: '#ffb08a', inner: '#e8663c' },
    hair: { style: 'buns', color: '#3a2622', trim: '#ff7d5a' },
    flower: { color: '#ff8f6e' },
  },
} as const;

export default pictures(
  {
    'texture/place': backdrop(study, { w: ROOM_WIDTH }),
    ...chamberPictures(
      {
        stone: ['#ffe2b0', '#c98f5c', '#8a5634'],
        nails: ['#f0c890', '#5a3420'],
        depth: ['#20140f', '#38241a'],
        setting: ['#c08a5a', '#59372a'],
      },
      bookcase,
      cane,
      (kind) => STUDY[kind](),
    ),
  },
  { 'spine/her': skeleton(MINGLAN, { fear: 'shiver', cry: 'cry', win: 'win' }, { scale: 4, idle: 'fear' }) },
);
