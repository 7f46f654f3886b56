import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['killer', '全村烤鸭都是我偷的，骨头一埋，没人知道！'],
  '2': ['girl', '原来是他！我卡在坑里了，趁他没回头看，快帮我伪装！'],
  '3': ['hengfu', '女生被抓去洗碗，洗了三天三夜……'],
  '4': ['girl', '拜拜啦偷鸭贼，我去告诉村长！'],
  '5': ['killer', '谁在那儿？正好，我缺个洗碗工！'],
  '6': ['girl', '我是石像，我不眨眼……'],
  '7': ['girl', '我是向日葵，今天多云。'],
  '8': ['girl', '我是盆栽，请按时浇水。'],
  '9': ['girl', '我是雪人，有点热……'],
  '10': ['girl', '我是稻草人，乌鸦是我同事。'],
  '11': ['girl', '哞……我是牛，今天不加班。'],
  '12': ['girl', '我是蘑菇，别采我，我有毒！'],
  '13': ['girl', '我是萝卜，只露一点点叶子。'],
  '14': ['girl', '头顶红灯笼，过年啦……哎呀，太亮了！'],
  '15': ['girl', '叮铃铃……这个帽子怎么会响？'],
  '16': ['killer', '原来是个摆设，吓我一跳！'],
  '17': ['killer', '这朵花怎么老盯着我看？'],
  '18': ['killer', '夏天有雪人？我一定是晒糊涂了。'],
  '19': ['killer', '谁家的盆栽，长得还挺水灵。'],
  '20': ['killer', '牛大哥，你可什么都没看见啊！'],
  '21': ['killer', '好大的蘑菇！可惜我只吃烤鸭。'],
  '22': ['killer', '这萝卜叶子真肥，下个月来拔！'],
  '23': ['killer', '我去山上转一圈，马上回来！'],
  shovel: ['girl', '别挖我，坑会塌的！挖点能伪装的来！'],
  moved: ['killer', '我正盯着呢，你还敢动？'],
  missed: ['killer', '没人拉你出坑？正好，我缺个洗碗工！'],
} satisfies LevelLines;

const QUIETLY = '趁凶手没有回头看，';
/** Hints by the names of their things. */
export const HINTS: Record<string, string> = {
  1: `${QUIETLY}把石像拖给女生`,
  2: `${QUIETLY}把向日葵拖给女生`,
  3: `${QUIETLY}把盆栽拖给女生`,
  4: `${QUIETLY}把雪人拖给女生`,
  5: `${QUIETLY}把草帽拖给女生`,
  6: `${QUIETLY}把牛头面具拖给女生`,
  7: `拿走盆栽会露出蘑菇，${QUIETLY}把它拖给女生`,
  8: `先用铲子把萝卜挖出来，${QUIETLY}再拖给女生`,
  drag_up: '凶手走远后，快把女生往上拉出坑',
};

export interface Disguise {
  says: keyof typeof LINES;
  /** The killer's remark about the disguise. */
  remark: keyof typeof LINES;
  hide: string[];
  view: string[];
}
export const DISGUISES: Record<string, Disguise> = {
  1: { says: '6', remark: '16', hide: ['body1'], view: ['1'] },
  2: { says: '7', remark: '17', hide: [], view: ['2'] },
  3: { says: '8', remark: '19', hide: [], view: ['3_1', '3_2'] },
  4: { says: '9', remark: '18', hide: [], view: ['4_1', '4_2'] },
  5: { says: '10', remark: '16', hide: [], view: ['5_1', '5_2'] },
  6: { says: '11', remark: '20', hide: [], view: ['6_1', '6_2'] },
  7: { says: '12', remark: '21', hide: [], view: ['7_1', '7_2'] },
  8: { says: '13', remark: '22', hide: [], view: ['8_1', '8_2'] },
};
/** Things that give her away. */
export const BETRAYERS: Record<string, { says: keyof typeof LINES; view: string }> = {
  10: { says: '14', view: '10' },
  11: { says: '15', view: '11_2' },
};
export const PLAIN = ['body1', 'ganzi'];
export const GIRL_SLOTS =
  '2_body 2_ganzi 1 3_2 5_2 4_2 6_2 7_2 8_2 11_2 2 3_1 4_1 5_1 6_1 7_1 8_1 10 11_1 body1 ganzi'.split(' ');
