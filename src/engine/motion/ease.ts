const { PI, cos, sin } = Math;
const OVERSHOOT = 1.70158;

function bounceOut(p: number): number {
  if (p < 1 / 2.75) return 7.5625 * p * p;
  if (p < 2 / 2.75) return 7.5625 * (p - 1.5 / 2.75) ** 2 + 0.75;
  if (p < 2.5 / 2.75) return 7.5625 * (p - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (p - 2.625 / 2.75) ** 2 + 0.984375;
}

/** Curves from 0 to 1. */
export const EASES = {
  linear: (p: number) => p,
  quadIn: (p: number) => p * p,
  quadOut: (p: number) => p * (2 - p),
  sineIn: (p: number) => 1 - cos((p * PI) / 2),
  sineOut: (p: number) => sin((p * PI) / 2),
  sineInOut: (p: number) => (1 - cos(PI * p)) / 2,
  backIn: (p: number) => p * p * ((OVERSHOOT + 1) * p - OVERSHOOT),
  backOut: (p: number) => 1 + (p - 1) ** 2 * ((OVERSHOOT + 1) * (p - 1) + OVERSHOOT),
  bounceOut,
  elasticOut: (p: number) => (p <= 0 || p >= 1 ? p : 2 ** (-10 * p) * sin(((p - 0.075) * 2 * PI) / 0.3) + 1),
  quintOut: (p: number) => 1 + (p - 1) ** 5,
  expoIn: (p: number) => (p <= 0 ? 0 : 2 ** (10 * (p - 1))),
  smooth: (p: number) => p * p * (3 - 2 * p),
  fade: (p: number) => p ** 3 * (p * (p * 6 - 15) + 10),
};
export type Ease = keyof typeof EASES | ((p: number) => number);
export const easeOf = (ease: Ease): ((p: number) => number) => (typeof ease === 'function' ? ease : EASES[ease]);
