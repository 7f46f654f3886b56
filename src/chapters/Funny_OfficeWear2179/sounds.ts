import { magic } from '#engine/sound/presets';
import { voicesOf } from '../common/lines.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...voicesOf(LINES, { girl: { pitch: 268, tone: 1.2, mood: 1.1 }, pupil: { pitch: 330, tone: 1.3, mood: 1.4 } }),
  'audio/闪光': magic,
};
