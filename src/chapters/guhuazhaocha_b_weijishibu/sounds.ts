import { boing, boom, fall, knock, punch, slap } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { boy: { pitch: 185, tone: 1.08, melody: 1.5 }, girl: { pitch: 280, tone: 1.22, melody: 1.5 } }),
  'audio/hit': knock,
  'audio/变长': boing,
  'audio/缩短': fall,
  'audio/拉稀': boom,
  'audio/踢': punch,
  'audio/扇大比兜': slap,
};
