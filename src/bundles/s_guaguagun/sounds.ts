import { effect, voice } from '#engine';
import { chest } from '#engine/sound/presets';

const thud = { pitch: 190, slide: 0.4, fade: 0.14 };
const GIRL = '瓜摊小妹';

export const sounds = {
  'audio/每次进入滚西瓜后2-5秒随机播放一次': voice(GIRL, '来滚西瓜呀，滚到哪块拿哪块！', 2.2),
  'audio/西瓜击中椅子播放': effect(
    [
      thud,
      { wave: 'triangle', at: 0.02, pitch: 420, slide: 0.6, fade: 0.09 },
      { wave: 'noise', lowpass: 2400, fade: 0.05 },
    ],
    { volume: 0.8 },
  ),
  'audio/西瓜击中女人': voice(GIRL, '哎哟喂！', 0.7),
  'audio/没中奖': voice(GIRL, '哎呀，没滚到！', 0.9),
  'audio/西瓜爆炸': effect(
    [
      { pitch: 240, slide: 0.25, fade: 0.22 },
      { wave: 'noise', lowpass: [6000, 500], attack: 0.005, fade: 0.36 },
      ...[0.14, 0.2, 0.29, 0.36].map((at, i) => ({ at, pitch: 360 + i * 90, slide: 2, fade: 0.07, volume: 0.3 })),
    ],
    { volume: 0.8 },
  ),
  /** Power that rises for two seconds. */
  'audio/蓄力': effect(
    { wave: 'triangle', pitch: 180, slide: 4, attack: 0.03, hold: 1.9, fade: 0.07, tremolo: [0.5, 14] },
    { volume: 0.3 },
  ),
  'audio/西瓜滚动': effect(
    [
      { wave: 'noise', lowpass: [500, 180], attack: 0.03, hold: 0.2, fade: 0.9, tremolo: [0.7, 13] },
      { pitch: 90, slide: 0.7, fade: 0.5, tremolo: [0.6, 13], volume: 0.6 },
    ],
    { volume: 0.7 },
  ),
  'audio/西瓜碰壁': effect([thud, { wave: 'noise', lowpass: 1200, fade: 0.03, volume: 0.5 }], { volume: 0.45 }),
  'audio/中奖': chest,
};
