import {
  figure,
  fillParent,
  handlers,
  type Node,
  node,
  type Prefab,
  particles,
  Skeleton,
  sprite,
  tween,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { confetti } from '#game/kit/celebration';
import { cover } from '#game/kit/cover';
import { bright } from '#game/kit/style';
import { Camera } from '#game/plot/Camera';
import { hintHand } from '#game/plot/HintHand';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { tapTarget } from '#game/plot/tapTarget';
import { GamePrologue } from './GamePrologue.ts';
import { LINES } from './lines.ts';
import { BOY_PLACE, ENEMY_PLACE, SIZE } from './places.ts';

const art = (name: string) => `v_chapterone/texture/${name}`;
const bubbleOf = (bubble: Node) => bubble.get(PrologueChatAdapt);

/** `carDoor` and `carInside` lie over the picture of the closed car, and show only while the door moves. */
function goldenCar() {
  const carInside = sprite('carInside', art('carInside'), { x: -12, y: -49, active: false });
  const carDoor = sprite('carDoor', art('carDoor'), { x: -74, y: -49, anchor: [0, 0.5], active: false });
  const car = node('car_shock', {}, [sprite('body', art('car')), carInside, carDoor]);
  const notes = sprite('notes', art('notes'), { x: 60, y: 150, active: false });
  const burst = node('fly', { active: false }, [
    particles('music', {
      pictures: [art('notes'), 'communal2/texture/star'],
      burst: 22,
      life: [0.7, 1.1],
      speed: [260, 620],
      gravity: -900,
      size: [40, 76],
      spin: [-200, 200],
    }),
    confetti('paper', { count: 60, life: [0.7, 1], speed: [400, 900], size: [20, 38] }),
  ]);
  const carNode = node('car', { x: 76, y: -186, scale: 0.92 }, [car, notes, burst]);
  return { carNode, car, carInside, carDoor, notes, burst };
}

const brawl = () => {
  const cloud = sprite('fight', art('brawl'), { x: 10, y: -250, z: 6, scale: 1.35, active: false });
  tween(cloud)
    .to(0.09, { angle: 5, scaleX: 1.45 })
    .to(0.09, { angle: -5, scaleX: 1.3 })
    .to(0.09, { angle: 0, scaleY: 1.45 })
    .to(0.09, { scaleY: 1.3 })
    .forever()
    .start();
  return cloud;
};

export const GameProloguePrefab: Prefab = () => {
  const view = new GamePrologue();
  const press = handlers(view, 'click');
  const roles = [
    figure('boy', 'v_chapterone/spine/boy', { ...BOY_PLACE, scale: SIZE, z: 3, active: false }),
    figure('girl', 'v_chapterone/spine/girl', { z: 1, active: false }),
    figure('enemy', 'v_chapterone/spine/enemy', { z: 2, active: false }),
  ];
  const roleClick = [
    tapTarget(press('boyClick'), { x: BOY_PLACE.x, y: -240, z: 10 }),
    tapTarget(press('girl'), { x: -26, y: -190, z: 10 }),
    tapTarget(press('enemy'), { x: ENEMY_PLACE.x, y: -190, z: 10 }),
  ];
  const boySay = { x: BOY_PLACE.x + 30, y: -16, z: 20, lean: 70, wrap: 350 };
  const girlSay = { x: 0, y: -4, z: 20, wrap: 350 };
  const enemySay = { x: ENEMY_PLACE.x, y: 12, z: 20, lean: -60, wrap: 350 };
  const boyBubbles = [1, 4, 11].map((n) => chatBubble(`BoySay${n}`, LINES[n as 1][1], boySay));
  const girlBubbles = [3, 6].map((n) => chatBubble(`GirlSay${n}`, LINES[n as 3][1], girlSay));
  const enemyBubbles = [2, 5].map((n) => chatBubble(`EnemySay${n}`, LINES[n as 2][1], enemySay));

  const camera = new Camera();
  const { carNode, ...carParts } = goldenCar();
  const carClick = tapTarget(press('carClick'), { x: 76, y: -150, w: 540, h: 330, z: 10 });
  const puddle = sprite('puddle', art('splat'), { x: -150, y: -440, z: 2, active: false });
  const cabbage = sprite('cabbage', art('cabbage'), { x: -110, y: -200, z: 3, active: false });
  const fight = brawl();
  const hand = hintHand(['这车怎么了？点一下', '点他，把话说清楚', '点他，跟他讲道理']);
  const selectPanel = node('selectPanel', { y: -584, z: 30, active: false }, [
    textButton('fightBtn', '拼了', { x: -230, w: 210, tone: 'yellow', click: press('fight') }),
    textButton('videoFightBtn', '飞天一脚', { w: 230, tone: 'purple', click: press('videoFight') }),
    textButton('loseBtn', '算了', { x: 230, w: 210, tone: 'blue', click: press('lose') }),
  ]);
  const tip = sprite('tip', 'communal2/texture/titleRibbon', { y: 1000, z: 40, w: 620, h: 124, active: false }, [
    bright('title', '序章 · 一棵白菜的惊喜', 0xa3201f, { size: 46, y: 8 }),
  ]);
  const black = cover('black', { z: 55, active: false });
  const skips = GamePrologue.skips(view);
  view.fillWith({
    roleList: roles.map((role) => role.get(Skeleton)),
    roleClick,
    BoySay: boyBubbles.map(bubbleOf),
    GirlSay: girlBubbles.map(bubbleOf),
    EnemySay: enemyBubbles.map(bubbleOf),
    camera,
    ...carParts,
    carClick,
    puddle,
    cabbage,
    fight,
    hand,
    selectPanel,
    tip,
    black,
    ...skips,
    later: [...roles.slice(1), puddle, cabbage, fight, selectPanel],
  });
  return node('GamePrologue', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('set', { use: [camera] }, [
      sprite('street', art('street'), { z: -5 }),
      carNode,
      carClick,
      puddle,
      cabbage,
      ...roles,
      ...roleClick,
      ...boyBubbles,
      ...girlBubbles,
      ...enemyBubbles,
      fight,
      hand,
    ]),
    selectPanel,
    tip,
    black,
    skips.jumpBtn,
    skips.jumpPrologueBtn,
  ]);
};
