import type { LevelLines } from '../common/lines.ts';

const tc = (i: number) => `tc_${i}`;

/** The driver asks; a harmless answer; two ways to show that she knows him; what he says to the harmless one. */
const TALK = [
  ['姑娘，你老看我干什么？', '看您开车稳，放心', '您像通缉令上那位', '我数您有几根头发', '嘿嘿，二十年老司机了。'],
  ['怎么一直动来动去的？', '刚吃撑了，消消食', '座椅里有个人！', '座椅在挠我痒痒！', '哦……我这座椅会按摩。'],
  ['后备箱咚咚响，你听见没？', '那是我肚子在叫', '里面关着谁呀？', '停车，我要检查！', '你这肚子，嗓门真大。'],
  [
    '车上怎么有把铁锹呢？',
    '铁锹？您周末去海边堆沙子吧，真会生活！',
    '挖地道逃跑用的！',
    '半夜挖红薯用的！',
    '对对对，我最爱堆沙子。',
  ],
  ['这条路黑乎乎的，你怕不怕？', '不怕，正好看星星', '怕！我要下车！', '这不是去我家的路！', '巧了，我也爱看星星。'],
  [
    '你拿着手机干什么呢？',
    '看小猫洗澡呢，可好笑了，您也看看？',
    '正在报警呢！',
    '在查你的照片！',
    '开着车呢，不看不看。',
  ],
  ['你觉得，我像坏人吗？', '您呀？慈眉善目，像我家楼下卖糖葫芦的大爷！', '像，特别像！', '您就别演了！', ''],
  ['那下车帮我挖红薯，不许打电话！', '好……好吧', '我不会挖呀', '我对红薯过敏', ''],
] as const;
/** Each question has five clips, from the fifth on; the last two questions have no reply. */
const FIRST = 5;
const clip = (question: number, part: number) => tc(FIRST + 5 * question + part - (question === 7 ? 1 : 0));

export const ask_man = TALK.map((texts, i) => [clip(i, 0), texts[4] && clip(i, 4)] as const);
export const btn_str = TALK.map((_, i) => [clip(i, 1), clip(i, 2), clip(i, 3)]);
export const view_word = { tc_21: '去海边堆沙子用的吧？', tc_31: '看小猫洗澡呢', tc_36: '像卖糖葫芦的大爷' };

const WHO = ['killer', 'girl2', 'girl2', 'girl2', 'killer'];
export const LINES: LevelLines = {
  tc_1: ['girl', '师傅，去幸福小区！'],
  tc_2: ['killer', '上车吧，我专跑夜路，从不迷路。'],
  tc_3: ['girl_dream', '（咦？他不是通缉令上的“红薯大盗”吗！）'],
  tc_4: ['girl_dream', '（座椅里好像还藏着个人……别慌，装不知道！）'],
  ...Object.fromEntries(
    TALK.flatMap((texts, i) => texts.map((text, part) => [clip(i, part), [WHO[part], text]] as const)).filter(
      ([, [, text]]) => text,
    ),
  ),
  tc_43: ['killer', '没关系，包教包会！电话不许接！'],
  tc_44: ['hengfu', '这一夜，她挖了三百斤红薯'],
  tc_45: ['girl2', '喂，爸？警队全在前面路口？'],
  tc_46: ['girl2', '师傅，前面停一下，我爸想认识您！'],
  tc_47: ['killer', '哎哟！我突然想起来，我得去自首！'],
  tc_48: ['girl2', '师傅，您看见我的脚了吗？'],
  tc_49: ['girl2', '我在这条路上，飘了好久啦～'],
  tc_50: ['killer', '嘿嘿，露馅了吧！走，挖红薯去！'],
};

export const HINTS = [
  ...btn_str.slice(0, -1).map(([right], i) => view_word[right as 'tc_21'] ?? TALK[i][1]),
  '别选答案！划一下她拿手机的手',
];
