import { handlers, node, type Prefab } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { closeButton, popupFrame } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { ChapterPausePopup } from './ChapterPausePopup.ts';

export const ChapterPausePopupPrefab: Prefab = () => {
  const view = new ChapterPausePopup();
  const press = handlers(view, 'click');
  // it leads out of the level, not back into it
  const leave = closeButton(press('onClose'), { x: 320, y: 254 });
  leave.addChild(bright('name', '返回', 0xa3201f, { y: -42, size: 30 }));
  return node('ChapterPausePopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('暂停', { h: 560, ribbon: 300 }, [
      leave,
      heading('warning', '返回后本关进度', { y: 144, size: 40 }),
      heading('warning2', '将不会保存', { y: 88, size: 40, color: COLOR.red }),
      textButton('goOnBtn', '继续游戏', { tone: 'green', size: 'L', y: -26, w: 400, click: press('onBack') }),
      textButton('skipBtn', '跳过', { tone: 'purple', size: 'L', y: -160, w: 400, click: press('onSkip') }),
    ]),
  ]);
};
