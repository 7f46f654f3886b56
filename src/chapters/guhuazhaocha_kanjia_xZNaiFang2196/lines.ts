import type { LevelLines } from '../common/lines.ts';
import type { Cover } from './covers.ts';

export const LINES = {
  tc_1: ['girl', '南方没暖气，冻、冻死人家了！'],
  tc_10: ['girl', '还、还是冷！鼻涕都冻成冰棍了！'],
  tc_11: ['girl', '脚趾头还在南极！再来一床！'],
  tc_12: ['girl', '就差一点点！谁把北风关一下！'],
  tc_3: ['girl', '连猫垫都剪？你可真是“一毛不剩”！'],
  tc_4: ['guy', '看什么看！男生就不能穿校服裙吗？'],
  tc_5: ['girl', '我要的是保暖，你把我家拆了！'],
  tc_6: ['guy', '没了假发，哥更冷了！'],
  tc_13: ['guy', '哥的鼻涕都成冰棍了！'],
  tc_14: ['guy', '哥的脚趾头还在南极！'],
  tc_15: ['guy', '就差一点点！哥撑得住！'],
  tc_8: ['guy', '连猫垫都剪？兄弟你“一毛不剩”啊！'],
  tc_9: ['guy', '哥让你盖被，没让你拆家！'],
} satisfies LevelLines;
/** Lines after the wig has come off and shown that she is a man. */
export const HIS_WORDS = {
  tc_1: 'tc_6',
  tc_3: 'tc_8',
  tc_5: 'tc_9',
  tc_10: 'tc_13',
  tc_11: 'tc_14',
  tc_12: 'tc_15',
} as const;
/** The warmer it gets, the less it is missed: up to how many degrees she says what, in turn. */
export const COMPLAINTS: [degrees: number, voices: (keyof typeof HIS_WORDS)[]][] = [
  [-10, ['tc_10', 'tc_11', 'tc_1']],
  [10, ['tc_1', 'tc_11']],
  [Number.POSITIVE_INFINITY, ['tc_11', 'tc_12']],
];

export const HINTS: Record<Cover, string> = {
  chuangLianBei: '把窗帘扯下来，盖到她身上',
  yiJiaYiFuBei: '把衣架上的大衣盖到她身上',
  yiGuiYiFuBei: '点开衣柜，把里面的衣服盖到她身上',
  siWaDuiBei: '把那堆袜子盖到她身上',
  jiafaBei: '点一下她的头发，把假发盖到她身上',
  maoGaiBei: '把小猫的毯子盖到她身上',
  maoDianZiBei: '先拿走小猫的毯子，用剪刀剪开猫垫，再盖到她身上',
  maoWoBei: '把猫窝盖到她身上',
  shouBanBoxBei: '把手办盒套到她头上',
  yiZiDianBei: '把椅子上的坐垫给她暖脚',
  diTanBei: '把地毯盖到她身上',
  zhuoBuBei: '把桌布盖到她身上',
  diPiBei: '用锤子敲开有裂缝的地板，再把地板盖到她身上',
  qiangBei: '用锤子敲开有裂缝的墙，再把墙皮盖到她身上',
  baoZhiBei: '拿走墙皮后再敲一锤，把邻居的报纸盖到她身上',
};
