import {
  BlockInput,
  ClipPlayer,
  clip,
  figure,
  fillParent,
  handlers,
  node,
  type Prefab,
  particles,
  Skeleton,
  sprite,
  tween,
} from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { cover } from '#game/kit/cover';
import { menuButton } from '#game/kit/panelParts';
import { Camera } from '#game/plot/Camera';
import { HintHand, hintHand } from '#game/plot/HintHand';
import { moveTitle } from '#game/plot/moveTitle';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { shopName } from '#game/plot/shopName';
import { tapTarget } from '#game/plot/tapTarget';
import { art, CAR, FEET, HEIGHTS, HERO_PLACE, MACHINE, PEOPLE, spine } from './places.ts';
import { eWeddingRole, plotGame_Wedding } from './plotGame_Wedding.ts';

const ROLES = ['boy', 'xia', 'old', 'enemy', 'liu'] as const;
const ORDER = [5, 3, 4, 2, 7];
const HINTS = ['点他，看他耍什么花招', '点我，放大招', '点车，请帮手下来', '点她，做个了断'];

/** Converts a place among the people into one of the whole scene. */
const inScene = ({ x, y }: { x: number; y: number }, up = 0) => ({
  x: x * PEOPLE.scale,
  y: PEOPLE.y + (y + up) * PEOPLE.scale,
});
const arrival = clip({
  length: 1.3,
  tracks: {
    '': {
      x: [0, -1100, 0.8, CAR.x + 30, 1.05, CAR.x - 8, 1.3, CAR.x],
      angle: [0, 0, 0.6, 0, 0.8, -4, 1, 2, 1.2, 0],
    },
  },
});
const whirl = clip({ length: 0.7, loop: true, tracks: { '': { angle: [0, 0, 0.7, -360] } } });

export const plotGame_WeddingPrefab: Prefab = () => {
  const view = new plotGame_Wedding();
  const press = handlers(view, 'click');
  const roles = ROLES.map((name, i) => figure(name, spine(name), { ...FEET[i], z: ORDER[i] }));
  roles[eWeddingRole.enemy].add(new ClipPlayer().set({ clips: { whirl } }));
  const bubbles = ROLES.map((name) => chatBubble(`${name}Say`, '', { z: 30, wrap: 420 }));
  const roleClickList = [
    tapTarget(press('enemyClick'), { ...inScene(FEET[eWeddingRole.enemy], 150), w: 200, z: 25 }),
    tapTarget(press('boyClick'), { ...inScene(HERO_PLACE, 130), w: 220, z: 25 }),
    tapTarget(press('carClick'), { ...inScene(CAR, -20), w: 430, h: 260, z: 25 }),
    tapTarget(press('xiaClick'), { ...inScene(FEET[eWeddingRole.xia], 230), w: 230, h: 520, z: 25 }),
  ];
  const attackList = (['xia', 'old'] as const).map((who) => {
    const role = eWeddingRole[who];
    const name = who === 'xia' ? 'attackXia' : 'attackOld';
    const place = { ...inScene(FEET[role], HEIGHTS[role] + 96), z: 26, active: false, click: press(name) };
    const made = menuButton(name, '泡沫掌', art('glove'), place);
    tween(made.child('icon'))
      .to(0.4, { angle: 14 }, 'sineInOut')
      .to(0.4, { angle: -14 }, 'sineInOut')
      .forever()
      .start();
    return made;
  });

  const car = sprite('car', art('car'), { x: -1100, y: CAR.y, scale: [-0.62, 0.62], z: 1 });
  car.add(new ClipPlayer().set({ clips: { go: arrival } }));
  const machine = figure('efx', spine('efx'), { ...MACHINE, scale: 0.78, z: 10, active: false });
  const banner = figure('dazhao', spine('dazhao'), { z: 40, active: false }, [moveTitle('终极奥义 · 滚筒洗衣机')]);
  const father = figure('fatherSpine', null, { y: -430, scale: 1.35 });

  const camera = new Camera();
  const hand = hintHand(HINTS);
  const oldMove = figure('oldMove', spine('oldMove'), { ...FEET[eWeddingRole.old], z: 6, active: false });
  const zhaopian = sprite('zhaopian', art('photo'), {
    x: 10,
    y: -70,
    z: 8,
    scale: 0.7,
    angle: 16,
    active: false,
  });
  const bgNext = node('bgNext', { z: 45, active: false }, [
    sprite('evening', art('evening'), { use: [new CoverScreen()] }, [shopName()]),
    father,
  ]);
  const mask = cover('mask', { color: 0x0d0a20, z: 50, active: false });
  view.fillWith({
    roleSpineList: roles.map((role) => role.get(Skeleton)),
    roleSayList: bubbles.map((bubble) => bubble.get(PrologueChatAdapt)),
    roleClickList,
    attackList,
    handTextList: hand.get(HintHand).hints,
    car,
    efx: machine.get(Skeleton),
    dazhao: banner.get(Skeleton),
    fatherSpine: father.get(Skeleton),
    camera,
    hand,
    oldMove,
    zhaopian,
    bgNext,
    mask,
  });
  return node('plotGame_Wedding', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('set', { use: [camera] }, [
      sprite('garden', art('garden'), { z: -5 }),
      particles('petals', {
        picture: art('petal'),
        y: 760,
        w: 1000,
        h: 10,
        z: -4,
        everywhere: true,
        rate: 6,
        life: [9, 12],
        speed: [90, 130],
        direction: -80,
        spread: 30,
        size: [12, 22],
        spin: [-120, 120],
      }),
      node('people', PEOPLE, [car, ...roles, oldMove, zhaopian, machine]),
      ...roleClickList,
      ...attackList,
      ...bubbles,
      hand,
    ]),
    banner,
    bgNext,
    mask,
  ]);
};
