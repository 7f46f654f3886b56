import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['chef', '人呢？快出来尝尝我的新菜，臭豆腐炖榴莲！'],
  '2': ['girl', '打死也不吃！快给我送点空气来！'],
  '3': ['chef', '找到你啦！来，张嘴，啊……'],
  '4': ['chef', '难道她不饿？那我自己吃……呕！'],
  '5': ['girl', '得救啦！他的菜比憋气可怕多了！'],
  '6': ['girl', '河豚哥，借口气，下次请你吃糖！'],
  '7': ['girl', '小号当吸管，吸气还带配乐！'],
  '8': ['girl', '水桶一扣，自带小单间！'],
  '9': ['girl', '把足球的气全吸光，球门安全了！'],
  '10': ['girl', '手风琴拉一下，我就喘一下！'],
  '11': ['girl', '终于来了一件正经装备！'],
  '12': ['girl', '珍珠奶茶的吸管，又粗又顺畅！'],
  '13': ['girl', '喂？妈，我在水里呢……哎呀，说漏嘴了！'],
  '14': ['girl', '芦苇秆，古装剧同款！'],
  '15': ['girl', '等等，气球太鼓了，我要浮上去啦！'],
  '16': ['girl', '漏气的气球，刚好慢慢吸！'],
} satisfies LevelLines;

/** Hints by the names of their things. */
export const HINTS: Record<string, string> = {
  1: '把河豚拖给女生',
  2: '把小号拖给女生',
  3: '把水桶拖给女生',
  4: '把足球拖给女生',
  5: '把手风琴拖给女生',
  6: '把潜水镜拖给女生',
  7: '把奶茶拖给女生',
  9: '把芦苇拖给女生',
  10: '先用竹笋扎破厨师的气球，再把气球拖给女生',
  drag_down: '厨师走后还会回来，快把女生往下拉回水里',
};

export interface Tool {
  says: keyof typeof LINES;
  /** How she breathes with it. */
  breathes: string;
  /** A picture beside her meanwhile. */
  help?: string;
  sound: string;
}
export const TOOLS: Record<string, Tool> = {
  1: { says: '6', breathes: '1a', help: '1a', sound: 'yin1' },
  2: { says: '7', breathes: '2a', sound: 'yin1' },
  3: { says: '8', breathes: '3a', help: '3a', sound: 'yin2' },
  4: { says: '9', breathes: '4a', sound: 'yin1' },
  5: { says: '10', breathes: '5a', sound: 'yin1' },
  6: { says: '11', breathes: '6a', sound: 'yin1' },
  7: { says: '12', breathes: '7a', sound: 'yin1' },
  9: { says: '14', breathes: '9a', sound: 'yin1' },
};
