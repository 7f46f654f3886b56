import type { LevelLines } from '../common/lines.ts';

const CHEATED = '你当我没看见？不买了！';

export const LINES = {
  '1': ['boss', '超市要关门啦！帮我把营业额做到一万！', 3.3],
  '2': ['grandma', '闺女，我出门只买一根葱……怎么拿了这么多？', 4.4],
  '3': ['grandma', CHEATED, 3.3],
  '4': ['courier', '快快快，我还有三单没送！', 2.6],
  '5': ['courier', CHEATED, 2.1],
  '6': ['grandpa', '我就随便看看……顺便随便买点，老伴不知道。', 4.5],
  '7': ['grandpa', CHEATED, 2.4],
  '8': ['lady', '这些全包起来，开会用。对，糖也要。', 4.2],
  '9': ['lady', CHEATED, 2.1],
  '10': ['police', '下班了，买点零食！', 1.4],
  '11': ['police', CHEATED, 2.4],
  '12': ['chef', '别碰我的擀面杖！', 1.8],
  '13': ['chef', CHEATED, 1.9],
  '14': ['cat', '本喵只认钱……咦，哪儿来的香肠味？', 3.5],
  '15': ['cat', CHEATED, 3.2],
  '16': ['boss', '一万！今晚全店加鸡腿！', 2.6],
  '17': ['boss', '完了，我去摆地摊了……', 2.6],
} satisfies LevelLines;

const RULE = '点商品扫码，但先留一件：全扫完就结账。客人往旁边看时，赶快点筐里的滞销品，被看见就白忙了。';
export const HINTS = [
  ...Array(5).fill(RULE),
  `${RULE}结账前，把厨师的擀面杖也拖到柜台上。`,
  '把香肠拖给招财猫，它就只顾着吃。先把滞销品全点完，再扫它买的东西！',
];
