import { button, handler, Label, node, type Prefab, ScrollView, Sprite, scrollView, sprite } from '#engine';
import { listWell, popupFrame } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { rattle } from '#game/motion/rattle';
import { ChallengeItemPrefab } from './ChallengeItem.prefab.ts';
import { UIChallenge } from './UIChallenge.ts';

const WELL = { w: 634, h: 754, y: 72 };
const BOSS = { y: -396, w: 630, h: 194 };
const EDGE = 0x7a1f3d;

export const UIChallengePrefab: Prefab = () => {
  const view = new UIChallenge();
  const list = scrollView('list', {
    w: 606,
    h: WELL.h - 12,
    layout: { gap: 12, padding: { top: 8, bottom: 46 } },
  });

  const name = bright('name', '', EDGE, { x: 54, y: -48, size: 28, shrink: 236 });
  const banner = () => new Sprite().set({ keepSize: true, picture: 'p_challenge/texture/boss' });
  const bossBtn = button('bossBtn', { ...BOSS, use: [banner()], click: handler(view, 'click', 'bossChallenge') }, [
    bright('title', '终极对决', EDGE, { x: 54, y: 10, size: 52, color: 0xffe27a }),
    name,
    sprite(
      'go',
      'communal2/texture/buttonM/yellow',
      { x: 236, y: -12, w: 120, h: 84, use: [new ComBreathe().set({ around: 0.92 })] },
      [bright('text', '挑战', 'yellow', { size: 34, y: 4 })],
    ),
  ]);
  const locked = banner().set({ grey: true });
  const lock = sprite('lock', 'communal2/texture/lock', { x: 250, y: -12, scale: 0.9 });
  const bossGrayBtn = node('bossGrayBtn', { ...BOSS, use: [locked] }, [
    bright('title', '终极对决', 'grey', { x: 54, y: 8, size: 52 }),
    bright('text', '完成前置关卡解锁', 'grey', { x: 54, y: -46, size: 28 }),
    lock,
  ]);
  rattle(lock, bossGrayBtn);
  view.fillWith({
    challengeItemPrefab: ChallengeItemPrefab,
    scrollView: list.get(ScrollView),
    bossLabel: name.get(Label),
    bossBtn,
    bossGrayBtn,
  });
  return node('UIChallenge', { w: 750, h: 1334, use: [view] }, [
    popupFrame('挑战', { h: 1040, close: handler(view, 'click', 'close') }, [
      listWell(WELL, [list]),
      bossBtn,
      bossGrayBtn,
    ]),
  ]);
};
