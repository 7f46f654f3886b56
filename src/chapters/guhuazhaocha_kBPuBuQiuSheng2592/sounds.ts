import { voice } from '#engine';
import { crash, fall, splash } from '#engine/sound/presets';
import { VOICES, voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { girl: VOICES.xs, rescuer: VOICES.hero, ashore: VOICES.hero }),
  'audio/yin1': voice({ pitch: 300, tone: 0.8, melody: 2 }, '嘎嘎嘎！', 0.7),
  'audio/yin2': splash,
  'audio/luoxia': fall,
  'audio/shayu': crash,
};
