import { handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays, twinkle } from '#game/kit/celebration';
import { popupFrame, tile } from '#game/kit/panelParts';
import { COLOR, heading } from '#game/kit/style';
import { UIPopupDesktop } from './UIPopupDesktop.ts';

export const UIPopupDesktopPrefab: Prefab = () => {
  const view = new UIPopupDesktop();
  const reward = (name: string, x: number) => {
    const frame = tile('tile', '', { w: 116, h: 116, tone: 'yellow' });
    const text = heading('label', '', { y: -82, size: 30, shrink: 260 });
    return { icon: frame.child('icon').get(Sprite), text, node: node(name, { x, y: -130 }, [frame, text]) };
  };
  const first = reward('reward1', -140);
  const second = reward('reward2', 140);
  const invitation = heading('invitation', '', { y: -34, size: 32, shrink: 600 });
  const button = { y: -344, w: 360, size: 'L' as const, tone: 'green' as const };
  const firstRewardBtn = textButton('firstRewardBtn', '添加到桌面', {
    ...button,
    click: handler(view, 'click', 'add'),
  });
  const dailyRewardBtn = textButton('dailyRewardBtn', '领取', {
    ...button,
    click: handler(view, 'click', 'dailyRewards'),
  });
  const claimTip = node('claimTip', { y: -344 }, [
    sprite('tick', 'communal2/texture/tick', { x: -118 }),
    heading('text', '今日已领取', { x: 30, size: 38, color: COLOR.green }),
  ]);
  view.fillWith({
    firstRewardBtn,
    dailyRewardBtn,
    claimTip,
    rewardIcon1: first.icon,
    rewardIcon2: second.icon,
    invitation: invitation.get(Label),
    rewardLabel1: first.text.get(Label),
    rewardLabel2: second.text.get(Label),
  });
  return node('UIPopupDesktop', { w: 750, h: 1334, use: [view] }, [
    popupFrame('桌面好礼', { h: 900, close: handler(view, 'click', 'close') }, [
      rays('rays', { y: 196, scale: 0.9 }),
      sprite('phone', 'p_desktop/texture/phone', { y: 196 }),
      twinkle('twinkle', { y: 196, w: 520, h: 340 }),
      invitation,
      first.node,
      second.node,
      firstRewardBtn,
      dailyRewardBtn,
      claimTip,
    ]),
  ]);
};
