import { effect, voice } from '#engine';
import { alarm, ding, fall, phone } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    girl: { pitch: 255, tone: 1.18, melody: 1.3 },
    killer: { pitch: 98, tone: 0.88, melody: 1.4 },
    hengfu: { pitch: 140, tone: 1, melody: 0.7 },
  }),
  'audio/right': ding,
  'audio/铲子': effect(
    { wave: 'noise', lowpass: [2600, 700], highpass: 300, attack: 0.02, fade: 0.2 },
    { volume: 0.8 },
  ),
  'audio/shouji': phone,
  'audio/zhushi': alarm,
  'audio/shibai': fall,
  'audio/jianJiao': voice({ pitch: 400, tone: 1.3, melody: 2 }, '不要洗碗啊！', 1),
};
