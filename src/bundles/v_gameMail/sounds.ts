import { effect } from '#engine';
import { cash, message } from '#engine/sound/presets';

export const sounds = {
  'audio/接受短信音效': message,
  /** A soft swish upwards. */
  'audio/主角发信息播放': effect(
    [
      { pitch: 520, slide: 1.9, attack: 0.01, fade: 0.12 },
      { wave: 'noise', lowpass: [900, 5200], highpass: 500, attack: 0.05, fade: 0.12, volume: 0.35 },
    ],
    { volume: 0.6 },
  ),
  'audio/短信里领取转账播放': cash,
};
