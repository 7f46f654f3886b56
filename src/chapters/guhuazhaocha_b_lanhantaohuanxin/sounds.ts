import { voice } from '#engine';
import { crash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 265, tone: 1.18, melody: 1.7 } }),
  'audio/crash': crash,
  'audio/喵': voice({ pitch: 620, tone: 1.5, melody: 1.6 }, '喵——', 0.7),
};
