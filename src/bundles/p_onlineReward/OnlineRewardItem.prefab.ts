import { handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { card, tile } from '#game/kit/panelParts';
import { COLOR, heading } from '#game/kit/style';
import { OnlineRewardItem, type RewardCell } from './OnlineRewardItem.ts';

const SIZE = { w: 590, h: 172 };
const RIGHT = 194;

function cell(name: string, x: number): RewardCell {
  const reward = tile('tile', '', { w: 88, h: 88 });
  const text = heading('label', '', { y: -59, size: 24, shrink: 176 });
  const icon = reward.child('icon').get(Sprite);
  icon.node.scale = 0.76;
  return { frame: node(name, { x, y: -3 }, [reward, text]), icon, label: text.get(Label) };
}

export const OnlineRewardItemPrefab: Prefab = () => {
  const view = new OnlineRewardItem();
  const title = heading('title', '', { x: -272, y: 63, size: 27, anchor: [0, 0.5], align: 'left' });
  const time = heading('time', '', { x: 16, size: 30, color: COLOR.red });
  const button = { x: RIGHT, y: -14, w: 176 };
  const cells = [cell('reward1', -196), cell('reward2', -16)];
  const claimBtn = textButton('claimBtn', '领取', { ...button, tone: 'green', click: handler(view, 'rewardBtn') });
  const videoBtn = textButton('videoBtn', '领取', { ...button, tone: 'purple', click: handler(view, 'videoReward') });
  const sign = videoBtn.child('sign');
  const text = videoBtn.child('text');
  sign.name = 'sp_lv';
  sign.x = -35;
  text.name = 'Label';
  const countdown = node('countdown', { x: RIGHT, y: 52 }, [
    sprite('clock', 'communal2/texture/clock', { x: -46, scale: 0.5 }),
    time,
  ]);
  const claimedMark = node('claimed', { x: RIGHT, y: -6 }, [
    sprite('tick', 'communal2/texture/tick', { y: 22 }),
    heading('text', '已领取', { y: -34, size: 28, color: COLOR.green }),
  ]);
  const glow = sprite('glow', 'communal2/texture/card', {
    w: SIZE.w + 12,
    h: SIZE.h + 12,
    color: 0xffb020,
    active: false,
  });
  const plate = card('card', SIZE, [
    title,
    ...cells.map(({ frame }) => frame),
    countdown,
    claimBtn,
    videoBtn,
    claimedMark,
  ]);
  view.fillWith({
    cells,
    claimBtn,
    videoBtn,
    glow,
    frame: plate.get(Sprite),
    countdown,
    claimedMark,
    titleLabel: title.get(Label),
    countdownLabel: time.get(Label),
  });
  return node('OnlineRewardItem', { ...SIZE, use: [view] }, [glow, plate]);
};
