import { type Children, column, type Handler, handler, type Node, node, sprite, tween, Widget } from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { appear } from '#game/motion/appear';
import { guhuaBg_huiyi } from '../../common/guhuaBg.ts';
import { caption } from '../../common/sceneParts.ts';
import type { ButtonQuiz } from './ButtonQuiz.ts';
import type { Quiz } from './Quiz.ts';
import type { QuizLevel } from './QuizLevel.ts';

const WIDE = 750;

/** The scene behind the questions. */
export function quizScene(level: QuizLevel, children: Children): Node {
  level.bg = new guhuaBg_huiyi();
  return node('bg', { w: WIDE, h: 1634, use: [level.bg] }, [node('bgTarget', {}, children)]);
}
const answer = (name: string, click: Handler): Node =>
  textButton(name, '', { tone: 'blue', w: 620, active: false, click });
/** Answers at the screen's lower edge, below their question. */
function answerArea(level: Quiz, bar: Node): Node {
  level.questionCaption = caption('questionCaption', { y: 176 });
  return node('answers', { w: 640, h: 330, use: [new Widget({ bottom: 30 })] }, [level.questionCaption, bar]);
}

export function answerRow(level: QuizLevel): Node {
  level.btns = (['btn1', 'btn2', 'btn3'] as const).map((name) => answer(name, handler(level, name)));
  return answerArea(level, column('btns', { gap: 14 }, level.btns));
}
export function answerBar(level: ButtonQuiz): Node {
  const buttons = ['0', '1', '2'].map((name) => answer(name, handler(level, 'btn', name)));
  level.btnbase = column('btnbase', { gap: 14 }, buttons);
  return answerArea(level, level.btnbase);
}
/** Pops up an answer button. `order` is its place in the row. */
export function showAnswer(button: Node, text: string, order = button.zIndex): void {
  const face = button.get(ButtonFace);
  face.setTone('blue');
  face.text = text;
  button.zIndex = order;
  appear(button, { from: 0.6, seconds: 0.22 });
}
/** A street that passes the rear window of a car. */
export function passingBy(picture: string): Node {
  const row = node(
    'row',
    {},
    [-1, 0, 1, 2].map((i) => sprite('outside', picture, { x: i * (WIDE - 1) })),
  );
  tween(row)
    .by(9, { x: 1 - WIDE })
    .to(0, { x: 0 })
    .forever()
    .start();
  return node('street', { y: 146 }, [row]);
}
