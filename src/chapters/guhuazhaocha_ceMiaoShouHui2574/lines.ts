import type { LevelLines } from '../common/lines.ts';
import type { Board } from '../kinds/runner/RunnerLevel.ts';

export const LINES = {
  '1': ['man', '老伴儿，快帮我压压腿！', 3],
  '2': ['wife', '你这老腿比干柴还硬，还想学人家劈叉？', 5.2],
  '3': ['doctor', '腿断啦！送去治疗！', 2.6],
  '4': ['ghost', '庸医！越治越轻，我都飘起来啦！', 3.4],
  '5': ['wife', '瞧你这副模样！药要接全、选对，绷带要扔掉！', 4.4],
  '6': ['wife', '小伙子，你看见我家老头子了吗？', 3.7],
  '7': ['young', '来，我再帮你压压腿！', 1.8],
  '8': ['doctor', '恭喜，可以出院啦！', 2],
  itches: ['patient', '腿好了，裹得好痒！谁帮我拆了它？'],
  wrapped: ['patient', '裹成粽子啦！拆不下来，出不了院啦！'],
} satisfies LevelLines;

const GOODS: Record<number, string> = {
  1: '匀速推床',
  2: '漂移飙车',
  3: '吊瓶',
  4: '吊奶茶',
  5: '吸氧',
  6: '吹风扇',
  7: '吃药',
  8: '吃烤肉',
  9: '创可贴',
  10: '绷带',
  11: '手术刀',
  12: '敷面膜',
  14: '大木桶',
  15: '西装',
};
const PAIRS = [
  [1, 2],
  [3, 4],
  [5, 6],
  [7, 8],
  [9, 10],
  [11, 12],
  [15, 14],
];
const RIGHT = [1, 3, 5, 7, 10, 11, 15];
const half = (picture: number) => ({ picture, word: GOODS[picture] });
export const BOARDS: Board[] = PAIRS.map(([first, second]) => [half(first), half(second)]);
export const ANSWERS = RIGHT.map((picture) => `girl${picture}`);

const RULE = '接住所有绷带、药丸\n躲开所有毒蘑菇、病毒\n';
export const HINTS = RIGHT.map((picture, turn) =>
  turn < 6 ? `${RULE}选择${GOODS[picture]}` : `${RULE}把爷爷腿上的绷带拖走扔掉，再选择${GOODS[picture]}`,
);
