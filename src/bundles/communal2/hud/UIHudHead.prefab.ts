import { button, fillParent, handler, node, type Prefab, row, Sprite, Widget } from '#engine';
import { avatar, pill } from '#game/kit/panelParts';
import { bright, COLOR, small } from '#game/kit/style';
import { clickEarnings } from '#game/widgets/ClickOnceEarnings';
import { cashCounter } from '#game/widgets/GemItem';
import { secondEarnings } from '#game/widgets/PerSecondEarnings';
import { showLevelOn } from '#game/widgets/PlayerLvNickname';
import { WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { UIHudHead } from './UIHudHead.ts';

const left = { anchor: [0, 0.5] as [number, number] };

export const UIHudHeadPrefab: Prefab = () => {
  const view = new UIHudHead();
  const face = avatar('avatar', 'r_gameHead/head/nz01');
  const headView = button('headView', { x: 62, y: -66, w: 112, h: 112, click: handler(view, 'click', 'head') }, [face]);

  const title = bright('playerNickname', '', COLOR.dark, {
    ...left,
    align: 'left',
    size: 27,
    x: -54,
    y: 15,
    shrink: 126,
  });
  const level = bright('playerLv', '', COLOR.dark, {
    ...left,
    align: 'left',
    size: 27,
    x: -54,
    y: -17,
    color: COLOR.gold,
  });
  const name = showLevelOn(pill('namePlate', { x: 170, y: -66, w: 176, h: 72 }, [title, level]), level, title);
  const gate = button('touchOffGm', {
    x: 188,
    y: -66,
    w: 140,
    h: 72,
    press: false,
    click: handler(view, 'openGmTool'),
  });

  const income = { size: 22, color: COLOR.cream, shrink: 124 };
  const ui = node('ui', { w: 750, h: 130, anchor: [0.5, 1], use: [new Widget({ left: 0, right: 0, top: 0 })] }, [
    node('who', { w: 270, anchor: [0, 1], use: [new Widget({ left: 0, top: 0 })] }, [name, headView, gate]),
    cashCounter('gold', { x: 36, y: -48, target: WorldTargetName.UIHallMoney }),
    pill('incomes', { x: 36, y: -102, w: 300 }, [
      row('line', { gap: 7 }, [
        clickEarnings('perClick', income),
        small('dot', '·', { color: COLOR.cream }),
        secondEarnings('perSecond', income),
      ]),
    ]),
  ]);
  view.fillWith({ headIcon: face.child('head').get(Sprite), headView, ui });
  return node('UIHudHead', { w: 750, h: 1334, use: [fillParent(), view] }, [ui]);
};
