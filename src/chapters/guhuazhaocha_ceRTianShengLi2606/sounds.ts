import { applause, boing, coin, jump, punch, sparkle, wahWah, whoosh, wrong } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const girl = { pitch: 245, tone: 1.18, melody: 1.3 };
const boy = { pitch: 150, tone: 1, melody: 1.2 };

export const sounds = {
  ...voiceClips(LINES, {
    girl,
    runner: girl,
    beauty: girl,
    boy,
    beau: boy,
    host: { pitch: 200, tone: 1.1, melody: 1.4 },
  }),
  'audio/yin1': punch,
  'audio/yin2': jump,
  'audio/yin3': coin,
  'audio/yin4': sparkle,
  'audio/yin5': wrong,
  'audio/yin6': boing,
  'audio/yin7': wahWah,
  'audio/yin8': whoosh,
  'audio/yin9': applause,
};
