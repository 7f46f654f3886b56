import { effect } from '#engine';
import { suspense } from '#engine/sound/musicPresets';
import { flip, sparkle, tick } from '#engine/sound/presets';

export const sounds = {
  'audio/危机bgm': suspense,
  'audio/翻页': flip,
  'audio/找到线索': sparkle,
  'audio/没有': tick,
  'audio/扶正': effect([
    { wave: 'noise', lowpass: 900, fade: 0.12, volume: 0.8 },
    { pitch: 150, slide: 1.8, at: 0.05, hold: 0.08, fade: 0.25, vibrato: [0.14, 14] },
  ]),
};
