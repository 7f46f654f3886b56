import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = voiceClips(LINES, {
  boy: { pitch: 122, tone: 0.95, melody: 1.3 },
  girl: { pitch: 262, tone: 1.18, melody: 1.3 },
  hengfu: { pitch: 110, tone: 0.92, melody: 0.8 },
});
