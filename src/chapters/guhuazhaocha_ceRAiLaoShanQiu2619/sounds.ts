import { voiceClips } from '#game/plot/voices';
import { runnerSounds } from '../kinds/runner/sounds.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...runnerSounds,
  ...voiceClips(LINES, {
    girl: { pitch: 250, tone: 1.18, melody: 1.4 },
    news: { pitch: 140, tone: 1, melody: 0.7 },
  }),
};
