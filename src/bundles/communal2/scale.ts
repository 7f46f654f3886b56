import { effect } from '#engine';
import { SCALE, stepName } from '#game/sound/RisingSound';

const step = (tone: number) =>
  effect(
    [
      { wave: 'triangle', pitch: 392 * 2 ** (tone / 12), slide: 1.02, fade: 0.16 },
      { pitch: 784 * 2 ** (tone / 12), fade: 0.09, volume: 0.4 },
    ],
    { volume: 0.5 },
  );

export const scale = Object.fromEntries(SCALE.map((tone, i) => [`audio/${stepName(i)}`, step(tone)]));
