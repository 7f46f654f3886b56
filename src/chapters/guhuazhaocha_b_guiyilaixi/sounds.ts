import { voice } from '#engine';
import { boom, crash, handiwork, knock, punch } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    owner: { pitch: 250, tone: 1.15, melody: 1.7 },
    news: { pitch: 140, tone: 1, melody: 0.7 },
    monster: { pitch: 90, tone: 0.9, melody: 1.8 },
  }),
  'audio/14': voice({ pitch: 90, tone: 0.9, melody: 2 }, LINES['14'][1], 1),
  'audio/撞门': knock,
  'audio/组合': boom,
  'audio/组合2': punch,
  'audio/砸墙': handiwork,
  'audio/玻璃': crash,
};
