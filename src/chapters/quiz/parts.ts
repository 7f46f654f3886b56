import { type Children, column, handler, type Node, node, Widget } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { guhuaBg_huiyi } from '../common/guhuaBg.ts';
import type { QuizLevel } from './QuizLevel.ts';

/** What is seen behind the questions. */
export function quizScene(level: QuizLevel, children: Children): Node {
  level.bg = new guhuaBg_huiyi();
  return node('bg', { w: 750, h: 1634, use: [level.bg] }, [node('bgTarget', {}, children)]);
}
/** The three answers at the screen's lower edge. */
export function answerRow(level: QuizLevel): Node {
  level.btns = (['btn1', 'btn2', 'btn3'] as const).map((name) =>
    textButton(name, '', { tone: 'blue', w: 620, active: false, click: handler(level, name) }),
  );
  return node('answers', { w: 640, h: 330, use: [new Widget({ bottom: 30 })] }, [
    column('btns', { gap: 14 }, level.btns),
  ]);
}
