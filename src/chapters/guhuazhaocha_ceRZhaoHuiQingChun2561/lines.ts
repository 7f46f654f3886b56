import type { LevelLines } from '../common/lines.ts';
import type { Sum } from '../kinds/runner/SumLevel.ts';

export const LINES = {
  '1': ['man', '大妹子，一起去公园下棋、领鸡蛋吗？', 3.9],
  '2': ['girl', '谁是大妹子！我的心才十八岁！', 3.5],
  '3': ['man', '姑娘，你见过一位七十岁的奶奶吗？', 3.5],
  '4': ['lad', '哇，我也年轻了！', 1],
  '5': ['girl', '呀，年纪没调准！', 2.3],
  '6': ['man', '心是十八了，脸还没跟上！', 2.2],
  half: ['man', '多了半岁，凑不成十八！单数可别减半！', 3.2],
  doubled: ['man', '越乘越老！两边都不好，就从中间走嘛！', 3],
  '7': ['man', '小朋友，你家大人呢？先把鼻涕擦一擦！', 4.1],
} satisfies LevelLines;

export const SUMS: Sum[] = [
  ['jian', 3],
  ['jia', 3],
  ['jian', 5],
  ['jia', 5],
  ['chu', 1],
  ['cheng', 2],
  ['cheng', 0.5],
  ['chu', 0.5],
  ['cheng', 2],
  ['cheng', 4],
  ['jian', 3],
  ['jia', 3],
  ['cheng', 1, '√1'], // as the hint calls it
  ['cheng', 0],
];
const RULE = '时钟、枸杞减少1岁，\n炸鸡、毒蘑菇增加1岁\n帮助奶奶保持18岁\n';
export const HINTS = ['-3', '-5', '÷1', '×0.5', '×2', '-3', '×√1'].map((answer) => `${RULE}当前选择：${answer}`);
export const NEITHER = `${RULE}当前在中间不做选择`;
