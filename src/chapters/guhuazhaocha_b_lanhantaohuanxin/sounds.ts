import { crash } from '#engine/sound/presets';
import { voicesOf } from '../common/lines.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...voicesOf(LINES, { girl: { pitch: 265, tone: 1.18, mood: 1.7 } }),
  'audio/crash': crash,
};
