import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  A: ['leader', '饭可以慢慢吃，舞必须马上跳！全食堂跟我走！'],
  B: ['leader', '跳得好！今天每人……多加一块肉！'],
} satisfies LevelLines;

/** Where the next one dances, seen from the leader, and how far in front. */
export const PLACES = [
  { x: 0, y: 160, step: 0 },
  { x: -180, y: 0, step: 4 },
  { x: -180, y: 160, step: 1 },
  { x: -360, y: 0, step: 5 },
  { x: -360, y: 160, step: 2 },
  { x: -540, y: 160, step: 3 },
  { x: -540, y: 0, step: 6 },
];
export const SPEAKER_HINT = 5;
export const HINT_OF: Record<string, number> = { 1: 0, 2: 1, 3: 2, 4: 3, 5: 4, 6: 6, 7: 7 };
export const HINTS = [
  '屠夫饿得跳不动，给他一只鸡腿',
  '外卖员站着睡着了，给他一杯热咖啡',
  '把爷爷手里的闹钟举到他耳边',
  '琴师手痒，给她一面鼓',
  '厨师的锅着火了，快用灭火器',
  '把领舞的音响放到墙上的画前',
  '让画里的姑娘去会一会那棵树',
  '把树上掉下来的气球还给小女孩',
];
