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

/** Who fights, how strong he is and how much health he has left, with the way out. */
function display(view: GameFighting) {
  const backBtn = backButton(handler(view, 'click', 'back'), { x: -318, y: -58 });
  const surrenderBtn = textButton('surrenderBtn', '认输', {
    x: -315,
    y: -58,
    w: 100,
    size: 'S',
    tone: 'coral',
    active: false,
    click: handler(view, 'click', 'surrender'),
  });
  const [playerBar, playerHpBar, playerBloodVolume] = health('playerHealth', 'green', -1);
  const [bossBar, bossHpBar, bossBloodVolume] = health('bossHealth', 'coral', 1);
  const name = (id: string, text: string, x: number, edge: number) =>
    bright(id, text, edge, { x, y: -148, size: 32, shrink: 260 });
  const rival = name('bossName', '', 196, 0x8e1b20);
  const number = (id: string, x: number) =>
    bright(id, '', INK, { x, size: 28, anchor: [0, 0.5], align: 'left', color: COLOR.gold });
  const caption = (text: string, x: number) => bright('caption', text, INK, { x, size: 24, anchor: [1, 0.5] });
  const ladies = number('ladyCount', -46);
  const bonus = number('ladyFighting', 136);
  const hud = node('hud', { z: 40, w: 750, h: 240, anchor: [0.5, 1], use: [new Widget({ top: 0 })] }, [
    backBtn,
    surrenderBtn,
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
  return {
    hud,
    backBtn,
    surrenderBtn,
    playerHpBar,
    playerBloodVolume,
    bossHpBar,
    bossBloodVolume,
    bossName: rival.get(Label),
    ladyCount: ladies.get(Label),
    ladyFighting: bonus.get(Label),
  };
}

/** The progress of both fighters: whose head reaches the flag first wins. */
function race() {
  const playerHead = avatar('playerHead', ownHead(), { tone: 'green', scale: 0.6, y: 4 });
  const bossHead = avatar('bossHead', '', { tone: 'coral', scale: 0.6, y: 4 });
  bossHead.child('head').name = 'hero';
  const lane = (name: string, y: number, runner: Node) =>
    sprite(name, 'v_fight/texture/lane', { y }, [sprite('goal', 'v_fight/texture/goal', { x: 312, y: 14 }), runner]);
  const track = node('race', { z: 40, w: 700, h: 130, use: [new Widget({ bottom: 26 })] }, [
    lane('playerLane', 32, playerHead),
    lane('bossLane', -32, bossHead),
  ]);
  return { track, playerHead, bossHead };
}

function upgrade() {
  const light = rays('light', { y: -110, scale: 1.3 });
  const upWeapon = node('upWeapon', { y: 236 }, [
    sprite('banner', 'communal2/texture/banner', { w: 560, h: 116 }, [
      bright('text', '装备升级！', 0xa3201f, { size: 62, y: 4 }),
    ]),
    sprite('weapon', null, { y: 146 }),
  ]);
  const upgradeShow = new UpgradeShow().fillWith({ light, upWeapon });
  const upgradeView = node('upgradeView', { z: 50, active: false, use: [upgradeShow] }, [dark(190), light, upWeapon]);
  return { upgradeShow, upgradeView };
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
  const spray = new Spray();
  const touchBg = node('touchBg', { z: 30, w: 750, h: 1334, use: [fillParent()] });
  const shieldMask = node('shieldMask', { z: 31, w: 750, h: 1334, use: [fillParent(), new BlockInput()] });
  const guideFinger = node('guideFinger', { y: -400, z: 35, active: false, use: [new PointingHand()] }, [
    figure('finger', HAND, { play: 'dian2' }),
    pill('hint', { y: 62, w: 400, h: 56 }, [bright('text', '狂点屏幕，水枪开冲！', INK, { size: 32, y: 2 })]),
  ]);
  const paper = confetti('confetti', { y: -100 });
  const gameOver = node('gameOver', { z: 48, active: false }, [dark(120), winfail, paper]);
  const fightBtn = textButton('fightBtn', '开战', {
    y: -420,
    z: 41,
    w: 320,
    size: 'L',
    active: false,
    click: handler(view, 'click', 'fight'),
  });
  fightBtn.add(new ComBreathe().set({ around: 0.93 }));
  const { hud, ...shown } = display(view);
  const { track, ...heads } = race();
  const upgrading = upgrade();
  view.fillWith({
    playerSpine: player.get(Skeleton),
    bossSpine: boss.get(Skeleton),
    bossAttackSpine: throwing.get(Skeleton),
    quickAttackSpine: quick.get(Skeleton),
    readySpine: ready.get(Skeleton),
    playerUpgradeSpine: stronger.get(Skeleton),
    winfail: winfail.get(Skeleton),
    spray,
    touchBg,
    shieldMask,
    guideFinger,
    confetti: paper,
    gameOver,
    fightBtn,
    ...shown,
    ...heads,
    ...upgrading,
  });
  return node('GameFighting', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('arena', 'v_fight/texture/arena', { use: [new CoverScreen()] }),
      quick,
      boss,
      player,
      throwing,
      node('spray', { z: 9, use: [spray] }),
      touchBg,
      shieldMask,
      ready,
      guideFinger,
      hud,
      track,
      fightBtn,
      gameOver,
      upgrading.upgradeView,
      stronger,
    ]),
  ]);
};
