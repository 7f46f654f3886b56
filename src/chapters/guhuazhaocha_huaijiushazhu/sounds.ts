import { boing, crash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { boy: { pitch: 105, tone: 0.92, melody: 1.4 }, pig: { pitch: 310, tone: 1.3, melody: 1.6 } }),
  'audio/yiwen': boing,
  'audio/shazhu': crash,
};
