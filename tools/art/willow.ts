import { type Art, at, flat, line, outline, oval, shape, soft, times } from './paint.ts';

const BARK = '#8a5a38';
/** A hanging twig, `reach` to the side and `long` down from the crown. */
const twig = (x: number, reach: number, long: number, color: string): Art => {
  const point = (t: number) => [x + reach * (1 - (1 - t) ** 2), -196 + Math.abs(x) * 0.22 + long * t * t] as const;
  const [ex, ey] = point(1);
  return [
    line(`M${x} ${-196 + Math.abs(x) * 0.22}Q${x + reach} ${-190} ${ex} ${ey}`, color, 5),
    times(9, (i) => {
      const [lx, ly] = point(0.3 + i * 0.085);
      return at(lx, ly, flat('M0 -2Q9 6 3 18Q-6 8 0 -2Z', color), { rotate: i % 2 ? 34 : -34 });
    }),
  ];
};

/** A weeping willow, torn out with its roots; (0, 0) = where a fist takes the trunk, 300 high. */
export const willow = (): Art => [
  at(0, 0, [times(9, (i) => twig((i - 4) * 13, (i - 4) * 15 + (i < 4 ? -16 : 16), 150 + (i % 3) * 18, '#4f9a45'))]),
  ['M-8 62Q-30 74 -44 108', 'M-2 66Q-12 92 -18 120', 'M4 66Q16 90 14 124', 'M8 62Q34 72 46 102'].map((root) =>
    line(root, BARK, 8),
  ),
  shape(outline('-15,70! -12,0 -20,-90 -8,-180 14,-182 14,-90 12,0 17,70!'), BARK, { depth: 8 }),
  shape(outline('-36,66 -8,54 30,60 40,80 16,98 -22,96 -42,84'), '#6b4226', { depth: 8 }),
  [
    [-34, 112, 5],
    [2, 118, 6],
    [34, 112, 4],
  ].map(([x, y, r]) => flat(oval(x, y, r), '#6b4226')),
  soft(
    [
      [-48, -190, 34],
      [-20, -212, 42],
      [22, -214, 42],
      [50, -190, 34],
      [0, -186, 42],
    ].map(([x, y, r]) => flat(oval(x, y, r, r * 0.86), '#6fbf58')),
    { depth: 12 },
  ),
  times(8, (i) => twig((i - 3.5) * 15, (i - 3.5) * 14 + (i < 4 ? -10 : 10), 104 + ((i * 2) % 5) * 16, '#84d066')),
];
