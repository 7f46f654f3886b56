// Signs that the icon set lacks or draws in another style. Their middle lies at (0, 0).
import { icon } from './icons.ts';
import { at, fade, flat, floorShadow, GOLD, line, oval, polygon, raised, rect, ring, shape, soft } from './paint.ts';

/** Cash, everywhere in the game. */
export function coin(size: number): string {
  const yen = (y: number, color: string) =>
    line(`M-5 ${y - 7}L0 ${y - 1}L5 ${y - 7}M0 ${y - 1}V${y + 7}M-5 ${y + 0.5}H5M-5 ${y + 4}H5`, color, 2.6);
  const art = [
    flat(oval(0, 0.4, 16.2), '#8a4b00', 0.75),
    flat(oval(0, 1, 15), '#b96a0a'),
    flat(oval(0, -0.6, 15), fade('down', '#ffdc5e', '#ffb020')),
    flat(oval(0, -1, 11.6), '#e8930f'),
    flat(oval(0, -0.2, 11.4), '#ffc93a'),
    yen(0.8, '#c97a0a'),
    yen(-0.4, '#fffbe0'),
    line('M-12 -6.5A13.4 13.4 0 0 1 -4 -13', '#ffffff', 2, 0.85),
  ];
  return at(0, 0, art, { scale: size / 32 });
}

export function luckyWheel(size: number): string {
  const colors = ['#ff6b5e', '#ffd54a', '#6cc4ff', '#ffffff', '#a56bff', '#ffd54a', '#6bdb6b', '#ffffff'];
  const art = [
    flat(oval(0, 1, 15), '#b82b2b'),
    flat(oval(0, -0.4, 15), fade('down', '#ff7b6b', '#e8453c')),
    flat(oval(0, -0.4, 12.2), '#ffffff'),
    colors.map((color, i) => at(0, -0.4, flat('M0 0L-4.6 -11A12 12 0 0 1 4.6 -11Z', color), { rotate: i * 45 })),
    flat(oval(0, 0.2, 4), '#b96a0a'),
    flat(oval(0, -0.4, 4), fade('down', '#ffdc5e', '#ffb020')),
    line('M-2.6 -16.5H2.6L0 -10.5Z', '#b82b2b', 1.6),
    flat('M-2.6 -16.5H2.6L0 -10.5Z', '#ffffff'),
  ];
  return at(0, 0, art, { scale: size / 32 });
}

export function chest(size: number): string {
  const art = [
    shape('M-100 -8V-40Q-100 -84 -56 -84H56Q100 -84 100 -40V-8Z', '#e8813a'),
    shape('M-100 0H100V64Q100 84 80 84H-80Q-100 84 -100 64Z', '#c9602a'),
    line('M-92 34H92', '#8e3b1b', 6, 0.45),
    [-74, 42].map((x) => shape(rect(x, -82, 32, 166), GOLD)),
    shape(rect(-106, -19, 212, 26, 10), GOLD),
    shape(rect(-28, -25, 56, 58, 16), '#ffdc5e'),
    flat(`${oval(0, 0, 9)}M-5 2h10l3 20h-16z`, '#7a4a10'),
  ];
  return at(0, 0, art, { scale: size / 230 });
}

/** The same chest with its lid thrown back, full of coins. */
export function openChest(size: number): string {
  const coins = [
    [-62, -14],
    [62, -14],
    [-26, -30],
    [30, -32],
    [0, -8],
  ];
  const art = [
    shape('M-92 -26L-104 -78Q-106 -112 -64 -116H64Q106 -112 104 -78L92 -26Z', '#8e3b1b'),
    shape('M-104 -78Q-106 -116 -64 -120H64Q106 -116 104 -78Q100 -92 64 -94H-64Q-100 -92 -104 -78Z', GOLD),
    coins.map(([x, y]) => at(x, y, coin(76))),
    shape('M-100 0H100V64Q100 84 80 84H-80Q-100 84 -100 64Z', '#c9602a'),
    line('M-92 40H92', '#8e3b1b', 6, 0.45),
    [-74, 42].map((x) => shape(rect(x, 2, 32, 82), GOLD)),
    shape(rect(-106, -10, 212, 24, 10), GOLD),
    shape(rect(-28, -14, 56, 50, 16), '#ffdc5e'),
    flat(`${oval(0, 6, 9)}M-5 8h10l3 18h-16z`, '#7a4a10'),
  ];
  return at(0, 12, art, { scale: size / 230 });
}

/** Tapping finger: guides, tap multiplier. */
export const tapHand = (size: number) =>
  at(0, 0, [
    line(oval(-size * 0.1, -size * 0.28, size * 0.16), '#ffb020', size * 0.05),
    line(oval(-size * 0.1, -size * 0.28, size * 0.3), '#ffb020', size * 0.05, 0.5),
    at(size * 0.1, size * 0.16, raised(icon('backhand-index-pointing-up-light', size * 0.76))),
  ]);

