import { effect, voice } from '#engine';
import { battle, cheerful, comic, festive, romance, suspense } from '#engine/sound/musicPresets';
import {
  click,
  crash,
  ding,
  fall,
  fanfare,
  flip,
  knock,
  magic,
  pop,
  success,
  tick,
  wahWah,
  whoosh,
} from '#engine/sound/presets';
import { gemMusic } from '#game/gems/sounds';
import { palace } from './palace.ts';

/** Sounds that all levels share, and the music of their list. */
export const sounds = {
  'audio/说书bgm': comic,
  'audio/2619bgm': suspense,
  'audio/2367bgm': cheerful,
  'audio/2481bgm1': suspense,
  'audio/2633bgm': battle,
  'audio/2550bgm': romance,
  'audio/2558bgm': cheerful,
  'audio/2643bgm': gemMusic,
  'audio/2657bgm': cheerful,
  'audio/2543bgm': comic,
  'audio/2369bgm': comic,
  'audio/2504bgm': suspense,
  'audio/2483bgm': palace,
  'audio/bgm': cheerful,
  'audio/bgm嫁': festive,
  'audio/2388bgm': suspense,
  'audio/2399bgm': suspense,
  'audio/bgm_2348': festive,
  'audio/bgm2434': cheerful,
  'audio/物品拖动音效': click,
  'audio/2596bgm': comic,
  'audio/2547bgm': suspense,
  'audio/2572bgm': suspense,
  'audio/2592bgm1': cheerful,
  'audio/2581bgm': festive,
  'audio/2611bgm': comic,
  'audio/成功': fanfare,
  'audio/失败': wahWah,
  'audio/读秒': tick,
  'audio/right': ding,
  'audio/yes': ding,
  'audio/点击': click,
  'audio/嘟嘟': pop,
  'audio/没人要': effect(
    [
      { pitch: 330, fade: 0.09 },
      { at: 0.11, pitch: 247, fade: 0.14 },
    ],
    { volume: 0.5 },
  ),
  'audio/锤子': knock,
  'audio/花瓶碎': crash,
  'audio/shibai': fall,
  'audio/正确2131': ding,
  'audio/成功2062': success,
  'audio/消除': pop,
  'audio/fanye': flip,
  'audio/bianshenUp': magic,
  'audio/飞出': whoosh,
  'audio/点击笔画': click,
  'audio/敲门声': knock,
  'audio/烟雾': effect({ wave: 'noise', lowpass: [3200, 500], attack: 0.03, fade: 0.45 }, { volume: 0.6 }),
  'audio/jianJiao': voice({ pitch: 420, tone: 1.3, melody: 2 }, '呀啊啊啊！', 0.9),
  'audio/jianJiaoNan': voice({ pitch: 240, tone: 1, melody: 2 }, '哇啊啊啊！', 0.9),
};

type Names = { [Path in keyof typeof sounds as Path extends `audio/${infer Name}` ? Name : never]: true };
declare module '#game/sound/AudioManager' {
  interface SharedSounds extends Names {}
}
