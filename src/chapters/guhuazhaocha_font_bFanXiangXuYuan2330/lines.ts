import type { LevelLines } from '../common/lines.ts';
import type { Question } from '../kinds/quiz/QuizLevel.ts';

/** Why heaven is angry after a wrong answer; 'shi3' needs no words. */
export type Fault = 'shi1' | 'shi2' | 'shi3';

/** A wish, the right answer, which mishears it, and two wrong ones. */
const WISHES = [
  ['神仙神仙，保佑我大吉大利！', '大鸡？好，变只大烧鸡！', '今天没号了，明天再来', '公章没带，办不了'],
  ['我想身轻如燕，随风起舞！', '随风？变成塑料袋！', '燕子翅膀先借你用用', '外面风大，改天再飞'],
  ['我要当全村最拉风的人！', '拉风？摩托车最拉风，走你！', '午休时间，别吵', '这事归隔壁庙管'],
  ['我想快快长大！', '一步到位，变爷爷！', '先把作业写完', '多吃饭，慢慢长'],
  ['我想红遍全国！', '红遍？从头到脚都给你红一遍！', '先把歌练好', '明天头条给你留着'],
  ['我想躺着把钱赚了！', '后面没听清，躺着是吧？躺好！', '床底给你埋箱金条', '我也想，后面排队'],
  ['我想走桃花运！', '桃花？给你开一头！', '月老的红线偷来给你', '本仙自己还单着呢'],
  ['我想拯救世界！', '没有法宝，你救不了世界', '', ''],
] as const;
const FAULTS: (readonly [Fault, Fault])[] = [
  ['shi2', 'shi2'],
  ['shi1', 'shi2'],
  ['shi2', 'shi2'],
  ['shi2', 'shi2'],
  ['shi2', 'shi1'],
  ['shi1', 'shi2'],
  ['shi1', 'shi2'],
  ['shi3', 'shi3'],
];
/** Too long for a button. */
const SHORT: Record<number, string> = { 2: '变成摩托车，最拉风！', 4: '从头到脚红一遍！', 5: '躺着？那就躺好！' };

export interface Wish extends Question {
  faults: readonly [Fault, Fault];
}
const LAST = WISHES.length - 1;
/** The last wish can only be refused. */
const REFUSAL = '81';

export const QUESTIONS: Wish[] = WISHES.map((_, i) => ({
  ask: `${i + 1}`,
  answers: i < LAST ? [`${i + 1}1`, `${i + 1}2`, `${i + 1}3`] : [REFUSAL, REFUSAL, REFUSAL],
  labels: SHORT[i] ? [SHORT[i]] : undefined,
  faults: FAULTS[i],
}));

/** Short lines: eight visitors and time to think have to fit into two minutes. */
const seconds = (text: string) => 0.4 + text.length * 0.08;

export const LINES: LevelLines = {
  ...Object.fromEntries(
    WISHES.flatMap(([wish, ...answers], i) => [
      [`${i + 1}`, ['visitor', wish, seconds(wish)]],
      ...answers.filter(Boolean).map((text, k) => [`${i + 1}${k + 1}`, ['deity', text, seconds(text)]]),
    ]),
  ),
  82: ['deity', '拿好变身器，世界就靠你了！'],
  A: ['heaven', '天庭通报：乱改因果，劈！'],
  B: ['heaven', '天庭通报：凡人投诉太多，劈！'],
};

export const HINTS = [
  ...WISHES.slice(0, LAST).map(([, right], i) => SHORT[i] ?? right),
  '别选答案！把桌布往上掀，再把变身器拖给老爷爷',
];