/** Better than before: level-ups and upgrades. */
export const upArrow = (size: number) =>
  at(
    0,
    0,
    shape(
      'M0 -97Q8 -97 14 -90L86 -14Q90 2 74 3H45V78Q44 87 34 87H-34Q-44 87 -45 78V3H-74Q-90 2 -86 -14L-14 -90Q-8 -97 0 -97Z',
      '#43c156',
      { depth: 14 },
    ),
    { scale: size / 200 },
  );

export const videoSign = (size: number) =>
  at(
    0,
    0,
    [
      flat(rect(-50, -39, 100, 78, 20), '#ffffff'),
      line('M-13 -20L22 0L-13 20Z', '#7a3ff2', 8),
      flat('M-13 -20L22 0L-13 20Z', '#7a3ff2'),
    ],
    { scale: size / 100 },
  );

/** Back to the screen before. */
export const backArrow = (size: number) =>
  at(0, 0, [line('M10 -24L-16 0L10 24', '#8e1b20', 17), line('M10 -24L-16 0L10 24', '#ffffff', 10)], {
    scale: size / 60,
  });

// ---------------------------------------------------------------- light: white, tinted by the game

export const STAR = 'M0 -48L14 -17L48 -13L23 10L30 44L0 27L-30 44L-23 10L-48 -13L-14 -17Z';
export const glitter = (size: number) =>
  at(0, 0, flat('M0 -50Q5 -5 50 0Q5 5 0 50Q-5 5 -50 0Q-5 -5 0 -50Z', '#ffffff'), { scale: size / 100 });
export const softLight = (size: number) =>
  flat(oval(0, 0, size / 2), fade('glow', '#ffffffff', '#ffffff66', '#ffffff00'));
/** Turns slowly behind a reward. */
export const rays = (size: number, count = 12) =>
  ring(
    count,
    flat(polygon(0, 0, -size * 0.075, -size / 2, size * 0.075, -size / 2), fade('down', '#ffffff00', '#ffffffb0')),
  );
/** Snippets for bursts of confetti. */
export const confetti = (kind: number) =>
  [
    flat(rect(-10, -6, 20, 12, 3), '#ffffff'),
    flat(oval(0, 0, 8), '#ffffff'),
    line('M-14 4Q-8 -8 0 0T14 -4', '#ffffff', 6),
  ][kind];
export const dust = (size: number) =>
  at(
    0,
    0,
    soft(
      [
        [-26, 6, 22],
        [24, 8, 20],
        [0, -14, 26],
        [-8, 14, 20],
        [14, 4, 24],
      ].map(([x, y, r]) => flat(oval(x, y, r), '#ffffff')),
      { depth: 12, shade: 0.4 },
    ),
    { scale: size / 100 },
  );

/** Whole, violet and hot, since a piece looks like a carrot. */
export const sweetPotato = (size: number) =>
  at(
    0,
    0,
    [
      [-16, 4, 24].map((x) => line(`M${x} -34q-8 -10 0 -20t0 -20`, '#ffffff', 5, 0.75)),
      at(
        0,
        0,
        [
          shape('M-62 6Q-52 -26 -10 -28Q34 -28 64 2Q46 30 4 30Q-40 30 -62 6Z', '#a03f7a', { depth: 11 }),
          line('M-30 -8l14 3M-4 8l16 2M18 -12l14 4M-20 14l10 2M30 8l8 -1', '#6f2456', 4),
          line('M62 2q12 -2 16 -10M-60 5q-10 4 -14 -2', '#6f2456', 4),
        ],
        { rotate: -14 },
      ),
    ],
    { scale: size / 130 },
  );
/** A heap of cash; (0, 0) is the middle of its foot. */
export function treasure(w: number): string {
  const rows = [
    [-176, -106, -34, 38, 110, 178],
    [-138, -66, 4, 74, 142],
    [-98, -26, 46, 108],
    [-54, 18, 66],
  ];
  const note = (x: number, y: number, rotate: number) => at(x, y, raised(icon('yen-banknote', 118)), { rotate });
  const art = [
    floorShadow(470, { strength: 0.3 }),
    note(-112, -128, -24),
    note(118, -124, 22),
    at(6, -196, raised(icon('money-bag', 170))),
    [...rows]
      .reverse()
      .map((row, i) => row.map((x, k) => at(x, -128 + i * 34 - (k % 2) * 6, coin(78), { rotate: k * 23 - 40 }))),
    at(-170, -64, raised(icon('gem-stone', 64)), { rotate: -14 }),
  ];
  return at(0, 0, art, { scale: w / 440 });
}

/** Two 喜 side by side. */
export const joy = (size: number, color = '#e0303f') => {
  const half = [
    'M-18 -40H18M0 -50V-26M-13 -26H13',
    'M-11 -16H11V-4H-11Z',
    'M-9 4L-5 12M9 4L5 12M-20 14H20',
    'M-12 24H12V42H-12Z',
  ].map((stroke) => line(stroke, color, 6.5));
  return at(0, 0, [at(-20, 0, half), at(20, 0, half)], { scale: size / 100 });
};
