import { door, knock, punch } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    mother: { pitch: 205, tone: 1.1, melody: 1.6 },
    girl: { pitch: 262, tone: 1.2, melody: 1.3 },
  }),
  'audio/敲门': knock,
  'audio/开门': door,
  'audio/撞飞': punch,
};
