import { effect } from '#engine';
import { drumRoll } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES),
  'audio/横幅': drumRoll,
  'audio/大招': effect([
    { wave: 'noise', lowpass: [400, 5200], attack: 0.5, hold: 0.3, fade: 0.7 },
    { pitch: 90, slide: 1.8, attack: 0.3, fade: 0.8, volume: 0.5 },
  ]),
};
