import { effect } from '#engine';

export const sounds = {
  'audio/扣碗': effect(
    [
      { pitch: 1180, fade: 0.12, volume: 0.7 },
      { pitch: 2950, fade: 0.06, volume: 0.35 },
      { wave: 'noise', lowpass: 4000, highpass: 900, fade: 0.03, volume: 0.5 },
    ],
    { volume: 0.5 },
  ),
  'audio/吃东西': effect(
    [0, 0.13, 0.26].map((at, i) => ({
      wave: 'noise' as const,
      at,
      lowpass: [1400 + i * 200, 3000] as [number, number],
      highpass: 500,
      attack: 0.03,
      fade: 0.08,
    })),
    { volume: 0.45 },
  ),
};
