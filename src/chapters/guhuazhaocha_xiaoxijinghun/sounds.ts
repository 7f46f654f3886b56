import { boing, click, ding, fall, flip, handiwork, pop, splash, spray, wahWah, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    killer: { pitch: 98, tone: 0.9, melody: 1.4 },
    girl: { pitch: 275, tone: 1.2, melody: 1.4 },
  }),
  'audio/right': ding,
  'audio/yin1': boing,
  'audio/shibai': fall,
  'audio/fanye': flip,
  'audio/click': click,
  'audio/铲子': handiwork,
  'audio/消除': pop,
  'audio/choushui': spray,
  'audio/youzou': whoosh,
  'audio/luoshui': splash,
  'audio/yihuo': wahWah,
};
