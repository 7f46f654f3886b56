import {
  button,
  figure,
  handler,
  Label,
  node,
  type Prefab,
  RichText,
  richText,
  Skeleton,
  Sprite,
  sprite,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { confetti, nightMask, rays, twinkle } from '#game/kit/celebration';
import { titleRibbon } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { UIPopupLadyReward } from './UIPopupLadyReward.ts';

const FEET = -262;
const BUBBLE = { w: 600, h: 136 };

export const UIPopupLadyRewardPrefab: Prefab = () => {
  const view = new UIPopupLadyReward();
  const lady = figure('artificerSpine', null, { y: FEET });
  const rank = sprite('artificerRank', null, { y: FEET - 52 });
  const name = bright('artificerName', '', COLOR.dark, { y: FEET - 126, size: 52, color: COLOR.gold });
  const line = heading('artificerDes', '', {
    size: 32,
    line: 44,
    maxLines: 2,
    align: 'center',
    y: 3,
  });
  const bubble = sprite('bubble', 'communal2/texture/speechBubble', { y: 420, ...BUBBLE }, [
    sprite('tail', 'communal2/texture/speechTail', { x: 60, y: -BUBBLE.h / 2, scale: [-1, 1] }),
    line,
  ]);
  const more = richText('breakDes', '', { y: 420, size: 46, font: 'title', stroke: COLOR.dark });
  const sure = (name: string) =>
    textButton(name, '确定', { y: -500, size: 'L', tone: 'green', click: handler(view, 'makeSureReward') });
  const unlockTipBar = titleRibbon('新助理报到', { y: 560, w: 520 });
  const breakTipBar = titleRibbon('助理大突破', { y: 560, w: 520 });
  const unlockBtn = sure('unlockBtn');
  const breakBtn = sure('breakBtn');
  const light = rays('light', { y: -20, scale: 1.5 });
  const closeRange = button('closeRange', { w: 1450, h: 2100, press: false, click: handler(view, 'closeLadyReward') });
  view.fillWith({
    unlockTipBar,
    breakTipBar,
    unlockBtn,
    breakBtn,
    closeRange,
    light,
    artificerSpine: lady.get(Skeleton),
    artificerRank: rank.get(Sprite),
    artificerName: name.get(Label),
    artificerDes: line.get(Label),
    breakDes: more.get(RichText),
  });
  return node('UIPopupLadyReward', { w: 750, h: 1334, use: [view] }, [
    nightMask(),
    node('content', { w: 750, h: 1334 }, [
      closeRange,
      light,
      sprite('shadow', 'communal2/texture/floorShadow', { y: FEET, w: 380, h: 90 }),
      confetti('confetti', { y: -420 }),
      twinkle('twinkle', { y: -20, w: 560, h: 640 }),
      lady,
      rank,
      name,
      bubble,
      more,
      unlockTipBar,
      breakTipBar,
      unlockBtn,
      breakBtn,
      bright('hint', '点击空白处关闭', COLOR.dark, { y: -606, size: 28, opacity: 200 }),
    ]),
  ]);
};
