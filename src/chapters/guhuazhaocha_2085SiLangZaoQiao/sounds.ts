import { coins, crash, engine, handiwork, laser, punch, slap, splash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, { emperor: { pitch: 118, tone: 0.95, melody: 1.1 } }),
  'audio/铅笔绘图': handiwork,
  'audio/机器运作': engine,
  'audio/重物': punch,
  'audio/金属碰撞': slap,
  'audio/电焊': laser,
  'audio/倒水': splash,
  'audio/爆金币': coins,
  'audio/坍塌': crash,
};
