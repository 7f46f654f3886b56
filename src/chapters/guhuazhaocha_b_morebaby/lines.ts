import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['mother', '说好生一个，怎么来了十三个！谁来搭把手？'],
  '2': ['father', '一个娃？单手就行！'],
  '3': ['father', '两个也好，左右刚好平衡。'],
  '4': ['father', '头顶还有位子，风景最好！'],
  '5': ['mother', '来，妈妈抱，先香一个！'],
  '6': ['cat', '喵？合同上只写了抓老鼠呀！'],
  '7': ['lady', '挂了三百年，总算有人陪我了。'],
  '8': ['grandpa', '别吵，我在请舞伴跳舞呢！'],
  '9': ['grandpa', '妈呀，舞伴是头熊！我回家带娃去！'],
  '10': ['spider', '黄金摇篮，包摇包睡！'],
  '11': ['gourd', '外面太吵，我回葫芦里睡觉啦！'],
  '12': ['gourd', '嘿嘿，我又出来啦！'],
  '13': ['grandma', '刚洗得香喷喷，来，奶奶抱！'],
  '14': ['robot', '滴！开始扫地，顺便遛娃。'],
  '15': ['hen', ''],
  '16': ['plant', '多晒太阳，包你长高！'],
} satisfies LevelLines;

export interface Carer {
  line?: keyof typeof LINES;
  /** Rocks, swings or drives off with its baby. */
  moves?: boolean;
}
/** Carers by the place where the baby is dropped. The first three are the father. */
export const CARERS: Record<string, Carer> = {
  2: { line: '2' },
  3: { line: '3' },
  4: { line: '4' },
  5: { line: '5', moves: true },
  6: { line: '6' },
  7: { line: '7' },
  8: {},
  9: { line: '10', moves: true },
  10: {},
  11: { line: '13', moves: true },
  12: { line: '14', moves: true },
  13: { line: '15' },
  14: { line: '16' },
};
/** Hints by the place where the baby is dropped. */
export const HINTS: Record<string, string> = {
  2: '把一个宝宝交给爸爸',
  3: '爸爸还有一只手，再给他一个',
  4: '爸爸头顶还能坐一个',
  5: '把宝宝交给妈妈',
  6: '白猫的怀里又软又暖',
  7: '画里的姐姐也想抱抱宝宝',
  8: '把窗外舞伴的头往上推，爷爷就回家了，再把宝宝交给他',
  9: '金色的蜘蛛网是个好摇篮',
  10: '把宝宝放进葫芦里',
  11: '点开浴室的门，把宝宝交给奶奶',
  12: '让宝宝坐上扫地机器人',
  13: '母鸡的窝里还有空位',
  14: '把宝宝放进绿萝里',
};
