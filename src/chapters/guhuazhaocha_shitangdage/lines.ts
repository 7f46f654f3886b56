import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  A: ['leader', '饭可以慢慢吃，舞必须马上跳！全食堂跟我走！'],
  C: ['leader', '姑娘先别急！那棵大树碍事，请你去搬开！'],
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
export const HINTS = {
  drumstick: '屠夫饿得跳不动，给他一只鸡腿',
  coffee: '外卖员站着睡着了，给他一杯热咖啡',
  clock: '把爷爷手里的闹钟举到他耳边',
  drum: '琴师手痒，给她一面鼓',
  extinguisher: '厨师的锅着火了，快用灭火器',
  speaker: '把领舞的音响放到墙上的画前',
  lady: '让画里的姑娘去会一会那棵树',
  balloon: '把树上掉下来的气球还给小女孩',
};
/** Hints by the names of the things that free somebody. */
export const HINT_OF: Record<string, string> = {
  1: HINTS.drumstick,
  2: HINTS.coffee,
  3: HINTS.clock,
  4: HINTS.drum,
  5: HINTS.extinguisher,
  6: HINTS.lady,
  7: HINTS.balloon,
};
