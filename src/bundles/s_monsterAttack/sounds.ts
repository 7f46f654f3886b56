import { effect } from '#engine';
import { battle } from '#engine/sound/musicPresets';
import { boom, chest, pop, punch, tick } from '#engine/sound/presets';

export const sounds = {
  'audio/怪物突袭bgm': battle,
  'audio/拿起水杯': pop,
  'audio/开锁': chest,
  'audio/怪物死亡': effect(
    [
      { wave: 'noise', lowpass: [2600, 500], fade: 0.12, volume: 0.8 },
      { pitch: 360, slide: 0.35, fade: 0.11, volume: 0.7 },
      { at: 0.04, pitch: 900, slide: 1.7, fade: 0.06, volume: 0.25 },
    ],
    { volume: 0.32 },
  ),
  'audio/波数刷新时播放': effect(
    [0, 0.16].map((at, i) => ({ wave: 'saw' as const, at, pitch: i ? 294 : 220, attack: 0.02, hold: 0.1, fade: 0.16 })),
    { volume: 0.3, echo: [0.12, 0.25] },
  ),
  'audio/水分裂播放': effect({ pitch: 720, slide: 1.9, fade: 0.07 }, { volume: 0.18 }),
  'audio/开水枪音效': effect({ wave: 'noise', lowpass: [5200, 1600], highpass: 700, fade: 0.07 }, { volume: 0.16 }),
  'audio/导弹发射': effect(
    [
      { wave: 'noise', lowpass: [600, 3800], highpass: 200, attack: 0.02, fade: 0.16 },
      { pitch: 240, slide: 2.2, fade: 0.12, volume: 0.4 },
    ],
    { volume: 0.22 },
  ),
  'audio/baozha': boom,
  'audio/男主受击': punch,
  'audio/铁甲出现': effect(
    [
      { wave: 'noise', lowpass: [4000, 300], attack: 0.3, fade: 0.14, volume: 0.6 },
      { at: 0.44, pitch: 90, slide: 0.5, fade: 0.5 },
      { at: 0.44, wave: 'noise', lowpass: 900, fade: 0.35 },
      ...[0.7, 0.82, 0.94].map((at, i) => ({
        at,
        wave: 'triangle' as const,
        pitch: 660 + i * 220,
        fade: 0.12,
        volume: 0.5,
      })),
    ],
    { volume: 0.8 },
  ),
  'audio/进池': tick,
};
