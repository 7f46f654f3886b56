import { button, handler, Label, type Node, node, type Prefab, Sprite, sprite } from '#engine';
import { confetti, nightMask, rays, twinkle } from '#game/kit/celebration';
import { titleRibbon } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { UIPopupCarReward } from './UIPopupCarReward.ts';

/** One reward: rays of light, its picture and a caption. */
const side = (name: string, child: string, caption: string, icon: Node): Node =>
  node(name, { w: 340, h: 460 }, [
    rays('gx'),
    node(child, {}, [icon]),
    twinkle('twinkle', { w: 420, h: 300 }),
    sprite('plate', 'communal2/texture/pill', { y: -262, w: 220, h: 62 }, [
      bright('text', caption, COLOR.dark, { size: 38, y: 1, color: COLOR.gold }),
    ]),
  ]);

export const UIPopupCarRewardPrefab: Prefab = () => {
  const view = new UIPopupCarReward();
  const gun = sprite('icon', null, { anchor: 0.5 });
  const car = sprite('icon', null, { anchor: 0.5 });
  const ribbon = titleRibbon(' ', { y: 420, w: 480 });
  const closeRange = button('closeRange', { w: 1450, h: 2100, press: false, click: handler(view, 'closeCarReward') }, [
    bright('hint', '点击空白处关闭', COLOR.dark, { y: -480, size: 32 }),
  ]);
  const leftReward = side('leftReward', 'gun', '新装备', gun);
  const rightReward = side('rightReward', 'car', '新车辆', car);
  view.fillWith({
    leftReward,
    rightReward,
    leftRewardIcon: gun.get(Sprite),
    rightRewardIcon: car.get(Sprite),
    titleName: ribbon.child('title').get(Label),
    closeRange,
  });
  return node('UIPopupCarReward', { w: 750, h: 1334, use: [view] }, [
    nightMask(),
    node('content', { w: 750, h: 1334 }, [
      leftReward,
      rightReward,
      bright('congratulations', '恭喜晋升', 0xa3201f, { y: 512, size: 44 }),
      ribbon,
      confetti('confetti', { y: -300 }),
      closeRange,
    ]),
  ]);
};
