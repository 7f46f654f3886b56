import { handlers, Label, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { confetti, rays } from '#game/kit/celebration';
import { popupFrame } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { ChapterWinPopup } from './ChapterWinPopup.ts';

/** Keeps the title free when the prize text rises. */
const LOW = -180;

export const ChapterWinPopupPrefab: Prefab = () => {
  const view = new ChapterWinPopup();
  const press = handlers(view, 'click');
  const reward = bright('rewardLabel', '', 0xb03a00, { size: 70, color: 0xffe27a, y: -48 });
  const button = { size: 'L' as const, y: -196, w: 380 };
  const onNextBtn = textButton('onNextBtn', '下一关', { ...button, tone: 'green', click: press('onSkip') });
  const onBackBtn = textButton('onBackBtn', '返回邮件', { ...button, tone: 'blue', click: press('onBack') });
  view.fillWith({ rewardLabel: reward.get(Label), onNextBtn, onBackBtn });
  return node('ChapterWinPopup', { w: 750, h: 1334, use: [view] }, [
    rays('rays', { y: LOW + 60, scale: 1.7 }),
    popupFrame('闯关成功', { y: LOW, h: 600, ribbon: 380, close: press('onClose') }, [
      rays('shine', { y: 116, scale: 0.5, color: 0xffc83d }),
      sprite('cash', 'communal2/texture/items/money-bag', { y: 116, h: 150 }),
      heading('caption', '恭喜获得', { y: 10, size: 34 }),
      reward,
      onNextBtn,
      onBackBtn,
    ]),
    confetti('confetti', { y: LOW + 200, clock: 'always' }),
  ]);
};
