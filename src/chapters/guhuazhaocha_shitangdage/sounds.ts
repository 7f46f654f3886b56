import { whoosh } from '#engine/sound/presets';
import { voicesOf } from '../common/lines.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...voicesOf(LINES, { leader: { pitch: 150, tone: 1.02, mood: 1.9 } }),
  'audio/D': whoosh,
};
