import { effect } from '#engine';
import { boing, boom, magic, message, scrub, sparkle, splash, success } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 265, tone: 1.18, melody: 1.4 }, man: { pitch: 140, tone: 0.97, melody: 1.3 } }),
  'audio/消息': message,
  'audio/bianshen': magic,
  'audio/撞门': effect({ pitch: 170, slide: 0.6, fade: 0.14 }, { volume: 0.7 }),
  'audio/踹门': boom,
  'audio/闪光': sparkle,
  'audio/浇水': splash,
  'audio/砸头': boing,
  'audio/剪刀剪东西': scrub,
  'audio/拍照': success,
};
