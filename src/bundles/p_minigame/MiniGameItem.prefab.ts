import { button, handler, Label, type Node, node, type Prefab, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { card, pill } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { ChangeMaterial } from '#game/widgets/ChangeMaterial';
import { MiniGameItem } from './MiniGameItem.ts';

const SIZE = { w: 598, h: 170 };
const ICON_X = -184;
const BUTTON = { x: 196, y: -2, w: 178 };
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const, x: -66 };

const video = (y: number): Node => sprite('video', 'communal2/texture/video', { x: -42, y, h: 42 });
const caption = (y: number): Node => bright('name', '解锁', 'purple', { x: 30, y, size: 34 });

export const MiniGameItemPrefab: Prefab = () => {
  const view = new MiniGameItem();
  const name = heading('gameName', '', { ...left, y: 30, size: 34, shrink: 166 });
  const income = heading('income', '', { ...left, y: -46, size: 30, color: COLOR.green, shrink: 166 });
  const icon = sprite('minigameIcon', null, { x: ICON_X, y: 3 });
  const normalCountNode = node('normalCount', {}, [video(4), caption(4)]);
  const moreCountNode = node('moreCount', {}, [
    video(17),
    caption(17),
    bright('count', '(0/3)', 'purple', { y: -19, size: 26 }),
  ]);
  const unlockBtn = button('unlockBtn', { ...BUTTON, h: 90, click: handler(view, 'unlockGame') }, [
    normalCountNode,
    moreCountNode,
  ]);
  unlockBtn.add(new Sprite().set({ keepSize: true, picture: 'communal2/texture/buttonM/purple' }));
  unlockBtn.add(new ChangeMaterial().set({ includeChild: true }));
  const startBtn = textButton('startBtn', '开始游戏', { ...BUTTON, tone: 'green', click: handler(view, 'startGame') });
  const waitTip = pill('wait', { y: -49, w: 150, h: 40 }, [bright('text', '敬请期待', COLOR.dark, { size: 26, y: 1 })]);
  icon.addChild(waitTip);
  const frame = card('card', SIZE);
  view.fillWith({
    normalCountNode,
    moreCountNode,
    unlockBtn,
    startBtn,
    waitTip,
    cardFrame: frame.get(Sprite),
    gameNameLabel: name.get(Label),
    incomeLabel: income.get(Label),
    minigameIcon: icon.get(Sprite),
  });
  return node('MiniGameItem', { ...SIZE, use: [view] }, [
    frame,
    icon,
    name,
    small('caption', '收入：', { ...left, y: -12 }),
    income,
    unlockBtn,
    startBtn,
  ]);
};
