import type { IconName } from '#art/icons';
import type { TicketName } from '../papers.ts';

export interface Theme {
  /** From the middle outwards. */
  colors: [string, string];
  rim: string;
  icon: IconName;
}
export const THEMES: Record<TicketName, Theme> = {
  zuigaojiangjing: { colors: ['#ffb13c', '#ee4b2f'], rim: '#ffe27a', icon: 'money-bag' },
  chaojimajiang: { colors: ['#5fd07a', '#158a5c'], rim: '#d9f7a0', icon: 'mahjong-red-dragon' },
  daxiaopk: { colors: ['#6cd0ff', '#2f6fe0'], rim: '#d3f1ff', icon: 'boxing-glove' },
  shilaiyunzhuang: { colors: ['#c79bff', '#7a3fe0'], rim: '#ffd76a', icon: 'four-leaf-clover' },
  ruiniaoyingfu: { colors: ['#ff9ab0', '#e23a72'], rim: '#ffe0b8', icon: 'phoenix-bird' },
  niuniupk: { colors: ['#ffc76b', '#c9692c'], rim: '#fff0b8', icon: 'cow-face' },
};
