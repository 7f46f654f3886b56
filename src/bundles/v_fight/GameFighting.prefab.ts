import {
  BlockInput,
  figure,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  Skeleton,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { confetti, rays } from '#game/kit/celebration';
import { cover } from '#game/kit/cover';
import { HAND, PointingHand } from '#game/kit/PointingHand';
import { avatar, backButton, pill } from '#game/kit/panelParts';
import { bright, COLOR, type Tone } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { ownHead } from '#game/widgets/SyncProtagonistHead';
import { GameFighting } from './GameFighting.ts';
import { Spray } from './Spray.ts';
import { SIDES, THROW } from './sides.ts';
import { UpgradeShow } from './UpgradeShow.ts';

const spine = (name: string) => `v_fight/spine/${name}`;
const INK = 0x3a2213;
const BAR = { w: 308, h: 42 };
const dark = (opacity: number) => cover('dark', { color: 0x0d0820, opacity });

/** Both bars empty towards the screen's edge. */
function health(name: string, tone: Tone, side: 1 | -1): [box: Node, bar: Node, amount: Label] {
  const fill = sprite('bar', `communal2/texture/progressFill/${tone}`, {
    w: 300,
    h: BAR.h - 8,
    x: side * 150,
    anchor: [side === 1 ? 1 : 0, 0.5],
  });
  const amount = bright('amount', '', INK, { size: 26, shrink: 284 });
  const box = sprite(name, 'communal2/texture/progressTrack', { ...BAR, x: side * 196, y: -196 }, [fill, amount]);
  return [box, fill, amount.get(Label)];
}
function buttons(view: GameFighting): void {
  const press = (name: string) => handler(view, 'click', name);
  view.backBtn = backButton(press('back'), { x: -318, y: -58 });
  view.surrenderBtn = textButton('surrenderBtn', '认输', {
    x: -315,
    y: -58,
    w: 100,
    size: 'S',
    tone: 'coral',
    active: false,
    click: press('surrender'),
  });
  view.fightBtn = textButton('fightBtn', '开战', {
    y: -420,
    z: 41,
    w: 320,
    size: 'L',
    active: false,
    click: press('fight'),
  });
  view.fightBtn.add(new ComBreathe().set({ around: 0.93 }));
}

/** Who fights, how strong he is and how much health he has left. */
function display(view: GameFighting): Node {
  const [playerBar, playerHpBar, playerBloodVolume] = health('playerHealth', 'green', -1);
  const [bossBar, bossHpBar, bossBloodVolume] = health('bossHealth', 'coral', 1);
  view.set({ playerHpBar, playerBloodVolume, bossHpBar, bossBloodVolume });
  const name = (id: string, text: string, x: number, edge: number) =>
    bright(id, text, edge, { x, y: -148, size: 32, shrink: 260 });
  const rival = name('bossName', '', 196, 0x8e1b20);
  const number = (id: string, x: number) =>
    bright(id, '', INK, { x, size: 28, anchor: [0, 0.5], align: 'left', color: COLOR.gold });
  const caption = (text: string, x: number) => bright('caption', text, INK, { x, size: 24, anchor: [1, 0.5] });
  const [ladies, bonus] = [number('ladyCount', -46), number('ladyFighting', 136)];
  view.bossName = rival.get(Label);
  view.ladyCount = ladies.get(Label);
  view.ladyFighting = bonus.get(Label);
  return node('hud', { z: 40, w: 750, h: 240, anchor: [0.5, 1], use: [new Widget({ top: 0 })] }, [
    view.backBtn,
    view.surrenderBtn,
    pill('strength', { x: -26, y: -58, w: 436, h: 52 }, [
      caption('秘书数量：', -50),
      ladies,
      caption('战力加成：', 132),
      bonus,
    ]),
    name('playerName', '我', -196, 0x17632a),
    rival,
    playerBar,
    bossBar,
    bright('versus', 'VS', 0x40158f, { y: -172, size: 44, color: 0xffe27a }),
  ]);
}

/** The progress of both fighters: whose head reaches the flag first wins. */
function race(view: GameFighting): Node {
  view.playerHead = avatar('playerHead', ownHead(), { tone: 'green', scale: 0.6, y: 4 });
  view.bossHead = avatar('bossHead', '', { tone: 'coral', scale: 0.6, y: 4 });
  view.bossHead.child('head').name = 'hero';
  const lane = (name: string, y: number, runner: Node) =>
    sprite(name, 'v_fight/texture/lane', { y }, [sprite('goal', 'v_fight/texture/goal', { x: 312, y: 14 }), runner]);
  return node('race', { z: 40, w: 700, h: 130, use: [new Widget({ bottom: 26 })] }, [
    lane('playerLane', 32, view.playerHead),
    lane('bossLane', -32, view.bossHead),
  ]);
}

function upgrade(view: GameFighting): void {
  const light = rays('light', { y: -110, scale: 1.3 });
  const upWeapon = node('upWeapon', { y: 236 }, [
    sprite('banner', 'communal2/texture/banner', { w: 560, h: 116 }, [
      bright('text', '装备升级！', 0xa3201f, { size: 62, y: 4 }),
    ]),
    sprite('weapon', null, { y: 146 }),
  ]);
  view.upgradeShow = new UpgradeShow().set({ light, upWeapon });
  view.upgradeView = node('upgradeView', { z: 50, active: false, use: [view.upgradeShow] }, [
    dark(190),
    light,
    upWeapon,
  ]);
}

export const GameFightingPrefab: Prefab = () => {
  const view = new GameFighting();
  const player = figure('playerSpine', spine('player'), { ...SIDES.player.rest, z: 5 });
  const boss = figure('bossSpine', spine('figure/boss01'), { ...SIDES.boss.rest, z: 4 });
  const throwing = figure('bossAttackSpine', spine('figure/boss01_efx'), { ...THROW, z: 8, active: false });
  const { x, y, scaleY: scale } = SIDES.player.rest;
  const quick = figure('quickAttackSpine', spine('quick'), { x, y, scale, z: 3, active: false }, [
    bright('shout', '狂喷！', 0x154c8c, { y: 356, size: 54, angle: 6, color: 0xffe27a, use: [new ComBreathe()] }),
  ]);
  const ready = figure('readySpine', spine('ready'), { y: 190, scale: 0.9, z: 36, active: false });
  const stronger = figure('playerUpgradeSpine', spine('upgrade'), { y: -300, z: 52, active: false });
  const winfail = figure('winfail', spine('winfail'), { y: 250 });
  view.playerSpine = player.get(Skeleton);
  view.bossSpine = boss.get(Skeleton);
  view.bossAttackSpine = throwing.get(Skeleton);
  view.quickAttackSpine = quick.get(Skeleton);
  view.readySpine = ready.get(Skeleton);
  view.playerUpgradeSpine = stronger.get(Skeleton);
  view.winfail = winfail.get(Skeleton);
  view.spray = new Spray();
  view.touchBg = node('touchBg', { z: 30, w: 750, h: 1334, use: [fillParent()] });
  view.shieldMask = node('shieldMask', { z: 31, w: 750, h: 1334, use: [fillParent(), new BlockInput()] });
  view.guideFinger = node('guideFinger', { y: -400, z: 35, active: false, use: [new PointingHand()] }, [
    figure('finger', HAND, { play: 'dian2' }),
    pill('hint', { y: 62, w: 400, h: 56 }, [bright('text', '狂点屏幕，水枪开冲！', INK, { size: 32, y: 2 })]),
  ]);
  view.confetti = confetti('confetti', { y: -100 });
  view.gameOver = node('gameOver', { z: 48, active: false }, [dark(120), winfail, view.confetti]);
  buttons(view);
  upgrade(view);
  return node('GameFighting', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('arena', 'v_fight/texture/arena', { use: [new CoverScreen()] }),
      quick,
      boss,
      player,
      throwing,
      node('spray', { z: 9, use: [view.spray] }),
      view.touchBg,
      view.shieldMask,
      ready,
      view.guideFinger,
      display(view),
      race(view),
      view.fightBtn,
      view.gameOver,
      view.upgradeView,
      stronger,
    ]),
  ]);
};
