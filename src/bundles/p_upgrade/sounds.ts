import { effect } from '#engine';

/** Half tones of the scale that a held button climbs. */
const SCALE = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24, 26];
export const STEPS = SCALE.length;

const step = (tone: number) =>
  effect(
    [
      { wave: 'triangle', pitch: 440 * 2 ** (tone / 12), slide: 1.02, fade: 0.16 },
      { pitch: 880 * 2 ** (tone / 12), fade: 0.09, volume: 0.4 },
    ],
    { volume: 0.6 },
  );

export const sounds = Object.fromEntries(SCALE.map((tone, i) => [`audio/音阶${i + 1}`, step(tone)]));
