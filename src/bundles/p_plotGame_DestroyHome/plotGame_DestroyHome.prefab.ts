import {
  BlockInput,
  ClipPlayer,
  clip,
  figure,
  fillParent,
  handler,
  handlers,
  Label,
  node,
  type Point,
  type Prefab,
  Sprite,
  sprite,
  Widget,
} from '#engine';
import { type Hint, hintPanel } from '#game/actions/hints';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { cover } from '#game/kit/cover';
import { backButton, pill } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { HOME, roomOptions, wholeRoom } from '#game/plot/homeRoom';
import { CLUE, clueCaption, clueCard, questionMark } from '#game/plot/PrologueItem';
import { art, CLUES, LYING, PAGES, UPRIGHT } from './clues.ts';
import { plotGame_DestroyHome } from './plotGame_DestroyHome.ts';

const AIR = `${HOME}/texture/kongtiao`;
const HINTS: readonly Hint[] = [
  [art('answer/1'), '点击破碎的床板'],
  [art('answer/2'), '点击墙上的喷漆'],
  [art('answer/3'), '点击凌乱的脚印'],
  [art('answer/4'), '点击墙上的鼠洞'],
  [art('lift'), '上划地上的空调'],
  [art('answer/5'), '点击地上的相机'],
];

/** A sound word on a page, as in comics. */
const noise = (text: string, place: Point) =>
  bright('noise', text, 0x8e1b20, { size: 54, strokeWidth: 7, ...place, angle: -8 });

function comic(view: plotGame_DestroyHome) {
  const manhua = PAGES.map(({ noise: heard, at }, i) =>
    sprite(`m${i + 1}`, art(`manhua/m${i + 1}`), { active: false }, heard && at ? [noise(heard, at)] : []),
  );
  const closeUiBtn = textButton('closeUiBtn', '看完了', {
    y: -600,
    tone: 'green',
    active: false,
    click: handler(view, 'click', 'closeUi'),
  });
  const uiNode = node('uiNode', { z: 30, active: false }, [
    cover('mask', { color: 0x1d1030, opacity: 215 }),
    node('manhua', { scale: 0.9, y: 46 }, manhua),
    closeUiBtn,
  ]);
  return { uiNode, manhua, donghuaPos: PAGES.map(({ x, y }) => ({ x, y })), closeUiBtn };
}

/** A slot for each clue, empty at first. */
function clueBar() {
  const step = CLUE.w + 8;
  const pictures = CLUES.map(() => sprite('image', null, { y: 18, scale: CLUE.picture }));
  const captions = CLUES.map(() => clueCaption('New Label'));
  const answerList = CLUES.map((_, i) => {
    const x = (i - (CLUES.length - 1) / 2) * step;
    return clueCard(`${i + 1}`, [questionMark(), pictures[i], captions[i]], { x });
  });
  return {
    answers: node('answers', { w: 750, h: CLUE.h, z: 10, use: [new Widget({ top: 98 })] }, answerList),
    answerList,
    answerSpList: pictures.map((picture) => picture.get(Sprite)),
    answerLabelList: captions.map((caption) => caption.get(Label)),
  };
}

export const plotGame_DestroyHomePrefab: Prefab = () => {
  const view = new plotGame_DestroyHome();
  const press = handlers(view, 'click');
  const room = node('room', { w: 1500, h: 2100, z: -5 }, wholeRoom('wrecked'));
  room.on('touch-start', view.miss, view);
  const tishiBtn = textButton('tishiBtn', '提示', {
    tone: 'purple',
    size: 'S',
    w: 150,
    z: 10,
    click: press('tip'),
    use: [new Widget({ right: 20, bottom: 26 })],
  });
  const call = { length: 1.4, loop: true, tracks: { '': { angle: [0, 0, 0.1, 7, 0.3, -7, 0.5, 5, 0.65, 0, 1.4, 0] } } };
  tishiBtn.add(new ClipPlayer().set({ clips: { call: clip(call) } }));
  const itemListNode = node(
    'itemListNode',
    { z: 2 },
    CLUES.map(({ x, y, w, h }, i) => node(`${i + 1}`, { x, y, w, h })),
  );
  const kongtiaoNode = sprite('kongtiaoNode', AIR, { ...LYING, z: 3, scale: 1.4 });
  const kongtiaozhengNode = sprite('kongtiaozhengNode', AIR, { ...UPRIGHT, z: 3, scale: 1.2, active: false });
  const yun = figure('yun', 'p_plotGame_DestroyHome/spine/yun', {
    x: UPRIGHT.x,
    y: UPRIGHT.y + 62,
    z: 4,
    active: false,
  });
  const ripple = sprite('ripple', 'communal2/texture/light/ring', { color: 0xb8703c, z: 5, active: false });
  const glint = sprite('glint', 'communal2/texture/star', { z: 5, active: false });
  const bar = clueBar();
  const moveNode = sprite('moveNode', null, { z: 20, active: false });
  const tip = pill('tip', { w: 380, h: 60, x: -155, z: 10, active: false, use: [new Widget({ top: 234 })] }, [
    bright('text', '点击画面寻找线索', 0x3a2213, { size: 32, y: 2 }),
  ]);
  const pages = comic(view);
  const tipNode = hintPanel(HINTS, press('closeTip'));
  view.fillWith({
    tipVideo: tishiBtn.get(ButtonFace).sign!,
    itemListNode,
    kongtiaoNode,
    kongtiaozhengNode,
    yun,
    ripple,
    glint,
    ...bar,
    answerSp: CLUES.map((_, i) => art(`answer/${i + 1}`)),
    answerName: CLUES.map(({ name }) => name),
    answerStr: CLUES.map(({ line }) => line),
    moveNode,
    tip,
    tishiBtn,
    ...pages,
    tipNode,
  });

  return node('plotGame_DestroyHome', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('home', { ...roomOptions(), z: -5 }, [
      room,
      sprite('camera', art('camera'), { x: CLUES[4].x, y: CLUES[4].y - 48, z: 1 }),
      itemListNode,
      kongtiaoNode,
      kongtiaozhengNode,
      yun,
      ripple,
      glint,
    ]),
    pill('title', { w: 400, h: 60, x: -20, z: 10, use: [new Widget({ top: 26 })] }, [
      sprite('glass', art('glass'), { x: -182, scale: 1.1 }),
      bright('text', '找到女友失踪的线索', 0x3a2213, { size: 32, x: 12, y: 2 }),
    ]),
    bar.answers,
    moveNode,
    tip,
    backButton(press('close'), { z: 10, use: [new Widget({ left: 20, top: 20 })] }),
    tishiBtn,
    pages.uiNode,
    tipNode,
  ]);
};
