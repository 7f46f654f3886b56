// What falls off the tree.
import { type Art, at, dark, light, line, outline, oval, rect, shape } from '#art/paint';
import { glitter } from '#art/signs';

const KINDS = {
  plain: { bark: '#a8683a', core: '#f2cc92', ring: '#c48a4e' },
  camphor: { bark: '#c9503f', core: '#ffc9a4', ring: '#e0785a' },
  golden: { bark: '#f2a51f', core: '#fff0a8', ring: '#f0b52c' },
};
const leaf = (color: string) => [
  shape(outline('0,0! 12,-16 34,-20! 30,0 14,10'), color, { depth: 4 }),
  line('M3 -2L26 -13', dark(color, 0.3), 2.5, 0.6),
];

/** A piece of trunk, lying; 130 wide. */
export function log(kind: keyof typeof KINDS): Art {
  const { bark, core, ring } = KINDS[kind];
  return [
    at(-16, -24, shape(rect(-9, -20, 18, 26, 8), dark(bark, 0.08), { depth: 4 }), { rotate: -24 }),
    kind === 'camphor' && at(-8, -40, leaf('#5cc24f')),
    shape(rect(-64, -30, 122, 60, 28), bark, {
      depth: 9,
      over: [
        line('M-46 -12H-8M2 -16H22M-54 4H-26M-14 6H18M-40 18H6', dark(bark, 0.28), 5, 0.6),
        line('M-44 -22H10', light(bark, 0.6), 5, 0.6),
      ],
    }),
    shape(oval(42, 0, 22, 29), core, { depth: 5 }),
    line(oval(42, 0, 13, 18), ring, 3.5),
    line(oval(42, 0, 5, 8), ring, 3.5),
    kind === 'golden' && [at(-36, -22, glitter(40)), at(20, 20, glitter(30)), at(54, -26, glitter(34))],
  ];
}

const splinter = (points: string, color: string) => shape(outline(points), color, { depth: 4 });
export const chips = [
  (): Art => [
    splinter('-46,-8! -18,-22 -8,-6! -30,6', '#f2cc92'),
    splinter('4,10! 26,-8 44,2! 24,20', '#dca468'),
    splinter('-14,22! 4,18 0,34! -18,34', '#f7ddb0'),
  ],
  (): Art => [
    splinter('-34,14! -10,-2 2,10! -18,28', '#dca468'),
    splinter('0,-26! 22,-34 30,-18! 10,-8', '#f2cc92'),
    splinter('24,14! 40,8 46,22! 30,28', '#c48a4e'),
  ],
];
/** Where the axe went in. */
export const notches = [
  (): Art => [
    shape(outline('-56,2! -20,-15 22,-17 58,-5! 24,12 -18,15'), '#f7dcae', { depth: 5 }),
    line('M-40 0Q0 -8 44 -4', '#c48a4e', 4, 0.8),
  ],
  (): Art => [
    shape(outline('-34,22! -22,2 8,-18 38,-30! 26,-6 0,14'), '#ffe8c2', { depth: 5 }),
    line('M-20 13Q2 2 24 -16', '#c48a4e', 4, 0.8),
  ],
];
export const leaves = [
  (): Art => [
    shape(outline('0,-30! 22,-8 14,22 0,32! -14,22 -22,-8'), '#6ccb4c', { depth: 6 }),
    line('M0 -20V36', '#3f8f3c', 4),
  ],
  (): Art => [
    shape(outline('0,-26! 20,-4 12,20 0,28! -12,20 -20,-4'), '#ffc83d', { depth: 6 }),
    line('M0 -16V32', '#d98a1c', 4),
  ],
];
