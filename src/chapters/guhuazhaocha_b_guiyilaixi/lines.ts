import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '00': ['news', '晚间新闻：小怪兽半夜串门，专吃零食。\n请把钱花在关门关窗上！', 4],
  '01': ['owner', '大铁门！让它敲到明年去！'],
  '02': ['owner', '窗户钉得牢牢的，蚊子也进不来！'],
  '03': ['owner', '电表换新的，今晚不怕黑啦！'],
  '05': ['owner', '沙发真软！可小怪兽也爱坐呀……'],
  '07': ['owner', '大冰箱！它闻着味儿就来了……'],
  '08': ['owner', '地窖盖紧了，别想从脚底下钻！'],
  '09': ['owner', '吊灯真亮，正好给小怪兽照路……'],
  '10': ['owner', '发财树真好看，可它不会抓怪兽……'],
  '11': ['owner', '金浴缸！难道请它来泡澡？'],
  '12': ['owner', '小鱼住上别墅了，我们还漏风呢……'],
  '13': ['owner', '屋顶补好了，不漏雨也不漏怪兽！'],
  '14': ['monster', '零食，我来啦！'],
} satisfies LevelLines;

export interface Part {
  line?: keyof typeof LINES;
  hint?: number;
}
/** Repairs by the names of their places. Later ones are tried first. */
export const PARTS: Record<string, Part> = {
  1: { line: '01', hint: 0 },
  2: { line: '02', hint: 1 },
  3: { hint: 2 },
  4: { line: '03', hint: 3 },
  5: { line: '05' },
  6: {},
  7: { line: '07' },
  8: { line: '08', hint: 4 },
  9: { line: '09' },
  10: { line: '10' },
  11: { line: '11' },
  12: { line: '12' },
  13: { line: '13', hint: 5 },
};
export const HINTS = [
  '把钱花在大门上',
  '把钱花在窗户上',
  '用锤子敲开右边开裂的墙',
  '墙里的电表也要换新的',
  '把钱花在地窖的盖子上',
  '把钱花在漏风的屋顶上',
];
