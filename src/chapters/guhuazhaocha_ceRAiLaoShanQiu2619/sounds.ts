import { effect } from '#engine';
import { fall } from '#engine/sound/presets';
import { voicesOf } from '../common/lines.ts';
import { LINES } from './lines.ts';

export const sounds = {
  ...voicesOf(LINES, {
    girl: { pitch: 250, tone: 1.18, mood: 1.4 },
    news: { pitch: 140, tone: 1, mood: 0.7 },
  }),
  'audio/cuowu': effect([{ wave: 'triangle', pitch: 240, slide: 0.5, fade: 0.2 }], { volume: 0.7 }),
  'audio/shibai': fall,
};
