import { effect } from '#engine';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    operator: { pitch: 215, tone: 1.15, melody: 0.8 },
    girl: { pitch: 275, tone: 1.22, melody: 1.3 },
    driver: { pitch: 100, tone: 0.9, melody: 1.3 },
    police: { pitch: 150, tone: 1, melody: 1 },
  }),
  'audio/刹车': effect(
    [
      { pitch: 1900, slide: 0.8, fade: 0.5 },
      { pitch: 2130, slide: 0.77, fade: 0.5 },
    ],
    { volume: 0.35 },
  ),
};
