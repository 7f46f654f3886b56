import type { LevelLines } from '../common/lines.ts';
import type { Question } from '../kinds/quiz/QuizLevel.ts';

/** The operator's question; the right, disguised answer; two answers that betray her. */
const TALK = [
  ['您好，这里是报警中心。', '老公，晚上我想吃红烧肉', '救命，司机是坏人！', '喂，是搞推销的吗？'],
  ['女士，您不方便说话吗？', '对呀，还是你最懂我', '对，司机正瞪着我呢！', '方便，我嗓门可大了！'],
  ['您现在是在车上吗？', '嗯，刚上车，空调真凉快', '我在坏人的车上！', '不，我在月球上'],
  ['车上一共有几个人？', '炒两个菜，够咱俩吃了', '就我和这个大胡子！', '你猜？猜对有奖'],
  ['车是什么颜色的？', '再买瓶醋，要白色的那种', '白车！快来抓他！', '天太黑，看不清'],
  ['窗外能看到什么？', '喜来乐大酒店，下次来吃', '酒店门口，快来救我！', '看见司机的后脑勺'],
  ['收到！光说没用，快让车停下！', '师傅，能停一下吗？', '师傅，能停一下吗？', '师傅，能停一下吗？'],
] as const;

const clip = (question: number, part: number) => `tc_${4 * question + part + 1}`;
/** The last three answers are one. */
const SAME = 'tc_26';

export const QUESTIONS: Question[] = TALK.map((_, i) => ({
  ask: clip(i, 0),
  answers: i < TALK.length - 1 ? [clip(i, 1), clip(i, 2), clip(i, 3)] : [SAME, SAME, SAME],
}));

export const LINES: LevelLines = {
  ...Object.fromEntries(
    TALK.flatMap((texts, i) => texts.map((text, part) => [clip(i, part), [part ? 'girl' : 'operator', text]])),
  ),
  tc_27: ['driver', '冤枉啊！我只是长得凶！'],
  tc_28: ['police', '前面的车，靠边停一下！'],
  betrayed: ['driver', '敢报警？我都听见了！'],
  unclear: ['operator', '听不出您要求助，先挂了。'],
  useless: ['driver', '不停！光说可没用！'],
};

export const HINTS = [...TALK.slice(0, -1).map(([, right]) => right), '别再回答啦，直接点一点司机！'];
