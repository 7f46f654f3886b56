import { effect, voice } from '#engine';
import { levelUp, success } from '#engine/sound/presets';

export const sounds = {
  'audio/增加子弹时播放': success,
  /** A cork leaves its barrel. */
  'audio/开枪音效': effect(
    [
      { pitch: 520, slide: 0.35, fade: 0.08 },
      { wave: 'noise', lowpass: [7000, 900], fade: 0.1, volume: 0.8 },
      { wave: 'triangle', at: 0.02, pitch: 150, slide: 0.5, fade: 0.12 },
    ],
    { volume: 0.6 },
  ),
  'audio/气球爆炸': effect(
    [
      { wave: 'noise', lowpass: [9000, 1500], highpass: 300, fade: 0.07 },
      { pitch: 700, slide: 0.2, fade: 0.09 },
      { wave: 'triangle', at: 0.06, pitch: 1047, notes: [0, 7], step: 0.06, hold: 0.06, fade: 0.18, volume: 0.35 },
    ],
    { volume: 0.8 },
  ),
  /** A cork on the wooden wheel. */
  'audio/打空': effect(
    [
      { wave: 'triangle', pitch: 260, slide: 0.55, fade: 0.07 },
      { wave: 'noise', lowpass: 1800, fade: 0.03, volume: 0.5 },
      { wave: 'triangle', at: 0.11, pitch: 330, slide: 0.6, fade: 0.05, volume: 0.4 },
    ],
    { volume: 0.6 },
  ),
  'audio/气球打中女人': voice('打靶小妹', '哎呀，别打我！', 0.9),
  'audio/难度升级': levelUp,
};
