import { knock, magic, message, pop, scrub, splash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 285, tone: 1.24, melody: 1.5 }, boy: { pitch: 165, tone: 1.05, melody: 1.2 } }),
  'audio/a1': message,
  'audio/a2': knock,
  'audio/voice1': pop,
  'audio/voice2': splash,
  'audio/voice3': magic,
  'audio/voice4': scrub,
};
