import { button, handler, Label, node, type Prefab, RichText, richText, sprite } from '#engine';
import { confetti, nightMask, rays } from '#game/kit/celebration';
import { bright, COLOR, heading } from '#game/kit/style';
import { UIPopupRankingReward } from './UIPopupRankingReward.ts';

export const UIPopupRankingRewardPrefab: Prefab = () => {
  const view = new UIPopupRankingReward();
  const title = richText('title', '', { font: 'title', size: 32, line: 40, align: 'center', y: 122 });
  const reward = heading('reward', '', { x: 36, y: 0, size: 62, color: COLOR.red, shrink: 236 });
  const letter = sprite('letter', 'p_ranking/texture/envelope/letter', { y: 118 }, [
    title,
    heading('caption', '恭喜获得:', { y: 60, size: 28 }),
    sprite('coin', 'communal2/texture/coin', { x: -124, y: 0, scale: 0.72 }),
    reward,
  ]);
  view.fillWith({ title: title.get(RichText), reward: reward.get(Label), letter });
  return node('UIPopupRankingReward', { w: 750, h: 1334, use: [view] }, [
    nightMask(),
    node('content', { w: 750, h: 1334 }, [
      rays('rays', { y: 40, scale: 1.3 }),
      sprite('back', 'p_ranking/texture/envelope/back', { y: -60 }),
      letter,
      sprite('front', 'p_ranking/texture/envelope/front', { y: -60 }),
      confetti('confetti', { y: -200, count: 50 }),
      button('closeRange', { w: 1450, h: 2100, press: false, click: handler(view, 'closeRankingReward') }, [
        bright('hint', '点击空白处关闭', COLOR.dark, { y: -360, size: 32 }),
      ]),
    ]),
  ]);
};
