// Sounds that many screens share. A bundle names them in its sounds.ts.
import { effect } from './effect.ts';

/** A finger on a button. */
export const click = effect(
  [
    { wave: 'sine', pitch: 620, slide: 1.5, fade: 0.07 },
    { wave: 'noise', lowpass: 5000, highpass: 1500, fade: 0.012, volume: 0.25 },
  ],
  { volume: 0.6 },
);
export const back = effect({ pitch: 620, slide: 0.6, fade: 0.09 }, { volume: 0.6 });
export const pop = effect({ pitch: 320, slide: 2.6, fade: 0.09 }, { volume: 0.75 });
export const open = effect(
  [
    { pitch: 300, slide: 2.2, attack: 0.02, fade: 0.16 },
    { wave: 'noise', lowpass: [900, 5000], attack: 0.04, fade: 0.14, volume: 0.35 },
  ],
  { volume: 0.6 },
);

export const coin = effect(
  [
    { wave: 'triangle', pitch: 988, notes: [0, 5], step: 0.07, hold: 0.08, fade: 0.28 },
    { pitch: 1976, notes: [0, 5], step: 0.07, hold: 0.08, fade: 0.2, volume: 0.35 },
  ],
  { volume: 0.6 },
);
const ring = (at: number, pitch: number) => [
  { at, pitch, fade: 0.2, volume: 0.7 },
  { at, pitch: pitch * 2.76, fade: 0.09, volume: 0.3 },
];
/** Many coins at once. */
export const coins = effect(
  [0, 0.06, 0.11, 0.18, 0.23, 0.31, 0.38, 0.47].flatMap((at, i) =>
    ring(at, [1568, 1865, 1661, 2093, 1760, 2217, 1976, 2349][i]),
  ),
  { volume: 0.7 },
);
export const cash = effect(
  [
    { wave: 'noise', lowpass: 4000, highpass: 900, fade: 0.05 },
    { wave: 'noise', at: 0.07, lowpass: 6000, highpass: 1200, fade: 0.06 },
    ...ring(0.13, 2093),
    ...ring(0.16, 2637),
  ],
  { volume: 0.75, echo: [0.07, 0.2] },
);

export const splash = effect(
  [
    { wave: 'noise', lowpass: [5200, 500], attack: 0.01, fade: 0.4 },
    { pitch: 380, slide: 2.1, at: 0.05, fade: 0.09, volume: 0.35 },
    { pitch: 520, slide: 1.9, at: 0.14, fade: 0.07, volume: 0.28 },
    { pitch: 440, slide: 2.2, at: 0.22, fade: 0.07, volume: 0.2 },
  ],
  { volume: 0.7 },
);
/** The water gun while it is held; ask for it with `loop`. */
export const spray = effect(
  [
    { wave: 'noise', lowpass: 5200, highpass: 700, attack: 0.01, hold: 1.6, fade: 0.01, tremolo: [0.25, 13] },
    {
      wave: 'noise',
      lowpass: 900,
      highpass: 200,
      attack: 0.01,
      hold: 1.6,
      fade: 0.01,
      volume: 0.9,
      tremolo: [0.35, 7],
    },
  ],
  { volume: 0.4, endless: true },
);
/** One short burst of the water gun. */
export const squirt = effect(
  [
    // dark enough to be heard with every tap
    { wave: 'noise', lowpass: [3600, 1300], highpass: 450, attack: 0.008, hold: 0.05, fade: 0.16 },
    { pitch: 980, slide: 0.45, fade: 0.12, volume: 0.4 },
  ],
  { volume: 0.5 },
);
export const bubble = effect(
  { pitch: 420, slide: 2.4, attack: 0.012, fade: 0.08, vibrato: [0.05, 30] },
  { volume: 0.55 },
);
export const bubbles = effect(
  [0, 0.09, 0.15, 0.27, 0.33].map((at, i) => ({
    at,
    pitch: [420, 560, 480, 640, 720][i],
    slide: 2,
    attack: 0.01,
    fade: 0.07,
  })),
  { volume: 0.55 },
);
export const scrub = effect(
  [0, 0.12, 0.24].map((at) => ({
    wave: 'noise' as const,
    at,
    lowpass: [1800, 3600] as [number, number],
    highpass: 700,
    attack: 0.03,
    fade: 0.07,
  })),
  { volume: 0.45 },
);

