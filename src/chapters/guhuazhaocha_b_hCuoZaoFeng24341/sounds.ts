import { bubbles, door, handiwork, heart, knock, pop, scrub, slap, spray, squirt, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const wife = { pitch: 255, tone: 1.16, melody: 1.4 };
const husband = { pitch: 130, tone: 0.98, melody: 1.4 };
export const sounds = {
  ...voiceClips(LINES, { wife, admirer: wife, husband, back: husband, both: husband }),
  'audio/开门': door,
  'audio/关门': knock,
  'audio/冲水': spray,
  'audio/毛巾擦': scrub,
  'audio/倒奶': bubbles,
  'audio/搓澡': scrub,
  'audio/肥皂': bubbles,
  'audio/刷子': handiwork,
  'audio/针扎': pop,
  'audio/抹药': squirt,
  'audio/火罐': heart,
  'audio/烧火罐': whoosh,
  'audio/涂抹': squirt,
  'audio/连环掌': slap,
  'audio/甩泥巴': whoosh,
};
