import { type Art, at, clear, dark, fade, flat, light, line, oval, raised, rect, ring, shape, times } from '#art/paint';
import { MELON } from '../places.ts';

const R = MELON.radius;
const GREEN = '#58c04e';
const DARK = '#1d7a3c';
export const FLESH = '#ff6259';

/** A stripe from pole to pole, `turn` degrees round from the middle; its edge is ragged. */
function stripe(turn: number): string {
  const point = (i: number, side: number) => {
    const along = (i * Math.PI) / 16;
    const wide = (7.5 + 2.8 * Math.sin(i * 2.4 + side)) * side;
    const round = Math.sin(((turn + wide) * Math.PI) / 180);
    return `${(-R * Math.cos(along)).toFixed(1)} ${(R * Math.sin(along) * round).toFixed(1)}`;
  };
  const steps = Array.from({ length: 17 }, (_, i) => i);
  return `M${steps.map((i) => point(i, 1)).join('L')}L${steps
    .reverse()
    .map((i) => point(i, -1))
    .join('L')}Z`;
}
/** Rolls away from the viewer; three frames make a third of a stripe each. */
export const melon = (frame: number): Art => [
  flat(oval(0, 0, R), fade('glow', light(GREEN, 0.25), GREEN, dark(GREEN, 0.12))),
  times(6, (i) => flat(stripe(75 - i * 30 - frame * 10), DARK)),
  frame > 1 && flat(stripe(85), DARK),
];
/** Light and shade, which don't turn with the melon. */
export const shine = (): Art => [
  flat(oval(0, 0, R + 0.5), fade('corner', '#ffffff38', '#ffffff00', '#0b2a4a00', '#0b2a4a70')),
  at(-15, -20, flat(oval(0, 0, 14, 8), '#ffffff', 0.75), { rotate: -38 }),
  flat(oval(-27, -5, 3.4), '#ffffff', 0.6),
];
export const shadow = (): Art =>
  flat(oval(0, 0, R * 1.25, R * 1.15), fade('glow', '#5a0f3088', '#5a0f3070', '#5a0f3000'));

const slice = (): Art => [
  shape(`M${-R} 0A${R} ${R} 0 0 0 ${R} 0Z`, DARK, { depth: 5 }),
  flat(`M${7 - R} 0A${R - 7} ${R - 7} 0 0 0 ${R - 7} 0Z`, '#eafbc8'),
  flat(`M${12 - R} 0A${R - 12} ${R - 12} 0 0 0 ${R - 12} 0Z`, FLESH),
  [-18, 0, 18].map((x) => flat(oval(x, 12 - Math.abs(x) / 6, 2.6, 4), '#4a1a2a')),
];
/** What a melon leaves when it bursts. */
export const bits: Record<string, () => Art> = {
  slice,
  flesh: () => shape('M-16 8Q-18 -14 2 -16Q20 -10 16 8Q4 18 -16 8Z', FLESH, { depth: 6 }),
  rind: () => [
    shape('M-18 -4Q0 20 18 -4L12 -10Q0 4 -12 -10Z', DARK, { depth: 4 }),
    line('M-12 -9Q0 5 12 -9', '#eafbc8', 4),
  ],
  seed: () => shape('M0 -12Q11 4 0 11Q-11 4 0 -12Z', '#4a1a2a', { depth: 3 }),
};
export const juice = (): Art => [
  flat(oval(0, 0, 92), fade('glow', '#fff3b8', clear('#ff8a6a', 0.9), clear(FLESH, 0))),
  ring(11, flat('M-13 -40Q0 -128 13 -40Z', FLESH)),
  ring(7, at(0, 0, flat(oval(0, -104, 8, 10), FLESH), { rotate: 20 })),
  flat(oval(0, 0, 58), fade('glow', '#ffd2b8', FLESH)),
];

/** Under the melon's place. */
export const cradle = (): Art => [
  flat(oval(0, 0, R + 20), '#b93548', 0.35),
  line(oval(0, 0, R + 20), '#fff3dc', 6, 0.9),
  ring(12, flat(rect(-4, -R - 36, 8, 9, 4), '#fff3dc', 0.75)),
];

/** The arrow above the melon: empty, then filled. */
const ARROW = 'M-19 -78L-27 -262H-54L0 -338L54 -262H27L19 -78Q0 -66 -19 -78Z';
export const pointer = (): Art => raised([shape(ARROW, '#fff6e3', { depth: 5 }), line(ARROW, '#7a2338', 9)]);
export const power = (): Art => flat(ARROW, fade('down', '#e8253c', '#ff7a2e', '#ffd23d', '#8be04e', '#4fc26b'));
