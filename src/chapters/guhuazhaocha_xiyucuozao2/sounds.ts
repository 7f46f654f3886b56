import { crash, engine, spray } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    dama: { pitch: 195, tone: 1.05, melody: 1.7 },
    girl: { pitch: 270, tone: 1.18, melody: 1.6 },
  }),
  'audio/80': crash,
  'audio/W': spray,
  'audio/DJ': engine,
};
