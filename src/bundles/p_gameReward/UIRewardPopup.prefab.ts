import { button, fillParent, handler, Label, type Node, node, type Prefab, sprite } from '#engine';
import { confetti, nightMask, rays, twinkle } from '#game/kit/celebration';
import { bright, COLOR, type Tone } from '#game/kit/style';
import { cashCounter, popupCash } from '#game/widgets/GemItem';
import { WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { GameRewardItemsPrefab } from './GameRewardItems.prefab.ts';
import { UIRewardPopup } from './UIRewardPopup.ts';

const texture = (name: string) => `p_gameReward/texture/${name}`;

export const UIRewardPopupPrefab: Prefab = () => {
  const view = new UIRewardPopup();
  const claim = (side: 'left' | 'right', x: number, tone: Tone): Node =>
    button(`${side}Btn`, { x, w: 310, h: 108, click: handler(view, 'click', side) }, [
      sprite('plate', `communal2/texture/buttonL/${tone}`, { w: 310, h: 108 }),
      sprite('name', null, { y: 6 }),
      sprite('video', 'communal2/texture/video', { x: -104, y: 6, scale: 1.05 }),
    ]);
  const total = bright('priceCount', '0', COLOR.dark, { x: 84, size: 62, color: COLOR.gold, shrink: 300 });
  const fountain = (name: string, x: number) => confetti(name, { x, y: -340, count: 50 });
  const titleBar = node('titleBar', {}, [
    sprite('normalTitle', 'communal2/texture/titleRibbon', { w: 560, h: 124 }, [sprite('title', null, { y: 8 })]),
    sprite('gameTitle', texture('titleInfo/game')),
    sprite('titleDes', texture('titleInfo/bfwpky'), { y: -92 }),
  ]);
  const tipList = node('tipList', { y: 146 }, [
    sprite('prop_tip', null),
    node('prop_price', {}, [
      sprite('pill', 'communal2/texture/pill', { w: 560, h: 76 }),
      bright('name', '', COLOR.dark, { x: -160, size: 40 }),
      total,
    ]),
  ]);
  const rewardList = node('rewardList');
  const btnList = node('btnList', { y: -392 }, [claim('left', -172, 'green'), claim('right', 172, 'purple')]);
  const leftLizi = fountain('leftLizi', -270);
  const rightLizi = fountain('rightLizi', 270);
  const everything = node('view', { w: 750, h: 1334 }, [
    rays('light', { y: -80, scale: 1.5 }),
    twinkle('twinkle', { y: -60, w: 640, h: 560 }),
    leftLizi,
    rightLizi,
    tipList,
    rewardList,
    titleBar,
    btnList,
  ]);
  view.fillWith({
    view: everything,
    titleBar,
    tipList,
    rewardList,
    btnList,
    leftLizi,
    rightLizi,
    rewardItemPref: GameRewardItemsPrefab,
    priceCount: total.get(Label),
  });
  return node('UIRewardPopup', { w: 750, h: 1334, use: [view, fillParent()] }, [
    nightMask(),
    node('content', { w: 750, h: 1334 }, [everything]),
    popupCash(cashCounter('gold', { target: WorldTargetName.RewardPos })),
  ]);
};
