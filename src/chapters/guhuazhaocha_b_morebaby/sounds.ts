import { voice } from '#engine';
import { door } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    mother: { pitch: 255, tone: 1.15, melody: 1.6 },
    father: { pitch: 155, tone: 1, melody: 1.2 },
    cat: { pitch: 330, tone: 1.3, melody: 0.8 },
    lady: { pitch: 225, tone: 1.12, melody: 0.5 },
    grandpa: { pitch: 115, tone: 0.95, melody: 1 },
    spider: { pitch: 290, tone: 1.25, melody: 1.6 },
    gourd: { pitch: 360, tone: 1.3, melody: 1.8 },
    grandma: { pitch: 205, tone: 1.08, melody: 1.3 },
    robot: { pitch: 240, tone: 0.9, melody: 0.1 },
    plant: { pitch: 185, tone: 1.1, melody: 0.6 },
  }),
  'audio/door': door,
  'audio/15': voice({ pitch: 400, tone: 1.2, melody: 2 }, '咯咯哒！', 0.9),
};
