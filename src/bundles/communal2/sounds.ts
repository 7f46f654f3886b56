import { applause, chest, click, coins, levelUp, message } from '#engine/sound/presets';
import { scale } from './scale.ts';

export const sounds = {
  'audio/通用点击音效': click,
  'audio/金钱宝箱': chest,
  'audio/升级音效': levelUp,
  'audio/接受短信音效': message,
  'audio/任务条': coins,
  'audio/喝彩': applause,
  ...scale,
};
