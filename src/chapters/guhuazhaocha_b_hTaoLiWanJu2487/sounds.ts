import { boing, chest, click, fall, jump, wahWah, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const clown = { pitch: 190, tone: 0.95, melody: 2 };
export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 270, tone: 1.2, melody: 1.5 }, clown, both: clown }),
  'audio/yin1': jump,
  'audio/yin2': click,
  'audio/yin3': boing,
  'audio/yin4': wahWah,
  'audio/yin5': chest,
  'audio/yin7': whoosh,
  'audio/zhuazi': fall,
};
