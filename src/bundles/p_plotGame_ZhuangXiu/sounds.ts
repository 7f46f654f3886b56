import { effect } from '#engine';
import { tada } from '#engine/sound/presets';

const blow = (at: number) => [
  { wave: 'noise' as const, at, below: 2600, above: 300, fade: 0.07, volume: 0.9 },
  { at, pitch: 190, slide: 0.5, fade: 0.1, volume: 0.9 },
  { at, pitch: 1240, fade: 0.12, volume: 0.18 },
];
/** Sawing, three blows, done. */
export const handiwork = effect(
  [
    ...[0.02, 0.36, 0.7].map((at, i) => ({
      wave: 'noise' as const,
      at,
      below: i % 2 ? 3400 : 2500,
      above: 900,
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

export const sounds = { 'audio/zhuangxiu': handiwork, 'audio/完工': tada };
