import type { LevelLines } from '../common/lines.ts';
import type { Sum } from '../kinds/runner/SumLevel.ts';

export const LINES = {
  tc_1: ['girl', '亲爱的，我加班加到头发都“下班”了……', 3.3],
  tc_2: ['boy', '你头顶比灯泡还亮！我眼睛受不了，分手！', 5],
  tc_3: ['runner', '哼！头发会长回来，你可回不来！', 5],
  tc_4: ['runner', '从今天起早睡早起，美给他看！', 4.1],
  tc_5: ['runner', '哇，我有刘海了！风一吹还会动！', 4.1],
  tc_6: ['runner', '皮肤滑得蚊子都站不稳！', 3.3],
  tc_7: ['runner', '连路边的小猫都回头看我！', 4],
  tc_8: ['runner', '今天的我，闪闪发光！', 2.5],
  tc_9: ['runner', '走，到年会上会会前男友！', 4.3],
  tc_10: ['host', '有请今晚最耀眼的女主角登场！', 3.8],
  tc_11: ['beau', '女神！咱们和好吧！', 3],
  tc_12: ['boy', '你怎么还是这个样子？灯都不用开了！', 4.8],
  tc_13: ['girl', '数字没选对，头发全没了！', 2],
  middle: ['girl', '两边都减分，从中间走就好了！', 2.5],
  missed: ['girl', '漏接、接错都不行，头发全没了！', 3.3],
  tc_14: ['beauty', '咦，你的假发飞了！原来你才是灯泡！', 4.7],
} satisfies LevelLines;

export const SUMS: Sum[] = [
  ['jia', 50],
  ['jian', 50],
  ['jia', 100],
  ['jia', 10],
  ['jia', 750],
  ['cheng', 4],
  ['cheng', 3.5],
  ['jia', 2950],
  ['cheng', 2.5],
  ['chu', 0.25],
  ['jian', 1000],
  ['jian', 100],
  ['cheng', 3],
  ['cheng', 6],
];
const ANSWERS = [
  '当前选择：+50',
  '当前选择：+100',
  '当前选择：x4',
  '当前选择：+2950',
  '当前选择：÷0.25',
  '当前在中间不做选择',
  '当前选择：x6',
];
export const HINTS = ANSWERS.map((answer) => `接住所有的生姜，黑芝麻，化妆品，\n避开所有的熬夜，压力，班味\n${answer}`);
