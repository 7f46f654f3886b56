import { effect } from '#engine';
import { crash, fall, magic, sparkle, whoosh } from '#engine/sound/presets';

const fire = (rising: boolean) =>
  effect(
    [
      {
        wave: 'noise',
        lowpass: rising ? [500, 4200] : [4600, 400],
        attack: 0.15,
        hold: 0.5,
        fade: 0.5,
        tremolo: [0.3, 17],
      },
      { pitch: rising ? 90 : 260, slide: rising ? 2.6 : 0.35, attack: 0.1, hold: 0.5, fade: 0.4, volume: 0.6 },
    ],
    { volume: 0.7 },
  );

export const sounds = {
  'audio/传送门': magic,
  'audio/水灵珠出现': sparkle,
  /** Dizziness. */
  'audio/头晕': effect(
    [
      { pitch: 420, slide: 0.7, attack: 0.2, hold: 0.9, fade: 0.5, vibrato: [0.14, 3] },
      { pitch: 633, slide: 0.7, attack: 0.3, hold: 0.8, fade: 0.5, vibrato: [0.14, 2.4], volume: 0.5 },
    ],
    { volume: 0.45, echo: [0.16, 0.4] },
  ),
  'audio/丢出': whoosh,
  'audio/落地': crash,
  'audio/火飞天': fire(true),
  'audio/火落地': fire(false),
  'audio/钻进': fall,
};
