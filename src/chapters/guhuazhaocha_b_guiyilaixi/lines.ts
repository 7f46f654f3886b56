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

/** What is said of repairs, by the names of their places. Later ones are tried first. */
export const PARTS: Record<string, keyof typeof LINES | ''> = {
  1: '01',
  2: '02',
  3: '',
  4: '03',
  5: '05',
  6: '',
  7: '07',
  8: '08',
  9: '09',
  10: '10',
  11: '11',
  12: '12',
  13: '13',
};
/** Hints by the names of the places that matter. */
export const HINTS: Record<string, string> = {
  1: '把钱花在大门上',
  2: '把钱花在窗户上',
  3: '用锤子敲开右边开裂的墙',
  4: '墙里的电表也要换新的',
  8: '把钱花在地窖的盖子上',
  13: '把钱花在漏风的屋顶上',
};
