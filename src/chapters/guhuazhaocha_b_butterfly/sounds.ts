import { effect } from '#engine';
import {
  boing,
  bubble,
  engine,
  fall,
  flip,
  laser,
  magic,
  pop,
  scrub,
  sparkle,
  splash,
  spray,
  squirt,
  steps,
  tick,
  whoosh,
} from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const girl = { pitch: 290, tone: 1.25, melody: 1.4 };
export const sounds = {
  ...voiceClips(LINES, {
    girl,
    ask: girl,
    boy: { pitch: 165, tone: 1.05, melody: 1.3 },
    spider: { pitch: 190, tone: 0.9, melody: 1.6 },
  }),
  'audio/阳光照射': sparkle,
  'audio/掉落': fall,
  'audio/吸功大法': whoosh,
  'audio/烟雾': effect({ wave: 'noise', lowpass: [3200, 500], attack: 0.03, fade: 0.45 }, { volume: 0.6 }),
  'audio/空投': fall,
  'audio/魔法': magic,
  'audio/水枪': squirt,
  'audio/黄瓜拉皮': flip,
  'audio/打气筒': boing,
  'audio/剪刀': tick,
  'audio/生发水': bubble,
  'audio/火': spray,
  'audio/抽油烟机': engine,
  'audio/吃': pop,
  'audio/刮胡刀': scrub,
  'audio/电锯': engine,
  'audio/擀面杖': steps,
  'audio/扫描': laser,
  'audio/洗衣机': splash,
};
