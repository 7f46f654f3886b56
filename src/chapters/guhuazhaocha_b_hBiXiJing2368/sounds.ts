import { alarm, boing, handiwork, magic, punch, sparkle, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    owner: { pitch: 205, tone: 1.1, melody: 1.6 },
    old: { pitch: 150, tone: 0.85, melody: 0.9 },
    spirit: { pitch: 270, tone: 1.1, melody: 1.4 },
    new: { pitch: 150, tone: 1.02, melody: 1 },
    alarm: { pitch: 330, tone: 0.8, melody: 0.4 },
  }),
  'audio/shen': whoosh,
  'audio/start': magic,
  'audio/zhuang': punch,
  'audio/shen2': boing,
  'audio/liang': sparkle,
  'audio/voice1': handiwork,
  'audio/voice2': alarm,
};
