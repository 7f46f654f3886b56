import { button, handler, node, type Prefab, sprite, tween } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame } from '#game/kit/panelParts';
import { heading, small } from '#game/kit/style';
import { SCENES, UIPlotRout } from './UIPlotRout.ts';

const CARD = { w: 296, h: 200 };
const ROW = 218;
/** The button has the last place. */
const LIST = Math.ceil((SCENES.length + 1) / 2) * ROW;
/** Two columns, read from left to right. */
const place = (i: number) => ({ x: i % 2 ? 156 : -156, y: LIST / 2 - 114 - Math.floor(i / 2) * ROW });

function step(view: UIPlotRout, i: number) {
  const glow = sprite('select', 'communal2/texture/cardChosen', { w: CARD.w + 18, h: CARD.h + 18 });
  tween(glow).to(0.6, { scale: 1.03 }, 'sineInOut').to(0.6, { scale: 1 }, 'sineInOut').forever().start();
  const click = handler(view, 'showPlotStroy', `${i + 1}`);
  return button(`Step${i + 1}`, { ...place(i), ...CARD, click }, [
    glow,
    sprite('card', 'communal2/texture/card', CARD),
    sprite('icon', `p_plotRoute/texture/${i + 1}`, { y: 24 }),
    heading('title', SCENES[i].title, { size: 32, y: -70 }),
    sprite('jqhgtb', 'communal2/texture/goOn', { x: 116, y: -70, angle: 90, scale: 0.8 }),
    node('suo', {}, [
      sprite('lock', 'communal2/texture/lock', { x: 46, y: 0, scale: 0.7 }),
      small('text', '未解锁', { size: 28, y: -70 }),
    ]),
  ]);
}

export const UIPlotRoutPrefab: Prefab = () => {
  const view = new UIPlotRout();
  const stepList1 = node(
    'stepList1',
    {},
    SCENES.map((_, i) => step(view, i)),
  );
  view.fillWith({ stepList1 });
  return node('UIPlotRout', { w: 750, h: 1334, use: [view] }, [
    popupFrame('剧情回顾', { h: LIST + 108, close: handler(view, 'click', 'close') }, [
      stepList1,
      textButton('sureBtn', '知道了', { ...place(SCENES.length), tone: 'green', click: handler(view, 'closeRoute') }),
    ]),
  ]);
};
