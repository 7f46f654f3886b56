import { figure, fillParent, handler, Label, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays, twinkle } from '#game/kit/celebration';
import { pill, popupFrame, speechBubble } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { popupCash } from '#game/widgets/GemItem';
import { UIOfflineReward } from './UIOfflineReward.ts';

export const UIOfflineRewardPrefab: Prefab = () => {
  const view = new UIOfflineReward();
  const reward = bright('reward', '', COLOR.dark, { size: 66, y: -72, color: COLOR.gold, shrink: 560 });
  const time = bright('time', '', COLOR.dark, { size: 32, x: 20, shrink: 190 });
  const treasure = sprite('treasure', 'p_offline/texture/treasure', { x: 106, y: 40, scale: 0.86 });

  const button = { y: -316, size: 'L' as const, w: 296 };
  view.fillWith({ rewardLabel: reward.get(Label), timeLabel: time.get(Label), treasure });
  return node('UIOfflineReward', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('离线收益', { h: 800 }, [
      rays('rays', { x: 104, y: 130, scale: 0.72 }),
      treasure,
      twinkle('twinkle', { x: 104, y: 130, w: 380, h: 180 }),
      figure('lady', 'r_gameHead/spine/mi01', { x: -216, y: 24, play: 'idle2' }),
      speechBubble('welcome', '老板回来啦！\n我们只眯了一会儿！', { x: 70, y: 272, w: 330, size: 28, tail: 'beside' }),
      heading('caption', '离线总收益', { y: -14, size: 32 }),
      reward,
      pill('away', { y: -146, w: 270, h: 52 }, [
        sprite('clock', 'communal2/texture/clock', { x: -104, scale: 0.6 }),
        time,
      ]),
      small('hint', '招募和提升助理可以提升收益', { y: -212 }),
      textButton('claimBtn', '领取', { ...button, x: -158, tone: 'green', click: handler(view, 'click', 'claim') }),
      textButton('doubleBtn', '双倍领取', {
        ...button,
        x: 158,
        tone: 'purple',
        use: [callToActionPulse()],
        click: handler(view, 'click', 'doubleClaim'),
      }),
    ]),
    popupCash(),
  ]);
};
