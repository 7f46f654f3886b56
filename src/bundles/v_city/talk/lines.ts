import { eRole } from '#game/plot/eRole';

export type Line = readonly [speaker: eRole, text: string];
const { ssr, me } = eRole;

export const OPENING: Line[] = [
  [ssr, '啪！醒木一响，故事开场。这位小哥一身肥皂香，必有来头！'],
  [me, '您鼻子真灵，我刚洗完第八十辆车。'],
  [ssr, '我还闻出一颗水灵珠。这样的珠子，世上一共五颗！'],
  [me, '五颗？凑齐了能许愿吗？'],
  [ssr, '许愿我不敢说，讲故事我最拿手。想问什么，尽管问！'],
];
export const PROMPT: Line = [ssr, '想听哪一段？'];
/** By question. */
export const ANSWERS: Record<number, Line> = {
  1: [ssr, '当年龙王打了个喷嚏，喷出五颗珠子：金、木、水、火、土。'],
  2: [ssr, '不用找！时候一到，珠子自己会滚上门，水灵珠就是这么来的。'],
  3: [ssr, '二十年前，有个小娃听书睡着了，口水流了一地。就是你！'],
  4: [ssr, '我？我是这条街上，唯一倒贴红包的说书人！'],
};
export const CLOSING: Line[] = [
  [me, '多谢先生！那我安心洗车，等灵珠上门。'],
  [ssr, '慢走！欲知后事如何，且听下回分解！'],
];
