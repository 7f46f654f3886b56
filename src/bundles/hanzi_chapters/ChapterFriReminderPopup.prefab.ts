import { handlers, node, type Prefab, richText, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame } from '#game/kit/panelParts';
import { heading } from '#game/kit/style';
import { ChapterFriReminderPopup } from './ChapterFriReminderPopup.ts';

const WARNING = '<color=#9A5E4C>此关卡有</c><color=#FF0005>恐怖内容</color> <color=#9A5E4C>胆小慎入</c>';

export const ChapterFriReminderPopupPrefab: Prefab = () => {
  const view = new ChapterFriReminderPopup();
  const press = handlers(view, 'click');
  return node('ChapterFriReminderPopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('温馨提示', { h: 560, ribbon: 340 }, [
      sprite('ghost', 'hanzi_chapters/texture/ghost', { y: 118 }),
      heading('question', '是否进入？', { y: -8, size: 42 }),
      richText('warning', WARNING, { y: -66, size: 34, font: 'title' }),
      textButton('rejectBtn', '否', { tone: 'plain', x: -150, y: -180, w: 250, click: press('reject') }),
      textButton('verifyBtn', '是', { tone: 'green', x: 150, y: -180, w: 250, click: press('verify') }),
    ]),
  ]);
};
