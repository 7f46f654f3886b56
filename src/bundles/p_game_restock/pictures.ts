import { at, dark, flat, line, oval, raised, shape } from '#art/paint';
import { pictures, piece } from '#pictures/list';

const BALLS: [x: number, y: number, r: number, color: string][] = [
  [-78, -24, 44, '#4aa8f0'],
  [0, -46, 44, '#ffc83d'],
  [78, -24, 44, '#4fc26b'],
  [-42, 34, 50, '#ff6b5e'],
  [46, 36, 50, '#b678e6'],
];
const ball = (r: number, color: string) =>
  raised([
    shape(oval(0, 0, r), color, { depth: 12 }),
    line(oval(0, 0, r * 0.62), dark(color, 0.12), 5, 0.4),
    flat(oval(-r * 0.34, -r * 0.4, r * 0.24, r * 0.16), '#ffffff', 0.85),
  ]);

/** As it lies on the slice that it rolls over. */
const melon = (r: number) =>
  raised([
    shape(oval(0, 0, r), '#58c04e', { depth: 14 }),
    [-0.7, -0.24, 0.24, 0.7].map((side) =>
      line(`M0 ${-r * 0.94}Q${side * r * 1.7} 0 0 ${r * 0.94}`, '#1d7a3c', r * 0.2),
    ),
    line(`M0 ${-r * 0.92}Q${r * 0.05} ${-r * 1.2} ${r * 0.28} ${-r * 1.22}`, '#7a5a2a', r * 0.13),
    flat(oval(-r * 0.4, -r * 0.42, r * 0.2, r * 0.13), '#ffffff', 0.8),
  ]);

export default pictures({
  'texture/balls': piece(() => BALLS.map(([x, y, r, color]) => at(x * 1.2, y * 1.2, ball(r * 1.2, color)))),
  'texture/melons': piece(() =>
    BALLS.map(([x, y, r], i) => at(x * 1.2, y * 1.2, melon(r * 1.2), { rotate: 24 * (i - 2) })),
  ),
});
