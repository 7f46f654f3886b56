import type { LevelLines } from '../common/lines.ts';
import { STEPS, TOOLS } from './steps.ts';

/** What the back says before each step. One mistake loses, so each must fit a single tool. */
const WISHES = [
  '先冲一冲，全是土！',
  '水滴答答的，擦擦！',
  '又干又硬，来点奶香的！',
  '泡软了，使劲搓！',
  '搓下来一层泥，快冲掉！',
  '还有汗味儿……',
  '全是泡泡，刷起来！',
  '泡泡迷眼睛啦，快冲冲！',
  '这几颗痘痘，挑了它！',
  '嘶——快上药！',
  '药堆成山了，别用手抹！',
  '肩膀酸，拔一拔！',
  '一个个红圈圈，遮一遮！',
  '最后拍一拍，才吸收！',
];
export const wish = (step: number) => `wish${step + 1}`;

export const LINES: LevelLines = {
  tc_1: ['wife', '老公，你后背这层泥，都能种萝卜了！'],
  tc_2: ['husband', '那就请老婆大人，给我搓个美背！'],
  tc_4: ['both', '哇！我的后背会发光啦！'],
  tc_5: ['admirer', '太好了，晚上停电就靠你了！'],
  tc_6: ['husband', '老婆——！你怎么飞走了！'],
  tc_9: ['back', '哎哟舒服！搓下来的泥，能捏个小人！'],
  ...Object.fromEntries(WISHES.map((text, step) => [wish(step), ['back', text]])),
};
export const HINTS = STEPS.map(({ tool }) => `把${TOOLS[tool][0]}拖给后背`);
