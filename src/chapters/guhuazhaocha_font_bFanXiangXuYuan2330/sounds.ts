import { flip, magic, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    visitor: { pitch: 190, tone: 1.1, melody: 1.3 },
    deity: { pitch: 150, tone: 1, melody: 1 },
    heaven: { pitch: 80, tone: 0.85, melody: 0.6 },
  }),
  'audio/Z': magic,
  'audio/ZX': flip,
  'audio/move': whoosh,
};
