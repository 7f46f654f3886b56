// Monsters of mud. They look to the left.
import { splash } from '#art/carwash';
import { icon } from '#art/icons';
import { at, dark, fade, flat, light, line, mirrored, oval, shape } from '#art/paint';

/** An eye that looks to the left. */
const eye = (x: number, y: number, r: number) => [
  shape(oval(x, y, r, r * 1.12), '#ffffff', { depth: 4 }),
  flat(oval(x - r * 0.34, y + r * 0.12, r * 0.52), '#3a2213'),
  flat(oval(x - r * 0.5, y - r * 0.14, r * 0.19), '#ffffff'),
];
const bites = (w: number, h: number, open: boolean) =>
  open
    ? [
        flat(`M${-w} 0Q0 ${-h * 0.3} ${w} 0Q${w * 0.9} ${h * 1.7} 0 ${h * 1.7}T${-w} 0Z`, '#5a1f2e'),
        flat(
          `M${-w * 0.6} ${h * 1.2}Q0 ${h * 0.7} ${w * 0.6} ${h * 1.2}Q0 ${h * 1.9} ${-w * 0.6} ${h * 1.2}Z`,
          '#ff7b8a',
        ),
        flat(
          `M${-w * 0.7} -1L${-w * 0.42} ${h * 0.6}L${-w * 0.14} -2ZM${w * 0.2} -2L${w * 0.46} ${h * 0.6}L${w * 0.72} -1Z`,
          '#ffffff',
        ),
      ]
    : [
        line(`M${-w} 0Q0 ${h} ${w} 0`, '#4a2418', 4),
        flat(`M${-w * 0.5} ${h * 0.34}L${-w * 0.3} ${h}L${-w * 0.06} ${h * 0.5}Z`, '#ffffff'),
      ];

const MUD = '#a56b3a';
export const small = (open: boolean) => [
  line('M2 -70Q4 -84 0 -88', '#4f9a3c', 5),
  flat('M0 -86Q-20 -100 -24 -84Q-12 -76 0 -86ZM0 -86Q16 -104 24 -90Q14 -78 0 -86Z', '#7fd64a'),
  shape(
    mirrored('0,-74 22,-70 34,-46 37,-20 46,-3 34,2 22,-2 12,3 0,0'),
    fade('down', light(MUD, 0.3), MUD, dark(MUD, 0.25)),
    {
      depth: 10,
      shine: 0.9,
      over: [
        flat(oval(20, -22, 8, 6), dark(MUD, 0.25), 0.5),
        flat(oval(-24, -12, 6, 4), dark(MUD, 0.25), 0.5),
        flat(oval(10, -64, 9, 5), light(MUD, 0.6), 0.5),
      ],
    },
  ),
  eye(-17, -46, 11),
  eye(8, -47, 12),
  line('M-28 -60L-10 -55M20 -62L2 -56', '#5a321a', 5),
  at(-5, -26, bites(13, 8, open)),
];

const SLUDGE = '#8e5fd6';
export const big = (open: boolean) => [
  shape(
    mirrored('0,-104 34,-98 52,-68 56,-30 68,-4 50,3 34,-3 18,4 0,0'),
    fade('down', light(SLUDGE, 0.3), SLUDGE, dark(SLUDGE, 0.3)),
    {
      depth: 13,
      shine: 0.9,
      over: [
        flat(oval(34, -36, 11, 8), '#c8f06a', 0.85),
        flat(oval(-38, -18, 8, 6), '#c8f06a', 0.85),
        flat(oval(22, -12, 6, 4), '#c8f06a', 0.85),
      ],
    },
  ),
  at(4, -108, icon('bucket', 70), { rotate: 172 }),
  eye(-22, -62, 14),
  eye(12, -63, 16),
  line('M-40 -82L-14 -74M32 -86L4 -76', '#46247e', 7),
  at(-6, -34, bites(20, 12, open)),
];
export const burst = () => splash(120);
