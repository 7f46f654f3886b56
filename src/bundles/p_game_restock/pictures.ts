import { at, dark, flat, line, oval, raised, rect, shape, times } from '#art/paint';
import { coin } from '#art/signs';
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

/** A scratch card, half rubbed off. */
const ticket = (color: string) =>
  raised([
    shape(rect(-62, -88, 124, 176, 16), color, { depth: 8 }),
    flat(rect(-50, -24, 100, 98, 12), '#fff6e3'),
    at(0, -58, coin(44)),
    at(-4, 26, coin(58)),
    flat('M-50 -12Q-50 -24 -38 -24H38Q50 -24 50 -12V62Q50 74 38 74H10L24 52L2 40L30 20L-6 8L12 -8L-50 -4Z', '#b9bfd6'),
    line('M16 -14L42 -2M26 22L44 30M30 52L42 58', '#ffffff', 4, 0.6),
  ]);

export default pictures({
  'texture/balls': piece(() => BALLS.map(([x, y, r, color]) => at(x * 1.2, y * 1.2, ball(r * 1.2, color)))),
  'texture/tickets': piece(() =>
    times(5, (i) =>
      at((i - 2) * 44, Math.abs(i - 2) * 12, ticket(['#4aa8f0', '#4fc26b', '#ffc83d', '#b678e6', '#ff6b5e'][i]), {
        rotate: (i - 2) * 9,
      }),
    ),
  ),
});
