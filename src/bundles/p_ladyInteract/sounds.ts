import { effect, voice } from '#engine';
import { kiss, levelUp, pop, success } from '#engine/sound/presets';

/** Paper, a ribbon, then a sparkle. */
const unwrap = effect(
  [
    { wave: 'noise', lowpass: [2400, 6500], highpass: 900, attack: 0.03, fade: 0.14, volume: 0.45 },
    ...[0, 4, 7, 12].map((tone, i) => ({ at: 0.1 + i * 0.06, pitch: 1047 * 2 ** (tone / 12), fade: 0.3, volume: 0.7 })),
  ],
  { volume: 0.6, echo: [0.1, 0.3] },
);

export const sounds = {
  'audio/礼物': unwrap,
  'audio/亲嘴': kiss,
  'audio/升级': levelUp,
  /** She giggles. */
  'audio/娇喘1': voice({ pitch: 290, tone: 1.2, melody: 1.8 }, '嘻嘻嘻嘻', 0.7),
  'audio/信息框出现': pop,
  'audio/解锁': success,
};
