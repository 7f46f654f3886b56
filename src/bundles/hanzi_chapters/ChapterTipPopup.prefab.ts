import { handler, Label, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame, well } from '#game/kit/panelParts';
import { heading } from '#game/kit/style';
import { ChapterTipPopup } from './ChapterTipPopup.ts';

export const ChapterTipPopupPrefab: Prefab = () => {
  const view = new ChapterTipPopup();
  const answer = heading('answerLbl', '', { size: 36, line: 50, align: 'center', w: 560, h: 250, y: -40 });
  view.fillWith({ answerLbl: answer.get(Label) });
  return node('ChapterTipPopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('提示', { h: 640, ribbon: 300 }, [
      sprite('glow', 'communal2/texture/light/soft', { y: 176, w: 220, h: 220, color: 0xffe27a }),
      sprite('bulb', 'communal2/texture/items/light-bulb', { y: 170, h: 120 }),
      well({ w: 610, h: 266, y: -40 }),
      answer,
      textButton('closeBtn', '关闭', { tone: 'green', y: -230, w: 300, click: handler(view, 'onClose') }),
    ]),
  ]);
};
