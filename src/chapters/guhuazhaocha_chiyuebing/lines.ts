import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['woman', '中秋大促销，我抢到一个特大号月饼！'],
  '2': ['man', '冰箱放不下，大家快帮忙吃掉！'],
  '3': ['woman', '这盆花什么时候长牙了？！'],
  '4': ['woman', '鱼缸里……怎么有背鳍？！'],
  '5': ['woman', '我不行了，再吃就要滚起来啦！'],
  '6': ['woman', '吃完啦！一块都没浪费！'],
  '7': ['man', '老婆，其实……我也买了一个。'],
  '8': ['yeye', '想当年，一块月饼八个人分，真香！'],
  '9': ['dianshi', '感谢观众投喂，广告之后更精彩！'],
  '10': ['woman', '柜子也馋了？好吧，分你一块！'],
  '11': ['woman', '招财大仙吃好，红包可要大一点！'],
  '12': ['woman', '就吃一块，我在减肥呢！'],
  again: ['woman', '说好只吃一块的！这下要撑坏了！'],
  '13': ['man', '五仁的！真男人就吃五仁！'],
  '14': ['kid', '这月饼，比我的脸还圆！'],
  '15': ['woman', '小猫吃完这块，我就抱不动它了！'],
} satisfies LevelLines;

export const HINTS = {
  wife: '给妻子吃一块月饼，只能吃一块',
  husband: '给丈夫吃一块月饼',
  child: '给孩子吃一块月饼',
  cat: '给小猫吃一块月饼',
  star: '给电视里的明星吃一块月饼',
  grandfather: '给画像里的爷爷吃一块月饼',
  god: '点开柜子，把金元宝放到神龛里，再给招财大仙吃一块月饼',
  cupboard: '给柜子也吃一块月饼',
};

export interface Eater {
  hide: string;
  show: string;
  says: keyof typeof LINES;
  hint: string;
}
/** Eaters by the names of their zones. */
export const EATERS: Record<string, Eater> = {
  2: { hide: '2a', show: '2b', says: '8', hint: HINTS.grandfather },
  3: { hide: '3a', show: '3b', says: '9', hint: HINTS.star },
  4: { hide: '4a', show: '4b', says: '10', hint: HINTS.cupboard },
  5: { hide: '5a', show: '5b', says: '11', hint: HINTS.god },
  6: { hide: 'girl', show: 'a1', says: '12', hint: HINTS.wife },
  7: { hide: 'nan1', show: 'a2', says: '13', hint: HINTS.husband },
  8: { hide: 'hai1', show: 'a3', says: '14', hint: HINTS.child },
  9: { hide: '8a', show: '8b', says: '15', hint: HINTS.cat },
};
export const WIFE = '6';
export const MAN = '7';
export const FLOWER = '10';
export const TANK = '11';
