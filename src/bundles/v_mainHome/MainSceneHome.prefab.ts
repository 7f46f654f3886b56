import {
  BlockInput,
  button,
  figure,
  fillParent,
  handler,
  node,
  type Prefab,
  Skeleton,
  sprite,
  tween,
  Widget,
} from '#engine';
import { HollowOutCase } from '#game/guide/HollowOutCase';
import { textButton } from '#game/kit/ButtonFace';
import { HOME, kongtiao, roomOptions, wholeRoom } from '#game/plot/homeRoom';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { MainSceneHome } from './MainSceneHome.ts';

const LIU = ['这按摩椅，拿金矿来都不换！', '谁又把牙膏从中间挤的？！', '咦？你今天居然没去洗车？'];
const XIA = ['呀！老鼠又升职当管家了？', '地板擦好啦，老鼠进门都换拖鞋！', '今晚我下厨，保证糊得很均匀！'];
/** Height of people's feet, and their size. */
const FRONT = { y: -330, scale: 1.08 };
const art = (name: string) => `${HOME}/texture/${name}`;
const spine = (name: string) => `${HOME}/spine/${name}`;

export const MainSceneHomePrefab: Prefab = () => {
  const view = new MainSceneHome();

  /** A lady and all she says. A tap on her makes her speak. */
  const housemate = (name: 'girl_liu' | 'girl_xia', x: number, lines: string[]) => {
    const lady = figure(name, spine(name), { scale: FRONT.scale });
    const bubbles = lines.map((text, i) =>
      chatBubble(`say${i + 1}`, text, { y: 372, wrap: 250, lean: x < 0 ? -20 : 20 }),
    );
    const click = handler(view, 'click', name);
    const place = { x, y: FRONT.y, w: 220, h: 370, anchor: [0.5, 0.04] as [number, number] };
    const whole = button(`${name}Btn`, { ...place, active: false, press: false, click }, [lady, ...bubbles]);
    return { whole, skeleton: lady.get(Skeleton), bubbles };
  };
  const liu = housemate('girl_liu', -133, LIU);
  const xia = housemate('girl_xia', 152, XIA);

  const wayOut = (name: string, text: string, tone: 'blue' | 'yellow', x: number, custom: 'leaveHome' | 'jqhg') =>
    textButton(name, text, {
      size: 'L',
      w: 300,
      tone,
      x,
      z: 20,
      click: handler(view, 'click', custom),
      use: [new Widget({ bottom: 44 }), new HollowOutCase().set({ isMandatory: true })],
    });
  const btnList = [
    wayOut('leavehome', '去洗车行', 'yellow', 164, 'leaveHome'),
    wayOut('jqhg', '剧情回顾', 'blue', -164, 'jqhg'),
  ];

  const anmoyi = sprite('anmoyi', art('anmoyi'), { x: -268, y: -262, scale: 0.9, active: false });
  const hum = tween(anmoyi).by(0.05, { angle: 0.8 }).by(0.1, { angle: -1.6 }).by(0.05, { angle: 0.8 });
  hum.forever().start();
  const oldNode = node('oldNode', { ...roomOptions(), active: false }, wholeRoom('old'));
  const destroyNode = node('destroyNode', { ...roomOptions(), active: false }, wholeRoom('wrecked'));
  const matong = sprite('matong', art('matong'), { x: -264, y: -290 });
  const girl = figure('girl', spine('girl'), { x: 20, ...FRONT });
  const newNode = node('newNode', { ...roomOptions(), active: false }, [
    ...wholeRoom('new'),
    kongtiao(),
    matong,
    anmoyi,
    girl,
    liu.whole,
    xia.whole,
  ]);
  view.fillWith({
    oldNode,
    destroyNode,
    newNode,
    girl,
    girl_liu: liu.skeleton,
    girl_xia: xia.skeleton,
    sayLiuList: liu.bubbles,
    sayXiaList: xia.bubbles,
    matong,
    anmoyi,
    btnList,
  });
  return node('MainSceneHome', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    oldNode,
    destroyNode,
    newNode,
    ...btnList,
  ]);
};
