import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['killer', '刚才还有人！快出来，给本船长洗袜子！'],
  '2': ['girl', '咕噜……憋不住了，快给我点能呼吸的！'],
  '3': ['killer', '好臭……咦？找到你啦！'],
  '4': ['killer', '哈哈，水干了！一人一盆袜子！'],
  '5': ['killer', '人呢？袜子得自己洗……哎哟，脚滑！'],
  '6': ['girl', '戴上泳镜，谁也追不上我！'],
  '7': ['girl', '一瓶空气，省着点吸！'],
  '8': ['girl', '河豚老师，借口气用用！'],
  '9': ['girl', '蛙蛙，教我换气！呱！'],
  '10': ['girl', '专业装备就是稳！'],
  '11': ['girl', '一袋新鲜空气，不加糖！'],
  '12': ['girl', '这空气……味道好浓……我忍！'],
  '13': ['girl', '避水珠！我在水里也能唱歌啦！'],
} satisfies LevelLines;

/** Hints by the names of their tools. */
export const HINTS: Record<string, string> = {
  1: '把潜水镜给最前面的女生',
  2: '把空瓶子给最前面的女生',
  3: '把河豚给最前面的女生',
  4: '把青蛙给最前面的女生',
  5: '把氧气瓶给最前面的女生',
  6: '把塑料袋给最前面的女生',
  7: '把红薯给船长吃，再把冒出来的绿云给最前面的女生',
  8: '点开藏宝图再收起来，用铲子挖开土堆，用船长的钥匙打开宝箱，把避水珠给最前面的女生',
};

/** Things for breathing. Each has a hint, her line, her way of swimming and a picture on her. */
export const TOOLS = Object.keys(HINTS);
export const lineOf = (tool: string) => `${Number(tool) + 5}` as keyof typeof LINES;
