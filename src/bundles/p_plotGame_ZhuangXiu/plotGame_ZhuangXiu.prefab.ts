import { BlockInput, figure, fillParent, handler, node, type Prefab, Skeleton } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { confetti } from '#game/kit/celebration';
import { hintHand } from '#game/plot/HintHand';
import { HOME, kongtiao, ROOM_PARTS, type RoomPart, roomOptions, wholeRoom } from '#game/plot/homeRoom';
import { plotGame_ZhuangXiu } from './plotGame_ZhuangXiu.ts';
import { caption, PRICES } from './renovation.ts';

/** Price tags hang beside the things, so that one sees what is to be replaced. */
const TAGS: Record<RoomPart, { x: number; y: number }> = {
  wall: { x: 186, y: 272 },
  ground: { x: -30, y: -292 },
  window: { x: -172, y: 160 },
  laoshudong: { x: -34, y: 88 },
  bed: { x: -206, y: 66 },
  dengju: { x: 14, y: 362 },
  qunuan: { x: 134, y: 104 },
  zhuozi: { x: 246, y: -34 },
};

export const plotGame_ZhuangXiuPrefab: Prefab = () => {
  const view = new plotGame_ZhuangXiu();
  const oldParts = wholeRoom('old');
  const newParts = wholeRoom('new');
  for (const part of newParts) part.active = false;
  const valueBtn = ROOM_PARTS.map((part, i) =>
    textButton(`${i}`, caption(PRICES[i]), {
      ...TAGS[part],
      size: 'S',
      w: 162,
      sign: 'communal2/texture/coin',
      click: handler(view, 'clickItem'),
    }),
  );
  const girl = figure('girl', `${HOME}/spine/girl`, { x: 116, y: -430, z: 2, scale: 1.05 });
  const airConditioner = kongtiao();
  const uiNode = node('uiNode', { z: 10, active: false }, valueBtn);
  const weixiuEffect = figure('weixiuEffect', `${HOME}/spine/repair`, { active: false });
  const levelHomeBtn = textButton('levelHomeBtn', '回洗车行', {
    y: -560,
    tone: 'blue',
    z: 12,
    click: handler(view, 'click', 'levelHome'),
  });
  const paper = confetti('paper', { y: -300, z: 13, active: false });
  const hand = hintHand([]);
  view.fillWith({
    old: oldParts,
    new: newParts,
    valueBtn,
    girl: girl.get(Skeleton),
    kongtiao: airConditioner,
    uiNode,
    weixiuEffect,
    levelHomeBtn,
    paper,
    hand,
  });
  return node('plotGame_ZhuangXiu', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('home', roomOptions(), [
      ...oldParts,
      ...newParts,
      airConditioner,
      girl,
      uiNode,
      node('works', { z: 11 }, [weixiuEffect]),
    ]),
    levelHomeBtn,
    paper,
    hand,
  ]);
};
