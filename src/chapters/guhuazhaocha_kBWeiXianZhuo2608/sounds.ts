import { effect, voice } from '#engine';
import { boing, crash, door, fall, knock, slide, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const clown = { pitch: 190, tone: 0.95, melody: 2 };
export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 270, tone: 1.2, melody: 1.5 }, clown, winner: clown }),
  'audio/yin1': door,
  'audio/yin2': boing,
  'audio/yin3': knock,
  'audio/yin4': whoosh,
  'audio/yin5': voice({ pitch: 250, tone: 0.8, melody: 1 }, '吧唧吧唧', 0.6),
  'audio/yin6': effect({ wave: 'saw', pitch: 130, slide: 0.5, fade: 0.5, lowpass: 700 }, { volume: 0.6 }),
  'audio/luoxia': fall,
  'audio/pashang': slide,
  'audio/luodi': crash,
  'audio/shibai': voice(clown, '哈哈哈哈哈！', 1),
};
