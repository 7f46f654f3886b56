import { bubble, ding, fall, phone, pop, splash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 270, tone: 1.2, melody: 1.4 }, chef: { pitch: 112, tone: 0.9, melody: 1.5 } }),
  'audio/right': ding,
  'audio/yin1': bubble,
  'audio/yin2': pop,
  'audio/yin3': phone,
  'audio/chushui': splash,
  'audio/shibai': fall,
};
