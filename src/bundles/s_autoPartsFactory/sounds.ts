import { effect } from '#engine';
import { boom, drumRoll, engine, fanfare, scrub, success, tick, wahWah } from '#engine/sound/presets';

const clang = (pitch: number, at = 0, volume = 0.8) => [
  { at, pitch, fade: 0.2, volume },
  { at, pitch: pitch * 2.76, fade: 0.08, volume: volume * 0.4 },
];

export const sounds = {
  'audio/吸住': tick,
  'audio/松开': effect({ pitch: 520, slide: 0.45, fade: 0.14 }, { volume: 0.45 }),
  'audio/落地': effect(
    [
      { pitch: 170, slide: 0.5, fade: 0.12, volume: 1.1 },
      { wave: 'noise', lowpass: [2600, 600], fade: 0.05, volume: 0.7 },
      ...clang(880, 0, 0.18),
    ],
    { volume: 0.6 },
  ),
  'audio/合成': effect([{ wave: 'noise', lowpass: 6000, highpass: 1200, fade: 0.03 }, ...clang(1180, 0, 0.5)], {
    volume: 0.4,
  }),
  'audio/闪电': effect(
    [
      { wave: 'noise', lowpass: [9000, 1600], highpass: 500, fade: 0.26, tremolo: [0.8, 40] },
      { wave: 'saw', pitch: 900, slide: 0.2, fade: 0.2, lowpass: 3000, volume: 0.5 },
      ...clang(740, 0.16, 0.9),
    ],
    { volume: 0.7, echo: [0.1, 0.25] },
  ),
  'audio/爆炸': boom,
  'audio/擦除': scrub,
  'audio/重启': engine,
  'audio/装满': wahWah,
  'audio/造好': fanfare,
  'audio/转盘': drumRoll,
  'audio/中奖': success,
};
