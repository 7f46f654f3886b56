import type { LevelLines } from '../common/lines.ts';

/** His question, a blind woman's answer, and two answers that betray her. Each with its seconds. */
const TALK = [
  ['你真的看不见吗？', 2.3, '看不见，您是哪位呀？', 2.7, '我看见你的胡子了！', 2, '你白大褂穿反了', 2],
  ['来，这是几根手指？', 2.7, '手指头在哪儿？', 1.7, '三根！', 1.6, '你还戴着金戒指', 2.2],
  ['柜子在响，你听见没？', 2.8, '啊？您说柿子涨价了？', 3.3, '有人喊救命！', 1.8, '真医生在里面吧？', 2.5],
  ['我像不像真的医生？', 2.2, '针的？不打针，我怕疼！', 3, '听诊器戴反了，假的！', 3, '不像，像个小偷', 2.3],
  ['你的狗怎么老冲我叫？', 2.6, '它把您当成大肉包子了', 5, '它闻到坏人了', 1.6, '它可是警犬呀！', 2.6],
  ['墙上的钟，几点了？', 2.1, '要不您给我报个时？', 2.3, '三点一刻呀', 1.8, '看表！', 1.1],
  ['哎，快看，地上有一百块钱！', 2.2, '一百块砖？那我绕着走', 2.5, '哪儿呢！', 1.2, '那是我刚掉的', 2.1],
  ['你手里那张纸，不给也得给我看！', 3, '不给！', 1.5, '不！', 0.8, '这是报警记录', 1.7],
] as const;
const LETTERS = ['', 'a', 'b', 'c'];

export const btn_str = TALK.map((_, i) => ['a', 'b', 'c'].map((letter) => `${i + 1}${letter}`));
/** The line for the paper with coffee on it, which is always right. */
export const SAFE = '8d';

export const LINES: LevelLines = {
  ...Object.fromEntries(
    TALK.flatMap((parts, i) =>
      LETTERS.map((letter, k) => [
        `${i + 1}${letter}`,
        [letter ? 'girl' : 'boy', parts[2 * k] as string, parts[2 * k + 1] as number],
      ]),
    ),
  ),
  [SAFE]: ['girl', '给你，正好帮我念一下吧', 1.7],
  9: ['boy', '全是咖啡，看不清字……', 2.5],
  10: ['girl', '那我先走啦！旺财，带路～', 3],
  11: ['dog', '汪！别跑！', 1.1],
  12: ['police', '假医生，抓到啦！', 1.7],
  13: ['boy', '哈，你是装的！', 1.2],
  /** The last question can't be won with a clean paper. */
  clean: ['boy', '幸好纸上没洒东西！好啊，是报警记录！', 3.6],
};

export const HINTS = [
  ...TALK.slice(0, -1).map(([, , right]) => right),
  '先把咖啡拖到她手里的纸上',
  '现在可以把纸递给他了',
];
