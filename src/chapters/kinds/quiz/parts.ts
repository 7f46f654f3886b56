import { type Children, column, type Handler, handler, type Node, node, sprite, tween, Widget } from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { appear } from '#game/motion/appear';
import { guhuaBg_huiyi } from '../../common/guhuaBg.ts';
import { caption } from '../../common/sceneParts.ts';
import type { ButtonQuiz } from './ButtonQuiz.ts';
import type { QuizLevel } from './QuizLevel.ts';

const WIDE = 750;

/** The scene behind the questions. It stands still. */
export const quizScene = (children: Children): Node =>
  node('bg', { w: WIDE, h: 1634, use: [new guhuaBg_huiyi().set({ IsCanMove: false, IsCanSuoFang: false })] }, [
    node('bgTarget', {}, children),
  ]);
const answer = (name: string, click: Handler): Node =>
  textButton(name, '', { tone: 'blue', w: 620, active: false, click });
/** Answers at the screen's lower edge, below their question. */
function answerArea(bar: Node): [Node, Node] {
  const questionCaption = caption('questionCaption', { y: 176 });
  return [
    node('answers', { w: 640, h: 330, use: [new Widget({ bottom: 30 })] }, [questionCaption, bar]),
    questionCaption,
  ];
}

/** The answers of a `QuizLevel`. Returns their node, and what the level is filled with. */
export function answerRow(level: QuizLevel) {
  const btns = (['btn1', 'btn2', 'btn3'] as const).map((name) => answer(name, handler(level, name)));
  const [answers, questionCaption] = answerArea(column('btns', { gap: 14 }, btns));
  return [answers, { btns, questionCaption }] as const;
}
/** The answers of a `ButtonQuiz`. Returns their node, and what the level is filled with. */
export function answerBar(level: ButtonQuiz) {
  const buttons = (['0', '1', '2'] as const).map((name) => answer(name, handler(level, 'btn', name)));
  const btnbase = column('btnbase', { gap: 14 }, buttons);
  const [answers, questionCaption] = answerArea(btnbase);
  return [answers, { btnbase, questionCaption }] as const;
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
