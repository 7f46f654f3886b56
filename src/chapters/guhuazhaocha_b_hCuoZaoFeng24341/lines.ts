import type { LevelLines } from '../common/lines.ts';
import { STEPS, TOOLS } from './steps.ts';

export const LINES: LevelLines = {
  tc_1: ['wife', '老公，你后背这层泥，都能种萝卜了！'],
  tc_2: ['husband', '那就请老婆大人，给我搓个美背！'],
  tc_4: ['both', '哇！我的后背会发光啦！'],
  tc_5: ['both', '太好了，晚上停电就靠你了！'],
  tc_6: ['husband', '老婆——！你怎么飞走了！'],
  tc_9: ['back', '哎哟舒服！搓下来的泥，能捏个小人！'],
};
export const HINTS = STEPS.map(({ tool }) => `把${TOOLS[tool][0]}拖给后背`);
