import { crash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    girl: { pitch: 270, tone: 1.2, melody: 1.3 },
    guy: { pitch: 118, tone: 0.95, melody: 1.3 },
  }),
  'audio/抡大锤': crash,
};
