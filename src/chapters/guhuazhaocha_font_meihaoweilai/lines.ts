import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  tc_6: ['nver', '爸爸光想出门玩，家里还到处漏风！这十一张钞票，帮我们花在刀刃上吧！'],
  tc_10: ['mama', '玩去吧！这个家，我们自己撑！'],
  tc_12: ['mama', '他想出门玩？让举小旗的导游带走吧！'],
  tc_1: ['shu', '哇，老鼠洞也装上防盗门啦！'],
  tc_2: ['mama', '终于有张不会塌的床了！'],
  tc_3: ['mao', '喵！有鱼吃，我天天上班！'],
  tc_4: ['shu', '有奶酪，谁还偷东西呀！'],
  tc_5: ['gou', '汪！看家这事，包在我身上！'],
  tc_7: ['nver', '新书包！明天我要考一百分！'],
  tc_8: ['laowang', '这钱我拿去买菜，晚上一起吃火锅！'],
  tc_11: ['nver', '小动物也是家人，怎么能扔！'],
  tc_9: ['laowang', '我是肉铺老王，给你们送块肉来！'],
} satisfies LevelLines;

export const HINTS = [
  '爸爸只想出门玩？把他拖给举小旗的导游，送客！',
  '拖动钞票到破窗户',
  '拖动钞票到破门',
  '拖动钞票到老鼠洞',
  '拖动钞票到塌了的床',
  '拖动钞票到破墙壁',
  '拖动钞票到小猫',
  '拖动钞票到老鼠',
  '拖动钞票到小狗',
  '拖动钞票到妈妈',
  '拖动钞票到女儿',
  '赶走爸爸、修好门以后，点开门，再拖动钞票到肉铺老王',
];
/** Said after each task, in the order of the hints. */
export const REMARKS = ['tc_10', '', '', 'tc_1', 'tc_2', '', 'tc_3', 'tc_4', 'tc_5', '', 'tc_7', 'tc_8'] as const;
