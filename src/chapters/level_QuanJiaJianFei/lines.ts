import type { LevelLines } from '../common/lines.ts';

/** The family, in the order of its hints. */
export enum Member {
  bb,
  mm,
  jj,
  nn,
  bing,
  gui,
  shu,
  niao,
  tv,
  max,
}
export const OPENING = '过节吃太好了，开始全家动员减肥';
/** Lines of people who are fit again. */
export const QUIPS: Partial<Record<Member, string>> = {
  [Member.bb]: '腰好了，才有力气干活',
  [Member.jj]: '以后由我保护男朋友',
  [Member.nn]: '全班的书包，我一只手拎',
  [Member.gui]: '翻身再也不用求人啦',
  [Member.shu]: '这个家，鼠我最健康',
  [Member.niao]: '俺好不容易吃肥了',
  [Member.tv]: '我是热辣女王',
};
/** Each sentence is also the name of its clip. */
export const LINES: LevelLines = {
  [OPENING]: ['mm', OPENING],
  ...Object.fromEntries(Object.entries(QUIPS).map(([who, text]) => [text, [Member[+who], text]])),
};
export const VOICES = {
  bb: { pitch: 120, tone: 0.96, melody: 1 },
  mm: { pitch: 230, tone: 1.12, melody: 1.2 },
  jj: { pitch: 250, tone: 1.16, melody: 1.1 },
  nn: { pitch: 320, tone: 1.28, melody: 1.5 },
  gui: { pitch: 90, tone: 0.88, melody: 0.6 },
  shu: { pitch: 420, tone: 1.4, melody: 1.6 },
  niao: { pitch: 360, tone: 1.3, melody: 1.2 },
  tv: { pitch: 240, tone: 1.15, melody: 1.7 },
};
export const HINTS = [
  '把杠铃拖给爸爸',
  '把杠铃拖给妈妈',
  '点开房门，把杠铃拖给姐姐',
  '把杠铃拖给女儿',
  '把杠铃拖给冰箱，它也该减减了',
  '把杠铃拖给乌龟',
  '把奶酪拖到柜门上引出仓鼠，再给它杠铃',
  '点开窗户，把杠铃拖给鸽子',
  '点开电视，把杠铃拖给电视里的女人',
].map((text, i) => `${i + 1}、${text}`);
