import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['girl', '敢惹本仙？八个头一起上！'],
  '2': ['hengfu', '“头全是假的，我其实是条小蚯蚓！”'],
  '3': ['hengfu', '捉妖师：那我就挨个儿问候一遍！'],
  '4': ['girl', '嗝……我怎么看见八个你？'],
  '5': ['girl', '别搓！我刚敷的蛇皮面膜！'],
  '6': ['girl', '哇，看清楚了……还是看不清比较好。'],
  '7': ['girl', '哎哟！木头的也这么疼！'],
  '8': ['girl', '镜子里的丑八怪是谁？！'],
  '9': ['girl', '冻、冻住了！我可是冷血动物！'],
  '10': ['girl', '辣辣辣！嘴里着火啦！'],
  '11': ['girl', '老鼠！快拿走！我从小就怕老鼠！'],
  '12': ['girl', '本仙有八个头，找到真的算你赢！'],
  '13': ['girl', '一股臭袜子味！你想熏死本仙？'],
} satisfies LevelLines;

/** Hints by the names of their tools. A tool without a hint makes her strike. */
export const HINTS: Record<string, string> = {
  1: '把雄黄酒给一个蛇头',
  2: '把肥皂给一个蛇头',
  3: '把眼镜给一个蛇头',
  4: '把木剑给一个蛇头',
  5: '把照妖镜给一个蛇头',
  6: '把冰块给一个蛇头',
  7: '把辣椒给一个蛇头',
  8: '把奶酪放到老鼠洞口，再把老鼠给蛇头',
};

interface Tool {
  sound: string;
  says: keyof typeof LINES;
}
export const TOOLS: Record<string, Tool> = {
  1: { sound: '', says: '4' },
  2: { sound: '', says: '5' },
  3: { sound: '', says: '6' },
  4: { sound: 'yin1', says: '7' },
  5: { sound: '', says: '8' },
  6: { sound: 'yin2', says: '9' },
  7: { sound: 'yin3', says: '10' },
  8: { sound: '', says: '11' },
  9: { sound: 'bianzi', says: '1' },
  10: { sound: '', says: '1' },
  11: { sound: 'nailao', says: '13' },
};
export const WHIP = '9';
export const CHEESE = '11';
export const RAT = '8';

/** Where her heads are, by name. */
export const HEADS: Record<string, { x: number; y: number }> = {
  1: { x: -290, y: -30 },
  2: { x: -250, y: 112 },
  3: { x: -128, y: 226 },
  4: { x: 14, y: 262 },
  5: { x: 158, y: 222 },
  6: { x: 284, y: 86 },
  7: { x: -92, y: 78 },
  8: { x: 88, y: 70 },
};
