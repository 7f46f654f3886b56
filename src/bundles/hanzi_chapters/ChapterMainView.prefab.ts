import {
  BlockInput,
  type ButtonOptions,
  button,
  fillParent,
  Label,
  type Node,
  node,
  type Prefab,
  RichText,
  richText,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pill } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { playClick } from '#game/sound/clickSound';
import { ChapterMainView } from './ChapterMainView.ts';

/** Mini-game hosts have buttons of their own in the corner above. */
const COLUMN = 190;
const STEP = 112;

/** A round button with its caption; a video stands behind the purple ones. */
const control = (
  name: string,
  caption: string,
  picture: string,
  options: ButtonOptions & { video?: boolean },
): Node => {
  const { video, ...rest } = options;
  return button(name, { w: 100, h: 104, click: playClick, ...rest }, [
    sprite('plate', 'communal2/texture/menuPlate'),
    sprite('icon', picture, { y: 8, h: 66 }),
    video && sprite('video', 'communal2/texture/video', { x: 34, y: 36, scale: 0.7 }),
    bright('name', caption, 0x5a3210, { size: 28, y: -42 }),
  ]);
};

export const ChapterMainViewPrefab: Prefab = () => {
  const view = new ChapterMainView();
  const name = bright('nameLbl', '关卡 名称未命名', COLOR.dark, { size: 34, shrink: 396 });
  const time = richText('downcountLbl', '', { size: 30, font: 'title', color: COLOR.white, x: 20, y: 1 });
  const cdTimeNode = pill('cdTimeNode', { y: -142, w: 236, h: 50 }, [
    sprite('clock', 'communal2/texture/clock', { x: -104, h: 58 }),
    time,
  ]);
  const soonNode = sprite('soonNode', 'communal2/texture/panel', { w: 520, h: 260, active: false }, [
    bright('text', '敬请期待', 0xa3201f, { size: 56, y: 26 }),
    bright('more', '这一关正在排练中', 0x9a5200, { size: 30, y: -46 }),
  ]);
  const backBtn = button('backBtn', { w: 100, h: 80, click: playClick, use: [new Widget({ left: 14, top: 12 })] }, [
    sprite('arrow', 'communal2/texture/backButton'),
  ]);
  const row = (i: number) => ({ y: -COLUMN - i * STEP });
  const tipBtn = control('tipBtn', '提示', 'communal2/texture/items/light-bulb', { ...row(0), video: true });
  const timeBtn = control('timeBtn', '加时', 'communal2/texture/clock', { ...row(1), video: true });
  const resetBtn = control('resetBtn', '重来', 'hanzi_chapters/texture/again', row(2));
  const commitBtn = textButton('commitBtn', '提交', { tone: 'green', use: [new Widget({ bottom: 40 })] });
  // each level shows those that it needs
  for (const one of [cdTimeNode, tipBtn, timeBtn, resetBtn, commitBtn]) one.active = false;
  view.fillWith({
    nameLbl: name.get(Label),
    downcountLbl: time.get(RichText),
    cdTimeNode,
    soonNode,
    backBtn,
    tipBtn,
    timeBtn,
    resetBtn,
    commitBtn,
  });
  return node('ChapterMainView', { w: 750, h: 1334, use: [view, fillParent()] }, [
    sprite('theatre', 'hanzi_chapters/texture/theatre', { use: [new CoverScreen(), new BlockInput()] }),
    soonNode,
    node('top', { w: 750, h: 0, anchor: [0.5, 1], use: [new Widget({ left: 0, right: 0, top: 0 })] }, [
      // clear of the buttons that mini-game hosts have in the corner
      pill('title', { x: -46, y: -64, w: 430, h: 62 }, [name]),
      cdTimeNode,
    ]),
    node('side', { w: 100, h: 0, anchor: [0.5, 1], use: [new Widget({ right: 12, top: 0 })] }, [
      tipBtn,
      timeBtn,
      resetBtn,
    ]),
    backBtn,
    commitBtn,
  ]);
};
