import { figure, fillParent, handler, Label, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays, twinkle } from '#game/kit/celebration';
import { popupFrame } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { popupCash } from '#game/widgets/GemItem';
import { UIPopupDaWuWu } from './UIPopupDaWuWu.ts';

export const UIPopupDaWuWuPrefab: Prefab = () => {
  const view = new UIPopupDaWuWu();
  const reward = bright('reward', '', COLOR.dark, { size: 66, y: -120, color: COLOR.gold, shrink: 560 });
  const y = -300;
  const treasure = sprite('treasure', 'p_dawuwu/texture/treasure', { y: 16 });
  view.fillWith({ rewardLabel: reward.get(Label), treasure });
  return node('UIPopupDaWuWu', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('财神到', { h: 780, close: handler(view, 'click', 'close') }, [
      rays('rays', { y: 130, scale: 0.9 }),
      treasure,
      figure('cat', 'p_dawuwu/spine/cat', { y: -16, scale: 1.36, play: 'idle' }),
      twinkle('twinkle', { y: 110, w: 440, h: 260 }),
      heading('caption', '立即获得：', { y: -60, size: 32 }),
      reward,
      small('hint', '主角等级越高，获得收益越高', { y: -192 }),
      textButton('laterBtn', '暂时不了', {
        x: -182,
        y,
        w: 236,
        tone: 'plain',
        click: handler(view, 'click', 'close'),
      }),
      textButton('claimBtn', '免费获得', {
        x: 130,
        y,
        w: 340,
        size: 'L',
        tone: 'purple',
        use: [callToActionPulse()],
        click: handler(view, 'click', 'claim'),
      }),
    ]),
    popupCash(),
  ]);
};
