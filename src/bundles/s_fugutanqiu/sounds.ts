import { effect, voice } from '#engine';
import { pop, wahWah, whoosh } from '#engine/sound/presets';

const clang = (pitch: number, volume: number) => [
  { pitch, fade: 0.16, volume },
  { pitch: pitch * 2.76, fade: 0.07, volume: volume * 0.4 },
];

export const sounds = {
  'audio/球出现': pop,
  'audio/弹簧音效': effect(
    [
      { wave: 'triangle', pitch: 140, slide: 3.2, fade: 0.26, vibrato: [0.2, 26], volume: 0.9 },
      { wave: 'noise', at: 0.17, lowpass: [5000, 900], highpass: 300, fade: 0.09, volume: 0.8 },
      { pitch: 240, slide: 0.5, at: 0.17, fade: 0.1 },
    ],
    { volume: 0.7 },
  ),
  /** One notch of the spring while it is pulled. */
  'audio/弹簧拉紧': effect(
    { wave: 'triangle', pitch: 520, slide: 0.7, fade: 0.035, vibrato: [0.1, 60] },
    { volume: 0.35 },
  ),
  'audio/球碰撞': effect(
    [...clang(1480, 0.8), { wave: 'noise', lowpass: 5000, highpass: 900, fade: 0.02, volume: 0.5 }],
    { volume: 0.4 },
  ),
  'audio/球进洞': effect(
    [
      { pitch: 720, slide: 0.35, fade: 0.2, volume: 0.9 },
      { wave: 'noise', at: 0.1, lowpass: 1400, fade: 0.06 },
      { wave: 'triangle', at: 0.16, pitch: 784, notes: [0, 7], step: 0.07, hold: 0.08, fade: 0.2, volume: 0.5 },
    ],
    { volume: 0.65 },
  ),
  'audio/扣钱': wahWah,
  'audio/漩涡': whoosh,
  'audio/球进洞后女人音效': voice('弹珠姐', '哇！进啦！', 0.8),
};
