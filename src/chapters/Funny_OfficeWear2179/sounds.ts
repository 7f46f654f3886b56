import { magic } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 268, tone: 1.2, melody: 1.1 }, pupil: { pitch: 330, tone: 1.3, melody: 1.4 } }),
  'audio/闪光': magic,
};
