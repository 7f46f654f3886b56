/** By voice clip; the bubbles show the same words. */
export const LINES = {
  1: ['xs', '我知道错了……\n包是假的，他的钱也是假的！'],
  2: ['xs', '那……那我怎么办呀？'],
  3: ['lry', '第一步，打泡沫。'],
  4: ['lry', '第二步，吹干。\n阿姨慢走！'],
  5: ['lry', '想和好？请先预约。\n我是他的合伙人。'],
  6: ['xm', '别冲了别冲了！\n你看，你俩\n以前多甜！'],
  7: ['hero', '行李都给你收好了，\n以后自己的包自己拎！'],
  8: ['hero', '听说今天有喜酒喝？\n我把车都洗干净了！'],
  9: ['hero', '玩泡泡？你可找对人了！\n出来吧，我的老伙计！'],
  10: ['wfg', '洗车的也敢来？\n尝尝我的泡泡加特林！'],
} as const;
export const FATHER_LINE = '好一台洗衣机！小伙子，手艺不错。';
export const HERO_LINE = '您是……如烟的父亲，柳飞驰？！';
export const CHALLENGE_LINE = '想跟我女儿合伙？去“挑战”，赢过我这洗浴之王再说！';
