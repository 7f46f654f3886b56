import { voice } from '#engine';
import { alarm, click, phone, scrub } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const girl = { pitch: 265, tone: 1.2, melody: 1 };
export const sounds = {
  ...voiceClips(LINES, {
    girl,
    girl2: girl,
    girl_dream: { ...girl, melody: 0.5 },
    killer: { pitch: 105, tone: 0.92, melody: 0.9 },
    hengfu: { pitch: 140, tone: 1, melody: 0.6 },
  }),
  'audio/djfu': click,
  'audio/ling': phone,
  'audio/jingche': alarm,
  'audio/铲子': scrub,
  'audio/jianJiao': voice({ pitch: 420, tone: 1.3, melody: 2 }, '呀啊啊啊！', 0.9),
  'audio/jianJiaoNan': voice({ pitch: 240, tone: 1, melody: 2 }, '哇啊啊啊！', 0.9),
};
