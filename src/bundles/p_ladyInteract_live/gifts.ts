import { randomInt } from '#game/common/chance';

export interface LiveGift {
  id: number;
  name: string;
  icon: string;
  /** Price in cash; empty for gifts that are paid with videos. */
  cost: string;
  /** Videos for one gift. */
  video: number;
  /** What it adds to the income's multiplier. Two numbers: any whole number from the first to the second. */
  addValue: [number] | [number, number];
  sound: string;
}
const row = (
  id: number,
  name: string,
  icon: string,
  cost: string,
  video: number,
  sound: string,
  ...addValue: LiveGift['addValue']
): LiveGift => ({ id, name, icon, cost, video, addValue, sound });

/** In the order of the list. */
export const gift_live: readonly LiveGift[] = [
  row(1, '玫瑰花', 'huasu_icon', '10亿', 0, '送玫瑰花', 0.1),
  row(2, '巧克力', 'qkli_icon', '30亿', 0, '送巧克力', 0.3),
  row(3, '香水', 'xiangshui_icon', '50亿', 0, '送香水', 0.5),
  row(4, '飞机', 'feiji', '', 1, '飞机', 2),
  row(5, '火箭', 'huojian', '', 1, '送火箭', 2, 4),
  row(6, '嘉年华', 'jianianhua', '', 2, '嘉年华', 5),
];

export const giftPicture = (icon: string): string => `p_ladyInteract_live/texture/gift/${icon}`;
export const randomValue = ([min, max]: LiveGift['addValue']): number =>
  max === undefined ? min : randomInt(min, max);
