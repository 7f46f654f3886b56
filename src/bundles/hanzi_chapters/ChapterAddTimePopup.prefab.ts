import { handler, node, type Prefab, RichText, richText, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame } from '#game/kit/panelParts';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { ChapterAddTimePopup } from './ChapterAddTimePopup.ts';

export const ChapterAddTimePopupPrefab: Prefab = () => {
  const view = new ChapterAddTimePopup();
  const text = richText('addTime', '', { size: 38, font: 'title', y: -28 });
  const giveupBtn = textButton('giveupBtn', '放弃', {
    tone: 'plain',
    x: -182,
    y: -160,
    w: 236,
    click: handler(view, 'click', 'giveup'),
  });
  view.fillWith({ addTime: text.get(RichText), giveupBtn });
  return node('ChapterAddTimePopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('时间快到了', { h: 520, ribbon: 400 }, [
      sprite('glow', 'communal2/texture/light/soft', { y: 96, w: 260, h: 260, color: 0xffe27a }),
      sprite('clock', 'communal2/texture/clock', { y: 92, h: 150 }),
      text,
      giveupBtn,
      textButton('addtimeBtn', '加时', {
        tone: 'purple',
        use: [callToActionPulse()],
        size: 'L',
        x: 130,
        y: -160,
        w: 340,
        click: handler(view, 'click', 'addtime'),
      }),
    ]),
  ]);
};