export const whoosh = effect(
  { wave: 'noise', lowpass: [500, 4200], highpass: 250, attack: 0.14, fade: 0.2 },
  { volume: 0.6 },
);
export const slide = effect(
  { wave: 'noise', lowpass: [2600, 700], highpass: 300, attack: 0.02, fade: 0.18 },
  { volume: 0.45 },
);
export const flip = effect(
  [
    { wave: 'noise', lowpass: 4200, highpass: 900, attack: 0.01, fade: 0.05 },
    { pitch: 500, slide: 1.4, at: 0.03, fade: 0.06, volume: 0.4 },
  ],
  { volume: 0.55 },
);

export const success = effect(
  [0, 4, 7, 12].map((tone, i) => ({
    wave: 'triangle' as const,
    at: i * 0.08,
    pitch: 523 * 2 ** (tone / 12),
    hold: 0.04,
    fade: i === 3 ? 0.4 : 0.16,
  })),
  { volume: 0.75, echo: [0.11, 0.25] },
);
export const fail = effect(
  [0, -1, -2, -3].map((tone, i) => ({
    wave: 'triangle' as const,
    at: i * 0.22,
    pitch: 349 * 2 ** (tone / 12),
    hold: i === 3 ? 0.3 : 0.1,
    fade: i === 3 ? 0.4 : 0.09,
    vibrato: (i === 3 ? [0.03, 6] : [0, 0]) as [number, number],
    lowpass: 1800,
  })),
  { volume: 0.75 },
);
export const wrong = effect(
  [
    { wave: 'square', pitch: 208, hold: 0.08, fade: 0.05, lowpass: 2400 },
    { wave: 'square', pitch: 185, at: 0.16, hold: 0.16, fade: 0.08, lowpass: 2200 },
  ],
  { volume: 0.6 },
);
const horn = (at: number, tones: number[], hold: number) =>
  tones.map((tone) => ({
    wave: 'saw' as const,
    at,
    pitch: 262 * 2 ** (tone / 12),
    attack: 0.02,
    hold,
    fade: 0.14,
    lowpass: [1600, 2800] as [number, number],
  }));
export const fanfare = effect(
  [
    ...horn(0, [7, 12], 0.07),
    ...horn(0.14, [7, 12], 0.05),
    ...horn(0.26, [7, 12], 0.05),
    ...horn(0.4, [12, 16, 19, 24], 0.65),
  ],
  { volume: 0.85, echo: [0.12, 0.25] },
);
export const levelUp = effect(
  [0, 4, 7, 12, 16, 19, 24].map((tone, i) => ({
    wave: 'triangle' as const,
    at: i * 0.055,
    pitch: 523 * 2 ** (tone / 12),
    fade: i === 6 ? 0.55 : 0.2,
  })),
  { volume: 0.8, echo: [0.09, 0.3] },
);
export const sparkle = effect(
  [0, 7, 4, 12, 9, 16].map((tone, i) => ({
    at: i * 0.05,
    pitch: 1568 * 2 ** (tone / 12),
    fade: 0.24,
    volume: 0.8 - i * 0.08,
  })),
  { volume: 0.45, echo: [0.08, 0.35] },
);
export const chest = effect(
  [
    { wave: 'saw', pitch: 110, slide: 1.7, hold: 0.05, fade: 0.16, lowpass: 900, tremolo: [0.7, 32] },
    { wave: 'noise', at: 0.2, lowpass: 1400, fade: 0.07 },
    ...[0, 4, 7, 12, 16].map((tone, i) => ({
      wave: 'triangle' as const,
      at: 0.26 + i * 0.06,
      pitch: 784 * 2 ** (tone / 12),
      fade: 0.32,
    })),
  ],
  { volume: 0.8, echo: [0.1, 0.25] },
);
/** Something is about to be shown; ends on a beat. */
export const drumRoll = effect(
  [
    { wave: 'noise', lowpass: 3400, highpass: 180, attack: 1.1, hold: 0.15, fade: 0.05, tremolo: [0.75, 24] },
    { pitch: 170, slide: 0.6, at: 1.3, fade: 0.3, volume: 1.4 },
    { wave: 'noise', at: 1.3, lowpass: 9000, highpass: 2500, fade: 0.6, volume: 0.8 },
  ],
  { volume: 0.75 },
);
export const tick = effect({ wave: 'triangle', pitch: 1250, slide: 0.8, fade: 0.03 }, { volume: 0.4 });
export const ding = effect(ring(0, 1568), { volume: 0.6, echo: [0.1, 0.25] });
export const bell = effect(
  [
    { pitch: 1319, fade: 0.7 },
    { pitch: 1319 * 2.76, fade: 0.3, volume: 0.35 },
    { pitch: 1047, at: 0.28, fade: 0.9 },
    { pitch: 1047 * 2.76, at: 0.28, fade: 0.35, volume: 0.35 },
  ],
  { volume: 0.7 },
);
export const phone = effect(
  [0, 0.5].flatMap((at) =>
    [0, 0.07, 0.14, 0.21].map((shift, i) => ({
      wave: 'triangle' as const,
      at: at + shift,
      pitch: i % 2 ? 1319 : 1047,
      hold: 0.03,
      fade: 0.04,
    })),
  ),
  { volume: 0.6 },
);
export const message = effect(
  [
    { pitch: 880, fade: 0.1 },
    { pitch: 1319, at: 0.09, fade: 0.22 },
  ],
  { volume: 0.6 },
);

