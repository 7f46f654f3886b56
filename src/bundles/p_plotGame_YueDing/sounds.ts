import { effect } from '#engine';
import { suspense } from '#engine/sound/musicPresets';
import { coins, engine, splash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES),
  'audio/逆袭bgm3': suspense,
  'audio/泼水': splash,
  'audio/挖掘机': engine,
  'audio/挖掘机丢钱': coins,
  /** Sand runs through an hourglass. */
  'audio/沙子': effect(
    { wave: 'noise', lowpass: 7000, highpass: 2600, attack: 0.05, hold: 1.4, fade: 0.05, tremolo: [0.3, 9] },
    { volume: 0.25, endless: true },
  ),
};
