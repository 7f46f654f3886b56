import { handlers, Label, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays } from '#game/kit/celebration';
import { popupFrame, tile } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { SidebarBgController } from './SidebarBgController.ts';
import { UIPopupSidebar } from './UIPopupSidebar.ts';

const STEPS = ['点开首页侧边栏', '找到我们的招牌', '进来领好礼'];

const step = (text: string, i: number) =>
  node(`step${i + 1}`, { x: 52, y: 282 - i * 104 }, [
    sprite('dot', 'communal2/texture/badge', { scale: 1.25 }, [
      bright('number', String(i + 1), 0xb81a16, { size: 26, strokeWidth: 2 }),
    ]),
    heading('text', text, { x: 36, size: 30, anchor: [0, 0.5], align: 'left', shrink: 226 }),
  ]);

export const UIPopupSidebarPrefab: Prefab = () => {
  const view = new UIPopupSidebar();
  const amount = bright('rewardLabel', '', COLOR.dark, {
    x: -84,
    size: 60,
    color: COLOR.gold,
    anchor: [0, 0.5],
    align: 'left',
    shrink: 330,
  });
  const button = { y: -344, w: 360, size: 'L' as const };
  const click = handlers(view, 'click');
  const enterBtn = textButton('enterBtn', '去侧边栏', { ...button, tone: 'blue', click: click('enter') });
  const rewardBtn = textButton('rewardBtn', '领取奖励', { ...button, tone: 'green', click: click('reward') });
  const tipBtn = textButton('tipBtn', '今日已领取', { ...button, tone: 'grey', click: click('tip') });
  view.fillWith({ enterBtn, rewardBtn, tipBtn, rewardLabel: amount.get(Label) });
  return node('UIPopupSidebar', { w: 750, h: 1334, use: [view] }, [
    popupFrame('侧边栏奖励', { h: 900, close: click('close') }, [
      sprite('drawer', 'p_douyin/texture/drawer', { x: -158, y: 180 }, [
        sprite('logo', '', { x: -36, y: -90, w: 116, h: 116, use: [new SidebarBgController()] }),
      ]),
      ...STEPS.map(step),
      rays('rays', { x: -176, y: -144, scale: 0.42 }),
      tile('reward', 'r_gameHead/icon/rmb4', { x: -176, y: -144, w: 130, h: 130, tone: 'yellow' }),
      node('amount', { y: -144 }, [amount]),
      enterBtn,
      rewardBtn,
      tipBtn,
    ]),
  ]);
};
