import { effect } from '#engine';
import { boom, door, fall, knock, magic, punch, slide } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { bear: { pitch: 105, tone: 0.9, melody: 1.4 }, wife: { pitch: 262, tone: 1.2, melody: 1.3 } }),
  'audio/撞击': knock,
  'audio/voice1': effect({ wave: 'noise', lowpass: [3200, 500], attack: 0.03, fade: 0.45 }, { volume: 0.6 }),
  'audio/voice3': magic,
  'audio/voice4': boom,
  'audio/voice6': slide,
  'audio/开门': door,
  'audio/重击': punch,
  'audio/摔倒': fall,
};
