import { voice } from '#engine';
import { punch } from '#engine/sound/presets';
import { VOICES, voiceClips } from '#game/plot/voices';
import { runnerSounds } from '../kinds/runner/sounds.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...runnerSounds,
  ...voiceClips(LINES, {
    girl: { pitch: 240, tone: 1.16, melody: 1.3 },
    loser: { pitch: 240, tone: 1.16, melody: 0.6 },
    boy: VOICES.hero,
  }),
  'audio/guaiwu': voice({ pitch: 70, tone: 0.8, melody: 2 }, '嗷呜嗷呜！', 0.9),
  'audio/pifei': punch,
};