export const engine = effect(
  [
    {
      wave: 'saw',
      pitch: 78,
      slide: 1.9,
      attack: 0.08,
      hold: 0.7,
      fade: 0.5,
      lowpass: [1100, 2200],
      vibrato: [0.04, 17],
    },
    { wave: 'noise', lowpass: 500, attack: 0.08, hold: 0.7, fade: 0.5, volume: 0.5, tremolo: [0.6, 28] },
  ],
  { volume: 0.6 },
);
export const carHorn = effect(
  [0, 0.24].flatMap((at) =>
    [370, 466].map((pitch) => ({
      wave: 'square' as const,
      at,
      pitch,
      attack: 0.015,
      hold: at ? 0.22 : 0.1,
      fade: 0.05,
      lowpass: 2200,
    })),
  ),
  { volume: 0.7 },
);
export const brake = effect(
  {
    wave: 'triangle',
    pitch: 1500,
    slide: 0.72,
    attack: 0.05,
    hold: 0.3,
    fade: 0.2,
    vibrato: [0.03, 38],
    highpass: 500,
  },
  { volume: 0.45 },
);
export const door = effect(
  [
    {
      wave: 'saw',
      pitch: 170,
      slide: 1.5,
      attack: 0.04,
      hold: 0.12,
      fade: 0.12,
      lowpass: 2000,
      tremolo: [0.8, 22],
      volume: 0.4,
    },
    { wave: 'noise', at: 0.3, lowpass: 1100, fade: 0.12, volume: 1.4 },
    { pitch: 150, slide: 0.6, at: 0.3, fade: 0.14, volume: 1.1 },
  ],
  { volume: 0.75 },
);
export const knock = effect(
  [0, 0.17, 0.34].flatMap((at) => [
    { at, pitch: 230, slide: 0.7, fade: 0.08 },
    { wave: 'noise' as const, at, lowpass: 1600, fade: 0.03, volume: 0.6 },
  ]),
  { volume: 0.75 },
);
export const steps = effect(
  [0, 0.26, 0.52, 0.78].map((at, i) => ({
    wave: 'noise' as const,
    at,
    lowpass: i % 2 ? 900 : 1150,
    highpass: 120,
    fade: 0.07,
  })),
  { volume: 0.5 },
);

