import { whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { leader: { pitch: 150, tone: 1.02, melody: 1.9 } }),
  'audio/D': whoosh,
};
