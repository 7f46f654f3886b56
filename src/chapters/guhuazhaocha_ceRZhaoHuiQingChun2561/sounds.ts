import { bell, coin } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { runnerSounds } from '../kinds/runner/sounds.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...runnerSounds,
  ...voiceClips(LINES, {
    man: { pitch: 115, tone: 0.94, melody: 1.3 },
    lad: { pitch: 165, tone: 1.05, melody: 1.2 },
    girl: { pitch: 220, tone: 1.12, melody: 1.3 },
  }),
  'audio/shizhong': bell,
  'audio/gouqi': coin,
};
