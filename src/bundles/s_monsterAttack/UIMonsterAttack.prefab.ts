import {
  EditBox,
  editBox,
  fillParent,
  handler,
  handlers,
  Label,
  node,
  type Prefab,
  sprite,
  Toggle,
  toggle,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pointingHand } from '#game/kit/PointingHand';
import { pill } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { backStrip } from '#game/widgets/UIHudBack';
import * as made from './items/prefabs.ts';
import { art } from './kinds.ts';
import { UIMonsterAttack } from './UIMonsterAttack.ts';

const INK = 0x3a2213;

export const UIMonsterAttackPrefab: Prefab = () => {
  const view = new UIMonsterAttack();
  const press = handlers(view, 'click');
  const time = bright('time', '', INK, { size: 26, y: 2 });
  const progress = bright('progress', '', INK, { size: 26, y: 2 });
  const tip = (name: string, title: string, text: string) =>
    node(name, { active: false }, [
      bright('title', title, 0x9a5200, { size: 64, y: 18, strokeWidth: 7 }),
      bright('text', text, 0x9a5200, { size: 28, y: -36 }),
    ]);
  const level = editBox('level', { w: 150, h: 60, text: '1', size: 32 }, []);
  const safe = toggle('wudi', { x: 130, w: 100, h: 60, changed: press('checked') }, [heading('caption', '无敌')]);
  const gameMap = node('gameMap');
  const moveController = node('moveController', { w: 750, h: 1334, use: [fillParent()] });
  const startGameTip = tip('startGameTip', '泥巴怪来啦！', '左右滑动水杯，水滴越多火力越猛');
  const BossShowTip = tip('BossShowTip', '大块头来啦！', '头顶水桶，要多冲几下才洗得掉');
  const openLevelButton = textButton('openLevelButton', '选关', {
    size: 'S',
    x: 290,
    y: 480,
    click: press('openLevel'),
  });
  const dragHint = pointingHand('dragHint', { y: 430, play: 'right', active: false });
  const pain = sprite('pain', art('pain'), { opacity: 0, use: [fillParent()] });
  const layers = ['water', 'monsters', 'bullets'].map((name) => node(name));
  const startGameNode = sprite('startGameNode', 'communal2/texture/banner', { x: 1500, w: 700, h: 190 }, [
    startGameTip,
    BossShowTip,
  ]);
  view.fillWith({
    skill: [made.jiabot_skill],
    bulletPrefab: [made.bullet, made.bullet_jiabot],
    itemPrefabList: [made.water, made.monster],
    itemParentList: layers,
    startGameNode,
    gameMap,
    moveController,
    startGameTip,
    BossShowTip,
    openLevelButton,
    dragHint,
    pain,
    boomPrefab: made.boomEffect,
    gameTimeLabel: time.get(Label),
    killCountLabel: progress.get(Label),
    levelEditBox: level.get(EditBox),
    wudiToggle: safe.get(Toggle),
  });
  return node('UIMonsterAttack', { w: 750, h: 1334, use: [view, fillParent()] }, [
    sprite('field', art('field'), { use: [new CoverScreen()] }),
    sprite('machine', art('machine'), { y: 122 }),
    sprite('rail', art('rail'), { y: 538 }),
    moveController,
    gameMap,
    ...layers,
    pill('timePill', { x: -226, y: -132, w: 220, h: 42 }, [time]),
    pill('progressPill', { x: 226, y: -132, w: 220, h: 42 }, [progress]),
    pain,
    dragHint,
    startGameNode,
    openLevelButton,
    node('levelBox', { active: false, w: 600, h: 120 }, [
      sprite('plate', 'communal2/texture/card', { w: 600, h: 120 }),
      level.set({ x: -190 }),
      textButton('queding', '确定', { size: 'S', x: -20, click: press('queding') }),
      safe,
    ]),
    backStrip(handler(view, 'clickBack')),
  ]);
};
