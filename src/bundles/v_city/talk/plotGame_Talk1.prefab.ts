import { BlockInput, fillParent, handler, node, type Prefab, sprite, Widget } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { heading, type Tone } from '#game/kit/style';
import { HintHand, hintHand } from '#game/plot/HintHand';
import { plotGame_Talk1 } from './plotGame_Talk1.ts';

const QUESTIONS: [text: string, tone: Tone][] = [
  ['五灵珠来历', 'blue'],
  ['去哪找？', 'blue'],
  ['和我的机缘', 'blue'],
  ['我是谁？', 'purple'],
];
const PANEL = { w: 660, h: 330 };

export const plotGame_Talk1Prefab: Prefab = () => {
  const view = new plotGame_Talk1();
  const questions = QUESTIONS.map(([text, tone], i) => {
    const mark = sprite('mark', 'communal2/texture/tick', { x: 128, y: 30, z: 2, active: false });
    view.marks.push(mark);
    const click = handler(view, `select${i + 1}` as 'select1');
    const made = textButton(`select${i + 1}`, text, {
      x: i % 2 ? 152 : -152,
      y: i < 2 ? 30 : -82,
      w: 284,
      tone,
      click,
    });
    made.addChild(mark);
    view.questions.push(made);
    return made;
  });
  const hand = hintHand([]);
  const corner = new Widget({ left: 20, top: 26 });
  const edges = fillParent();
  const allSelect = sprite('allSelect', 'communal2/texture/panel', { ...PANEL, y: 130, active: false }, [
    heading('title', '问说书人', { y: 112, size: 38 }),
    ...questions,
  ]);
  const jumpBtn = textButton('jumpBtn', '跳过', {
    size: 'S',
    tone: 'blue',
    active: false,
    click: handler(view, 'jump'),
    use: [corner],
  });
  view.fillWith({ hand: hand.get(HintHand), allSelect, jumpBtn });
  return node('plotGame_Talk1', { w: 750, h: 1334, use: [view, edges, new BlockInput()] }, [allSelect, jumpBtn, hand]);
};
