import type { LevelLines } from '../common/lines.ts';
import type { Question } from '../kinds/quiz/QuizLevel.ts';

/** His question to test her eyes, the answer of a blind woman, and two that betray her. */
const TALK = [
  ['你怎么蒙着眼睛跳舞？', '我看不见，蒙上更时髦', '我在偷看你呀', '布上有个洞，看得清'],
  ['我这条新裙子，好看吗？', '听声音就觉得很好看', '粉色配胡子？绝了', '拉链都没拉上呢'],
  ['地上有香蕉皮，你怎么没踩到？', '是吗？我运气真好', '我早就看见了', '那不是你刚扔的吗'],
  ['镜子里站着几个人？', '镜子？我摸到的是墙呀', '就你和我', '三个，门后还躲着一个'],
  ['猜猜，我手里是什么？', '叮当响，是钥匙吧？', '别人家的钱包！', '一大袋金币！'],
  ['灯都关了，你怎么还在跳？', '关灯了吗？我没感觉呀', '快开灯，看不清了', '难怪你踩了我三脚'],
  ['墙上的通缉令，像我吗？', '墙上有画？谁画的呀？', '一模一样！', '照片比你帅一点'],
  ['装傻、喊人都没用！我只怕警察！', '救命呀！警察在哪儿？', '', '我真的什么也看不见……'],
] as const;
const LAST = TALK.length - 1;
const FIRST_VOICE = 5;
const voice = (question: number, part: number) => `${FIRST_VOICE + 4 * question + part}`;

export const QUESTIONS: Question[] = TALK.map((_, i) =>
  i < LAST
    ? { ask: voice(i, 0), answers: [voice(i, 1), voice(i, 2), voice(i, 3)] }
    : { ask: '33', answers: ['34', '', '35'], labels: ['', '捂住嘴，不出声', '继续装看不见'] },
);

export const LINES: LevelLines = {
  1: ['teacher', '我是新来的舞蹈老师！'],
  2: ['villain', '好哇，原来你一直看得见！'],
  3: ['villain', '嘿嘿，警察没来，你来当小丑吧！'],
  4: ['girl', '不许动！我是警察，跳完这支舞就抓你们！'],
  ...Object.fromEntries(
    TALK.slice(0, -1).flatMap((texts, i) =>
      texts.map((text, part) => [voice(i, part), [part ? 'girl' : 'teacher', text]]),
    ),
  ),
  33: ['clown', TALK[LAST][0]],
  34: ['girl', TALK[LAST][1]],
  35: ['girl', TALK[LAST][3]],
  early: ['girl', '嘘，还不到时候！'],
};

export const HINTS = [...TALK.slice(0, -1).map(([, right]) => right), '别选答案！把墙上的警服拖到她身上'];
