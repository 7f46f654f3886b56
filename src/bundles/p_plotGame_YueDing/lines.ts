import type { Lines } from '#game/plot/voices';

/** By voice clip. */
export const LINES = {
  1: ['xm', '你就是那个洗车的？想娶我家夏树，先洗把脸清醒清醒！'],
  2: ['wfg', '阿姨，彩礼嘛，论张数多俗气。我论铲！'],
  3: ['hero', '原来……钱也能用挖掘机运啊？'],
  4: ['xm', '听好了！10个亿彩礼，沙子漏完之前拿来，不然免谈！'],
  5: ['hero', '一言为定！10个亿，我一辆一辆洗出来！鸭子作证！'],
} satisfies Lines;

/** Shows the price in red. */
export const withPrice = (text: string): string => text.replace('10个亿', '<color=#e8453c>10个亿</color>');
