import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  tc_1: ['girl', '前男友要来？当年他说我只会泡澡！'],
  tc_2: ['girl', '快放首变身神曲，我要美到他后悔！'],
  tc_3: ['man', '开门呀！我知道错了，我们和好吧！'],
  tc_4: ['girl', '浇浇水就长头发？早知道天天淋雨！'],
  tc_5: ['girl', '这口红……是用拖把涂的吗？'],
  tc_6: ['girl', '救命，我要飘起来啦！'],
  tc_7: ['girl', '糟糕，一泡水就现原形！'],
  tc_8: ['girl', '西瓜！美不美的，吃完再说！'],
  tc_9: ['girl', '腿变长了，看得真远！'],
  tc_10: ['girl', '魔镜，谁最美呀？'],
  tc_11: ['girl', '想和好？先给我剥一百个橘子！'],
  tc_12: ['girl', '等等，我还没准备好呀！'],
  tc_13: ['man', '女神！剥一千个都行！'],
} satisfies LevelLines;

export const HINTS = [
  '拖动音箱到水豚，放一首变身神曲',
  '点击洒水壶，头发自己长出来',
  '点击相机，美颜全开',
  '点击沙漏，变出沙漏身材',
  '点击剪刀，剪掉一身毛',
  '点击高跟鞋',
  '五样都选对，红裙子才合身',
];
/** No task has a line of its own: the choices bring theirs. */
export const REMARKS = HINTS.map(() => '');
