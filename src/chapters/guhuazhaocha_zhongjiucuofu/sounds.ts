import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = voiceClips(LINES, {
  boy: { pitch: 122, tone: 0.95, mood: 1.3 },
  girl: { pitch: 262, tone: 1.18, mood: 1.3 },
  hengfu: { pitch: 110, tone: 0.92, mood: 0.8 },
});
