import {
  BlockInput,
  button,
  ClipPlayer,
  clip,
  figure,
  fillParent,
  handler,
  node,
  type Prefab,
  row,
  Skeleton,
  sprite,
  Widget,
} from '#engine';
import { pill } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { Camera } from '#game/plot/Camera';
import { hintHand } from '#game/plot/HintHand';
import { chatBubble, eBubbleType, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { CLUE, prologueItem } from '#game/plot/PrologueItem';
import { tapTarget } from '#game/plot/tapTarget';
import { AMBULANCE, art, FEET, GIRL_X, HEIGHTS, PEOPLE, spine } from './places.ts';
import { eDefeatRole, plotGame_DefeatWFG } from './plotGame_DefeatWFG.ts';

const ROLES = ['boy', 'man', 'old', 'xs', 'lry'] as const;
const ORDER = [4, 3, 2, 3, 5];
/** How far bubbles lean inwards. */
const LEAN = [80, -90, 0, -110, 30];
const TAPS = ['boyClick', 'man', 'old', 'xs'] as const;
const BAR = CLUE.h + 44;

/** Converts a place among the people into one of the whole scene. */
const inScene = (x: number, y: number) => ({ x: x * PEOPLE.scale, y: PEOPLE.y + y * PEOPLE.scale });
/** Over somebody's feet, where he speaks. */
const above = (role: eDefeatRole, height: number) =>
  inScene(role === eDefeatRole.xs ? GIRL_X : FEET[role].x, FEET[role].y + height);
/** Place of the hint over the outlines. */
const HINT = { x: 0, y: above(eDefeatRole.man, HEIGHTS[eDefeatRole.man] + 90).y };
const flight = clip({
  length: 2.7,
  tracks: { '': { x: [0, 150, 2.6, 92], y: [0, 236, 1, 264, 2.6, 196], angle: [0, -20, 2.6, 50] } },
});
const siren = clip({
  length: 1.6,
  tracks: {
    body: {
      y: [0, -160, 0.08, -176, 0.2, -154, 0.32, -160],
      scaleY: [0, 0.8, 0.14, 1.08, 0.3, 0.97, 0.42, 1],
      angle: [0, 0, 0.7, 0, 0.8, 3, 0.95, -3, 1.1, 3, 1.25, -3, 1.4, 0],
    },
    light: { opacity: [0, 0, 0.3, 255, 0.5, 40, 0.7, 255, 0.9, 40, 1.1, 255, 1.3, 40, 1.6, 255] },
  },
});

export const plotGame_DefeatWFGPrefab: Prefab = () => {
  const view = new plotGame_DefeatWFG();
  const roles = ROLES.map((name, i) => figure(name, spine(name), { ...FEET[i], z: ORDER[i], active: false }));
  const role_shadowList = [eDefeatRole.boy, eDefeatRole.man, eDefeatRole.old].map((role) =>
    sprite(`${ROLES[role]}_shadow`, art(`shadow/${ROLES[role]}`), { ...FEET[role], z: ORDER[role], opacity: 190 }, [
      bright('question', '?', 0x2f1f5a, { size: 76, y: HEIGHTS[role] * 0.42 }),
    ]),
  );
  const roleClick = TAPS.map((name, role) =>
    tapTarget(handler(view, 'click', name), { ...above(role, 110), w: 230, z: 25 }),
  );
  const bubbles = ROLES.map((name, role) => {
    const bubble = chatBubble(`${name}Say`, '', { ...above(role, HEIGHTS[role]), z: 30, lean: LEAN[role], wrap: 420 });
    bubble.get(PrologueChatAdapt).bubbleType = eBubbleType.Two;
    return bubble;
  });
  const sirenSay = chatBubble('jiuhuche_Say', '', {
    ...inScene(AMBULANCE.x, AMBULANCE.y + 84),
    z: 30,
    lean: -40,
    wrap: 420,
  });

  const zidan = sprite('zidan', art('cake'), { z: 6, active: false });
  zidan.add(new ClipPlayer().set({ clips: { go: flight } }));
  const jiuhuche = node('jiuhuche', { z: 8, active: false }, [
    sprite('light', 'communal2/texture/light/soft', { x: 96, y: 74, color: 0xff5a4f, opacity: 0 }),
    sprite('body', art('ambulance'), { scale: [-1, 1] }),
  ]);
  jiuhuche.add(new ClipPlayer().set({ clips: { go: siren } }));

  const camera = new Camera();
  camera.below = 0.2;
  const dusk = sprite('dusk', 'communal2/texture/white', {
    w: 1500,
    h: 2100,
    color: 0x2f1f7a,
    z: -4,
    active: false,
  });
  const tt = pill('tt', { ...HINT, w: 480, h: 60, z: 31, active: false }, [
    bright('text', '拖动人物到上方对应黑框', 0x3a2213, { size: 32, y: 2 }),
  ]);
  const plotItems = sprite(
    'plotItems',
    'communal2/texture/panel',
    { w: 660, h: BAR, z: 32, active: false, use: [new Widget({ bottom: 12 })] },
    [row('Layout', { gap: 48, fit: true, h: CLUE.h })],
  );
  const photo = button(
    'photo',
    { w: 1500, h: 2100, z: 40, press: false, active: false, click: handler(view, 'click', 'photo') },
    [
      sprite('mask', 'communal2/texture/white', { w: 1500, h: 2100, color: 0, opacity: 178 }),
      sprite('picture', art('photo'), { y: 60 }),
      heading('close', '点击照片任意位置关闭', { y: -290, size: 34, color: 0xffffff }),
    ],
  );
  const itemMove = sprite('itemMove', null, { z: 41, active: false });
  const hand = hintHand([]).set({ zIndex: 42 });
  view.fillWith({
    roleList: roles.map((role) => role.get(Skeleton)),
    sayNodeList: bubbles.map((bubble) => bubble.get(PrologueChatAdapt)),
    role_shadowList,
    roleClick,
    jiuhuche_Say: sirenSay.get(PrologueChatAdapt),
    zidan,
    jiuhuche,
    camera,
    plotItem: prologueItem,
    dusk,
    tt,
    plotItems,
    photo,
    itemMove,
    hand,
  });
  return node('plotGame_DefeatWFG', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('set', { use: [camera] }, [
      sprite('estate', art('estate'), { z: -5 }),
      dusk,
      node('people', PEOPLE, [...roles, ...role_shadowList, zidan, jiuhuche]),
      ...roleClick,
      ...bubbles,
      sirenSay,
      tt,
    ]),
    plotItems,
    photo,
    itemMove,
    hand,
  ]);
};
