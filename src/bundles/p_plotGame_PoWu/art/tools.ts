// What can be used for a repair, wisely or not. Each is drawn round its middle, about 100 high.
import { CAST } from '#art/figures/cast';
import { draw, figure, type Person } from '#art/figures/figure';
import { icon } from '#art/icons';
import { at, box, dark, fade, flat, line, oval, polygon, rect, ring, shape, soft, times } from '#art/paint';

const STEEL = '#aab4c8';

export const railing = () => [
  times(4, (i) => box(-41 + i * 24, -46, 11, 92, STEEL, { r: 5, depth: 6 })),
  [-38, 26].map((y) => box(-50, y, 100, 13, dark(STEEL, 0.12), { r: 5, depth: 6 })),
];
export const sweater = () => {
  const wool = '#f0523f';
  const body = 'M-22 -44Q0 -30 22 -44L50 -28L58 26L36 30L32 4L31 46Q0 54 -31 46L-32 4L-36 30L-58 26L-50 -28Z';
  const zigzag = (y: number) => line(`M-60 ${y}${times(10, (i) => `l6 ${i % 2 ? 10 : -10}l6 0`)}`, '#fff3dc', 5);
  return shape(body, wool, { depth: 9, over: [zigzag(4), zigzag(24), flat(rect(-34, 40, 68, 14), dark(wool))] });
};
/** A woman in a thin silk dress. */
export const SILK: Person = {
  ...CAST.xs,
  stance: 'stand',
  wear: {
    hair: { style: 'wavy', color: '#d89a4a' },
    qipao: { color: '#e8304a' },
    earrings: {},
    shoes: { cut: 'heel', color: '#ffd23d' },
  },
};
export const costume = () => at(0, 54, draw(figure(SILK)), { scale: 0.36 });

/** Points to the left; its muzzle lies at (-62, -8). */
export const burner = () => [
  box(8, -34, 30, 66, '#f06a3a', { r: 14, depth: 10 }),
  box(34, -28, 22, 58, '#ffb03a', { r: 10, depth: 8 }),
  box(-42, -18, 62, 18, '#6d7390', { r: 7, depth: 7 }),
  shape('M-64 -22L-42 -18V0L-64 6Z', '#4c5170', { depth: 5 }),
  box(-12, -2, 14, 30, '#4c5170', { r: 6, depth: 5 }),
];
export const sprayCan = () => [
  box(-22, -22, 44, 72, '#35b56a', { r: 10, depth: 10 }),
  box(-15, -42, 30, 22, '#fff6e3', { r: 7, depth: 6 }),
  box(-20, -38, 10, 9, '#e8453c', { r: 3, depth: 3 }),
  flat(oval(0, 14, 18), '#fff6e3'),
  at(0, 14, icon('beetle', 26)),
  line('M-13 27L13 1', '#e8453c', 5),
];
export const film = () => [
  shape('M-36 8L-40 50Q-10 40 12 52L40 44V8Z', '#bfe9ff', { depth: 6 }),
  flat(polygon(-26, 12, -12, 12, -20, 42, -30, 44), '#ffffff', 0.7),
  box(-48, -26, 96, 40, '#7fd0f5', { r: 18, depth: 12 }),
  soft(flat(oval(44, -6, 11, 19), '#e9c79a')),
  flat(oval(44, -6, 5, 10), '#8a5f3b'),
];
/** Its pole leans on (0, 0); the wet end hangs at (0, 150). */
export const mop = () => [
  box(-5, -20, 10, 156, '#d59a5b', { r: 5, depth: 5 }),
  box(-22, 126, 44, 14, '#e8453c', { r: 6, depth: 5 }),
  times(6, (i) =>
    shape(`M${-24 + i * 8} 136q-7 18 ${(i - 2.5) * 4} 34h10q4 -18 -1 -34Z`, i % 2 ? '#b9a58a' : '#9c8668'),
  ),
];
export const hanky = () =>
  shape('M-46 -36Q-10 -46 44 -38Q50 0 46 38Q8 30 -20 44Q-34 40 -48 42Q-40 0 -46 -36Z', '#ff9fc0', {
    depth: 8,
    over: [
      times(5, (i) => times(5, (j) => flat(oval(-40 + i * 21 + (j % 2) * 10, -34 + j * 18, 4.5), '#ffffff', 0.9))),
    ],
  });
export const hoop = (r: number) => [
  line(oval(0, 0, r), fade('corner', '#ffe27a', '#f08a2a'), r * 0.17),
  ring(10, line(`M0 ${-r * 0.92}V${-r * 0.12}`, '#f7b54a', r * 0.05)),
  soft(flat(oval(0, 0, r * 0.14), '#e8453c')),
];
export const wheelStand = (r: number) => [
  line(`M${-r * 0.7} ${r * 1.22}L0 0L${r * 0.7} ${r * 1.22}`, '#7f8fd0', r * 0.13),
  box(-r * 0.9, r * 1.14, r * 1.8, r * 0.2, '#5f6fb8', { r: r * 0.1, depth: 6 }),
];
export const wheel = () => [at(0, -8, [hoop(42), wheelStand(42)])];
