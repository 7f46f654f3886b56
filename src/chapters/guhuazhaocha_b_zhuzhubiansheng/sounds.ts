import { boom, fall, knock, magic, scrub, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    pig: { pitch: 160, tone: 1.05, melody: 1.4 },
    hero: { pitch: 125, tone: 0.95, melody: 1.4 },
    butcher: { pitch: 95, tone: 0.9, melody: 1.1 },
    fairy: { pitch: 275, tone: 1.25, melody: 1.2 },
    moon: { pitch: 210, tone: 1.1, melody: 0.8 },
    couple: { pitch: 275, tone: 1.25, melody: 1.3 },
  }),
  'audio/扔袋子': whoosh,
  'audio/敲门': knock,
  'audio/剪刀剪东西': scrub,
  'audio/进化': magic,
  'audio/刮胡刀': scrub,
  'audio/炸弹': boom,
  'audio/喷火': fall,
};
