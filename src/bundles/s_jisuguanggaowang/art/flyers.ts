// The flyers of the car wash, (0, 0) = the middle. The dearer, the brighter.
import { type IconName, icon } from '#art/icons';
import { type Art, at, fade, flat, GOLD, light, line, oval, rect, ring, shape, times } from '#art/paint';

const LOOKS: Record<string, { edge: string; paper: string; sky: string; sign: IconName; crown?: IconName }> = {
  basic: { edge: '#4cb0f0', paper: '#ffffff', sky: '#bfeaff', sign: 'automobile' },
  elite: { edge: '#9a5ff0', paper: '#fff4ff', sky: '#ecc8ff', sign: 'racing-car', crown: 'glowing-star' },
  legendary: { edge: GOLD, paper: '#fffbe6', sky: '#ffe58a', sign: 'oncoming-automobile', crown: 'crown' },
};
export type Flyer = keyof typeof LOOKS;

export function flyer(kind: Flyer): Art {
  const { edge, paper, sky, sign, crown } = LOOKS[kind];
  return [
    shape(rect(-60, -84, 120, 168, 14), edge, { depth: 7 }),
    flat(rect(-51, -75, 102, 150, 8), paper),
    flat(rect(-45, -69, 90, 86, 8), fade('down', light(sky, 0.4), sky)),
    kind !== 'basic' && at(0, -28, ring(10, flat('M0 0L-7 -44H7Z', '#ffffff', 0.5))),
    at(0, -20, icon(sign, 82)),
    [
      [-34, -52, 9],
      [36, -46, 7],
      [30, 8, 6],
    ].map(([x, y, r]) => [flat(oval(x, y, r), '#ffffff', 0.85), line(oval(x, y, r), '#8fd0ff', 2, 0.8)]),
    flat(rect(-38, 28, 76, 12, 6), edge),
    times(2, (i) => flat(rect(-30 + i * 6, 47 + i * 14, 60 - i * 12, 7, 3.5), '#b9a3b0', 0.7)),
    crown && at(0, -82, icon(crown, 52)),
  ];
}
/** Small and flat, as it sticks on a car. */
export const stuck = (kind: Flyer): Art =>
  at(
    0,
    0,
    [
      at(3, 6, flat(rect(-60, -84, 120, 168, 14), '#3a2a5a', 0.25)),
      flyer(kind),
      [-48, 48].map((x) => at(x, -76, flat(rect(-20, -8, 40, 16, 3), '#ffe9a0', 0.9), { rotate: x < 0 ? -38 : 38 })),
    ],
    { scale: 0.42 },
  );

/** A storm of flyers on a round plate. */
export const storm = (): Art => [
  shape(oval(0, 4, 76), '#5a2fc0', { depth: 10 }),
  shape(oval(0, 0, 68), fade('down', '#c08aff', '#7a45f0'), { depth: 8 }),
  ring(9, flat('M0 0L-9 -64H9Z', '#ffffff', 0.2)),
  [-2, -1, 0, 1, 2].map((i) =>
    at(i * 22, 2 + i * i * 5, flyer(i % 2 ? 'elite' : i ? 'basic' : 'legendary'), { scale: 0.42, rotate: i * 19 }),
  ),
];
