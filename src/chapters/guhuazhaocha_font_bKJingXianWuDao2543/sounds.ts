import { coins, crash, levelUp, punch, wrong } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    girl: { pitch: 260, tone: 1.2, melody: 1.1 },
    teacher: { pitch: 115, tone: 0.95, melody: 1.2 },
    clown: { pitch: 320, tone: 1.3, melody: 1.8 },
    villain: { pitch: 105, tone: 0.9, melody: 1.5 },
  }),
  'audio/dingdang': coins,
  'audio/xuli': levelUp,
  'audio/dafei': punch,
  'audio/shibai': wrong,
  'audio/yin3': crash,
};
