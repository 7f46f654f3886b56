import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  tc_1: ['groom', '新娘子快开门！红包都准备好啦！'],
  tc_2: ['bride', '矿泉水堵上，渴了也不许喝！'],
  tc_3: ['bride', '婚纱里藏榴莲，没想到吧？'],
  tc_4: ['bride', '这副哑铃，我平时当耳环戴！'],
  tc_5: ['bride', '金箍棒借来用用，大圣今天放假！'],
  tc_6: ['change', '人间真热闹，玉兔在家看门呢！'],
  tc_7: ['banlang', '等等，我跟新郎一伙的！'],
  tc_8: ['bride', '连月亮都来堵门，排面够大吧？'],
  tc_9: ['groom', '老婆！再不出门，酒席都凉啦！'],
  tc_10: ['bride', '酒席？都让开，我自己冲出去！'],
} satisfies LevelLines;

export const HINTS = [
  '拖动矿泉水到桌子',
  '点一点蓬蓬的婚纱，把藏着的榴莲拖到桌子',
  '再点一点婚纱，还藏着哑铃，拖到桌子',
  '再点一点婚纱，连金箍棒都有，拖到桌子',
  '拖动嫁妆箱到桌子',
  '拖动衣架到桌子',
  '拖动新娘的妈妈到桌子',
  '拖动站着的伴娘到桌子',
  '拖动坐着的伴娘到桌子',
  '拖动新娘的弟弟到桌子',
  '向左滑开窗帘，再拖动嫦娥到桌子',
  '拖动左边的熊伴郎到桌子',
  '拖动月亮到桌子',
];
/** Said after each thing, in the order of the hints. */
export const REMARKS = ['tc_2', 'tc_3', 'tc_4', 'tc_5', '', '', '', '', '', '', 'tc_6', 'tc_7', 'tc_8'] as const;