export const punch = effect(
  [
    { pitch: 210, slide: 0.35, fade: 0.16, volume: 1.2 },
    { wave: 'noise', lowpass: [3800, 500], fade: 0.09 },
  ],
  { volume: 0.85 },
);
export const slap = effect({ wave: 'noise', lowpass: [7500, 1500], highpass: 500, fade: 0.09 }, { volume: 0.8 });
export const boom = effect(
  [
    { wave: 'noise', lowpass: [2400, 90], attack: 0.005, hold: 0.05, fade: 0.9 },
    { pitch: 110, slide: 0.3, hold: 0.05, fade: 0.6, volume: 1.1 },
  ],
  { volume: 0.95 },
);
export const crash = effect(
  [
    { wave: 'noise', lowpass: [9000, 1200], fade: 0.5 },
    ...[2100, 3170, 2660, 3900].map((pitch, i) => ({ at: 0.02 + i * 0.05, pitch, fade: 0.14, volume: 0.3 })),
  ],
  { volume: 0.8 },
);
const blow = (at: number) => [
  { wave: 'noise' as const, at, lowpass: 2600, highpass: 300, fade: 0.07, volume: 0.9 },
  { at, pitch: 190, slide: 0.5, fade: 0.1, volume: 0.9 },
  { at, pitch: 1240, fade: 0.12, volume: 0.18 },
];
/** Sawing, three blows, done. */
export const handiwork = effect(
  [
    ...[0.02, 0.36, 0.7].map((at, i) => ({
      wave: 'noise' as const,
      at,
      lowpass: i % 2 ? 3400 : 2500,
      highpass: 900,
      attack: 0.05,
      hold: 0.04,
      fade: 0.08,
      volume: 0.35,
    })),
    ...[0.2, 0.55, 0.9].flatMap(blow),
    ...[0, 4, 7, 12].map((note, i) => ({
      wave: 'triangle' as const,
      at: 1.25 + i * 0.06,
      pitch: 784 * 2 ** (note / 12),
      fade: 0.3,
      volume: 0.35,
    })),
  ],
  { volume: 0.7 },
);
export const laser = effect({ wave: 'triangle', pitch: 1500, slide: 0.14, fade: 0.22 }, { volume: 0.6 });
export const alarm = effect(
  { wave: 'triangle', pitch: 660, notes: [0, 5, 0, 5, 0, 5], step: 0.22, hold: 1.2, fade: 0.1, lowpass: 2600 },
  { volume: 0.6 },
);
export const magic = effect(
  [
    { pitch: 440, slide: 4, attack: 0.1, hold: 0.2, fade: 0.35, vibrato: [0.04, 9], volume: 0.6 },
    ...[0, 4, 7, 11, 14].map((tone, i) => ({
      at: 0.1 + i * 0.07,
      pitch: 1175 * 2 ** (tone / 12),
      fade: 0.28,
      volume: 0.5,
    })),
  ],
  { volume: 0.6, echo: [0.1, 0.35] },
);

/** Springy, for a jump or a comic fall. */
export const boing = effect(
  { wave: 'triangle', pitch: 190, slide: 2.1, hold: 0.1, fade: 0.35, vibrato: [0.16, 15] },
  { volume: 0.7 },
);
export const jump = effect({ wave: 'triangle', pitch: 300, slide: 2.3, fade: 0.17 }, { volume: 0.6 });
export const fall = effect(
  { pitch: 1150, slide: 0.2, attack: 0.02, hold: 0.5, fade: 0.2, vibrato: [0.012, 9] },
  { volume: 0.55 },
);
export const tada = effect([...horn(0, [4, 7, 12], 0.06), ...horn(0.17, [5, 9, 12, 17], 0.6)], {
  volume: 0.85,
  echo: [0.1, 0.2],
});
/** A sad little trumpet. */
export const wahWah = effect(
  [0, -1, -2, -3].map((tone, i) => ({
    wave: 'saw' as const,
    at: i * 0.34,
    pitch: 233 * 2 ** (tone / 12),
    attack: 0.04,
    hold: i === 3 ? 0.7 : 0.17,
    fade: i === 3 ? 0.35 : 0.09,
    lowpass: [500, 1900] as [number, number],
    vibrato: (i === 3 ? [0.035, 6] : [0.004, 5]) as [number, number],
  })),
  { volume: 0.75 },
);
export const kiss = effect(
  [
    { wave: 'noise', lowpass: [1800, 4800], highpass: 900, attack: 0.05, fade: 0.02, volume: 0.5 },
    { pitch: 900, slide: 1.9, at: 0.06, fade: 0.05 },
  ],
  { volume: 0.5 },
);
export const heart = effect(
  [0, 7, 12].map((tone, i) => ({ at: i * 0.1, pitch: 784 * 2 ** (tone / 12), attack: 0.01, fade: 0.35 })),
  { volume: 0.55, echo: [0.13, 0.35] },
);
const hand = (at: number, volume: number) => ({
  wave: 'noise' as const,
  at,
  lowpass: 3600,
  highpass: 750,
  fade: 0.035,
  volume,
});
export const applause = effect(
  Array.from({ length: 90 }, (_, i) =>
    hand(i * 0.021 + ((i * 7919) % 13) * 0.003, Math.min(1, (95 - i) / 40) * (0.5 + ((i * 31) % 10) / 18)),
  ),
  { volume: 0.6 },
);
