import {
  BlockInput,
  ClipPlayer,
  clip,
  figure,
  fillParent,
  handlers,
  type Node,
  node,
  type Prefab,
  Skeleton,
  sprite,
  tween,
  Widget,
} from '#engine';
import { type Hint, hintPanel } from '#game/actions/hints';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { backButton, pill } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { HOME, kongtiao, roomOptions, roomPart } from '#game/plot/homeRoom';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { drag } from '#game/touch/drag';
import { art, COINS, HOLE_IN_FLOOR, SPOTS, spine, spotAt, spotName } from './places.ts';
import { plotGame_ZhuangXiu2 } from './plotGame_ZhuangXiu2.ts';

const HINTS: readonly Hint[] = [
  ['communal2/texture/coin', '把硬币拖到圆圈上，坏的变新的'],
  [art('cheese'), '硬币不够？奶酪拖到老鼠洞，再请一位帮手'],
  [art('maozi'), '帽子挡路？用力甩出去'],
];

/** A piece that follows the finger, and goes back when it is dropped in a wrong place. */
const movable = (piece: Node): Node => {
  piece.add(new drag().set({ isback: true, zindex: 9 }));
  return piece;
};
const coin = (name: string): Node => sprite(name, 'communal2/texture/coin', { w: 88, h: 88 });

export const plotGame_ZhuangXiu2Prefab: Prefab = () => {
  const view = new plotGame_ZhuangXiu2();
  const press = handlers(view, 'click');
  const actor = (name: string, path: string, options = {}) =>
    figure(name, path, { active: false, ...options }).get(Skeleton);
  const shu1 = actor('shu1', spine('mouse'), { z: 3 });
  const shu2 = actor('shu2', spine('mouse'), { z: 4 });
  const girl = actor('girl', `${HOME}/spine/girl_xia`, { x: 620, y: -330, z: 3, scale: 1.08 });
  const girl1 = actor('girl1', `${HOME}/spine/girl_liu`, { x: -620, y: -330, z: 3, scale: 1.08 });
  const zhuangxiu = actor('zhuangxiu', `${HOME}/spine/repair`);
  const yun = actor('yun', spine('yun'));
  const yan = actor('yan', spine('yan'), { x: -40, y: -350, z: 9, scale: 1.4 });

  const itemList = node(
    'itemList',
    { z: -5 },
    SPOTS.flatMap((part, i) => [
      roomPart(part, 'wrecked', `${i + 1}a`),
      roomPart(part, 'new', `${i + 1}b`, { active: false }),
    ]),
  );
  const wall = itemList.child(`${spotName('wall')}b`);
  wall.addChild(kongtiao()).y -= wall.y;
  const clickParent = node(
    'clickParent',
    { z: 1 },
    SPOTS.map((part, i) => {
      const ring = sprite('ring', art('spot'));
      tween(ring).to(0.6, { scale: 1.12 }, 'sineInOut').to(0.6, { scale: 1 }, 'sineInOut').forever().start();
      return node(`${i + 1}`, { ...spotAt(part), w: 104, h: 104 }, [ring]);
    }),
  );
  const moneyParent = node(
    'moneyParent',
    { z: 6 },
    COINS.map((place, i) => movable(coin(`money${i + 1}`).set({ position: place, active: false }))),
  );
  const cheese = movable(sprite('cheese', art('cheese'), { x: 180, y: -372, z: 7, active: false }));
  const maozi = movable(sprite('maozi', art('maozi'), { x: HOLE_IN_FLOOR.x, y: HOLE_IN_FLOOR.y - 54, z: 5 }));

  const thanks = chatBubble('qipao', '', { x: 5, y: -196, z: 8, wrap: 370 });
  const tishiBtn = textButton('tishiBtn', '提示', {
    tone: 'purple',
    size: 'S',
    w: 140,
    z: 10,
    click: press('tip'),
    use: [new Widget({ right: 20, top: 108 })],
  });
  const call = clip({
    length: 1.4,
    loop: true,
    tracks: { '': { angle: [0, 0, 0.1, 7, 0.3, -7, 0.5, 5, 0.65, 0, 1.4, 0] } },
  });
  tishiBtn.add(new ClipPlayer().set({ clips: { call } }));
  const flyMoney = coin('flyMoney').set({ zIndex: 8, active: false });
  const yunNode = node('yunNode', { x: -40, y: -330, z: 8, scale: 0 }, [yun.node]);
  const backBtn = backButton(press('levelHome'), { z: 10, active: false, use: [new Widget({ left: 20, top: 20 })] });
  const tip = pill('tip', { w: 400, h: 60, z: 10, active: false, use: [new Widget({ top: 26 })] }, [
    bright('text', '帮鼠鼠修复好房间', 0x3a2213, { size: 34, y: 2 }),
  ]);
  const tipNode = hintPanel(HINTS, press('closeTip'));
  view.fillWith({
    shu1,
    shu2,
    girl,
    girl1,
    zhuangxiu,
    yun,
    yan,
    itemList,
    clickParent,
    moneyParent,
    cheese,
    maozi,
    qipao: thanks.get(PrologueChatAdapt),
    tishiBtn,
    tipVideo: tishiBtn.get(ButtonFace).sign!,
    flyMoney,
    yunNode,
    backBtn,
    tip,
    tipNode,
  });

  return node('plotGame_ZhuangXiu2', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('home', roomOptions(), [
      itemList,
      clickParent,
      maozi,
      shu1.node,
      shu2.node,
      moneyParent,
      cheese,
      flyMoney,
      thanks,
      girl.node,
      girl1.node,
      node('works', { z: 9 }, [zhuangxiu.node]),
      yunNode,
      yan.node,
    ]),
    backBtn,
    tip,
    tishiBtn,
    tipNode,
  ]);
};
