import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['girl', '八胞胎掉进怪物家啦！快送我们从管道飞出去！'],
  '2': ['boss', '咦？八个朋友都走了，谁陪我下跳棋呀！'],
  '3': ['boss', '好香啊！是外卖到了吗？'],
  '4': ['girl', '三个气球，刚好一个我！'],
  '5': ['girl', '蹦得高，看得远，拜拜啦大块头！'],
  '6': ['girl', '大风大风吹起来，我是一朵蒲公英！'],
  '7': ['girl', '五、四、三……哎呀等不及，先飞了！'],
  '8': ['girl', '扫地我不会，骑扫帚我第一名！'],
  '9': ['girl', '爬梯子多踏实，还省了健身卡！'],
  '10': ['girl', '外星人叔叔，到我家门口停一下！'],
  '11': ['girl', '吃太饱，肚子咕噜噜……快往上推我一把！'],
  meFirst: ['girl', '先给我！我就站在管道下面！'],
} satisfies LevelLines;

/** Hints by the names of their tools. */
export const HINTS: Record<string, string> = {
  1: '把气球拖给女生',
  2: '把蹦床拖给女生',
  3: '把雨伞拖给女生',
  4: '把火箭拖给女生',
  5: '先点开门，再把扫帚拖给女生',
  6: '把梯子拖给女生',
  7: '把飞碟拖给女生',
  8: '先点开柜子，把汉堡拖给女生，等她吃饱后把她往上推',
};
export const PUSH = '她吃饱了，快把她往上推！';

export interface Tool {
  says: keyof typeof LINES;
  /** A picture beside her meanwhile. */
  help: string;
  /** How she leaves. */
  leaves: string;
  sound?: string;
  /** She takes off with the tool before her line, not after it. */
  atOnce?: boolean;
}
export const TOOLS: Record<string, Tool> = {
  1: { says: '4', help: '1a', leaves: 'go1' },
  2: { says: '5', help: '2a', leaves: 'go4' },
  3: { says: '6', help: '3a', leaves: 'go2' },
  4: { says: '7', help: '4a', leaves: 'go5', atOnce: true },
  5: { says: '8', help: '5a', leaves: 'go6', atOnce: true, sound: 'yin1' },
  6: { says: '9', help: '6a', leaves: 'go7' },
  7: { says: '10', help: '7a', leaves: 'go8', atOnce: true, sound: 'yin2' },
};
