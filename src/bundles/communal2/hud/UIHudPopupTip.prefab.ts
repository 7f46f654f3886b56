import { figure, fillParent, Label, node, type Prefab, sprite } from '#engine';
import { bright, heading } from '#game/kit/style';
import { UIHudPopupTip } from './UIHudPopupTip.ts';

const WIDE = 600;

export const UIHudPopupTipPrefab: Prefab = () => {
  const view = new UIHudPopupTip();
  const title = bright('taskTitle', '', 'coral', { size: 34, y: 3 });
  const des = heading('taskDes', '', { size: 34, y: -10, shrink: WIDE - 60 });
  const taskBar = sprite('taskBar', 'communal2/texture/panel', { x: -1000, y: 340, w: WIDE, h: 150, active: false }, [
    sprite('titlePlate', 'communal2/texture/namePlate/coral', { y: 70, w: 200 }, [title]),
    des,
  ]);
  const taskOver = figure('taskOver', 'communal2/spine/taskOver', { y: 20, active: false }, [
    bright('words', '任务完成！', 0xa3201f, { size: 64, y: 4 }),
  ]);
  view.fillWith({ taskTitle: title.get(Label), taskDes: des.get(Label), taskBar, taskOver });
  return node('UIHudPopupTip', { w: 750, h: 1334, use: [fillParent(), view] }, [taskBar, taskOver]);
};
