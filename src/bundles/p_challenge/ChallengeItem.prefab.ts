import { button, figure, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { avatar, badge, card } from '#game/kit/panelParts';
import { bright, COLOR, heading, small, type Tone } from '#game/kit/style';
import { rattle } from '#game/motion/rattle';
import { ChallengeItem } from './ChallengeItem.ts';

const SIZE = { w: 598, h: 150 };
const BUTTON = { x: 206, y: 2, w: 160, h: 84 };
const HEAD_X = -222;
const TEXT_X = -142;
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };

const face = (name: string, text: string, tone: Tone, size: number) =>
  sprite(name, `communal2/texture/buttonM/${tone}`, { w: BUTTON.w, h: BUTTON.h }, [
    bright('text', text, tone, { size, y: 4 }),
  ]);

export const ChallengeItemPrefab: Prefab = () => {
  const view = new ChallengeItem();
  const name = heading('name', '', { ...left, x: TEXT_X, y: 38, size: 34, shrink: 256 });
  const power = heading('power', '', { ...left, x: TEXT_X + 58, y: -4, size: 28, color: COLOR.red, shrink: 180 });
  const reward = heading('reward', '', { ...left, x: TEXT_X + 92, y: -42, size: 28, color: COLOR.green, shrink: 150 });

  const head = avatar('challengeFrame', '', { x: HEAD_X, tone: 'blue' });
  const lockHeadFrame = head.child('head');
  const lockHeadQMark = bright('lockHeadQMark', '?', 0x2a2360, { size: 56 });
  const againTipNode = sprite('againTip', 'communal2/texture/tick', { x: 36, y: -34, scale: 0.58 });
  const changeEffect = figure('changeEffect', 'p_challenge/spine/reveal');
  for (const part of [lockHeadQMark, againTipNode]) head.addChild(part);
  changeEffect.x = HEAD_X;

  const againNode = face('againNode', '再次挑战', 'blue', 30);
  const challengeNode = face('challengeNode', '挑战', 'yellow', 38);
  const gotoBtn = button('gotoBtn', { ...BUTTON, autoGrey: true, click: handler(view, 'gotoClick') }, [
    againNode,
    challengeNode,
  ]);
  const challengeTipNode = badge({ x: 74, y: 34 });
  challengeNode.addChild(challengeTipNode);
  const lockBtn = sprite('lockBtn', 'communal2/texture/lock', { x: BUTTON.x + 66, y: -28, scale: 0.62 });
  rattle(lockBtn, gotoBtn);
  const lockFrame = card('lockFrame', { ...SIZE, look: 'Locked' });
  const currentFrame = card('currentFrame', { ...SIZE, look: 'Chosen' });
  view.fillWith({
    challengeFrame: head,
    lockHeadFrame,
    iconSp: lockHeadFrame.get(Sprite),
    lockHeadQMark,
    againTipNode,
    changeEffect,
    againNode,
    challengeNode,
    gotoBtn,
    challengeTipNode,
    lockBtn,
    lockFrame,
    currentFrame,
    nameLabel: name.get(Label),
    powerLabel: power.get(Label),
    rewardLabel: reward.get(Label),
  });
  return node('ChallengeItem', { ...SIZE, use: [view] }, [
    card('card', SIZE),
    lockFrame,
    currentFrame,
    head,
    name,
    small('powerCaption', '战力', { ...left, x: TEXT_X, y: -4 }),
    power,
    small('rewardCaption', '奖励', { ...left, x: TEXT_X, y: -42 }),
    sprite('coin', 'communal2/texture/coin', { x: TEXT_X + 72, y: -42, scale: 0.42 }),
    reward,
    gotoBtn,
    lockBtn,
    changeEffect,
  ]);
};
