import { crash, knock, slide } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    bride: { pitch: 265, tone: 1.2, melody: 1.5 },
    groom: { pitch: 105, tone: 0.92, melody: 1 },
    change: { pitch: 240, tone: 1.15, melody: 0.7 },
    banlang: { pitch: 100, tone: 0.9, melody: 1.2 },
  }),
  'audio/撞门': knock,
  'audio/撞飞': crash,
  'audio/拉开': slide,
};
