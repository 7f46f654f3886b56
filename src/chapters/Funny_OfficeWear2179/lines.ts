import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  tc_1: ['girl', '帮我选一下今天上班穿什么吧。', 2.2],
  tc_6: ['girl', '左还是右', 1],
  tc_4: ['girl', '我选左', 0.8],
  tc_5: ['girl', '我选右', 0.8],
  tc_3: ['pupil', '你还蛮懂穿搭的么....', 2],
  tc_2: ['pupil', '穿成这样怎么给学生上课啊', 2.4],
} satisfies LevelLines;
