import { boing, crash, ding, fall, splash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    woman: { pitch: 250, tone: 1.18, melody: 1.4 },
    man: { pitch: 128, tone: 0.96, melody: 1.1 },
    kid: { pitch: 330, tone: 1.35, melody: 1.5 },
    yeye: { pitch: 108, tone: 0.9, melody: 0.7 },
    dianshi: { pitch: 225, tone: 1.1, melody: 1.6 },
  }),
  'audio/yin1': boing,
  'audio/right': ding,
  'audio/shibai': fall,
  'audio/hua': crash,
  'audio/shayu': splash,
};
