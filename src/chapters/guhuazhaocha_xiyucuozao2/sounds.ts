import { crash, engine, spray } from '#engine/sound/presets';
import { voicesOf } from '../common/lines.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...voicesOf(LINES, {
    dama: { pitch: 195, tone: 1.05, mood: 1.7 },
    girl: { pitch: 270, tone: 1.18, mood: 1.6 },
  }),
  'audio/80': crash,
  'audio/W': spray,
  'audio/DJ': engine,
};
