import { door, punch } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    nver: { pitch: 320, tone: 1.3, melody: 1.4 },
    mama: { pitch: 245, tone: 1.15, melody: 1 },
    mao: { pitch: 350, tone: 1.3, melody: 1.2 },
    shu: { pitch: 430, tone: 1.4, melody: 1.8 },
    gou: { pitch: 170, tone: 1, melody: 1.8 },
    laowang: { pitch: 115, tone: 0.92, melody: 1.3 },
  }),
  'audio/撞飞': punch,
  'audio/开门': door,
};
