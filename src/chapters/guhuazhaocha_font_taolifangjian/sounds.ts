import { effect } from '#engine';
import { alarm, boing, crash, door, flip, jump, magic, scrub } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    girl: { pitch: 275, tone: 1.22, melody: 1.4 },
    monster: { pitch: 95, tone: 0.88, melody: 0.8 },
  }),
  'audio/yin1': effect({ pitch: 170, slide: 0.6, fade: 0.12 }, { volume: 0.7 }),
  'audio/yin2': alarm,
  'audio/yin3': jump,
  'audio/yin5': flip,
  'audio/yin6': door,
  'audio/yin7': magic,
  'audio/yin8': scrub,
  'audio/yin9': boing,
  'audio/DaPo': crash,
};
