import { BlockInput, figure, fillParent, grid, handler, node, type Prefab, Skeleton, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pointingHand } from '#game/kit/PointingHand';
import { speechBubble } from '#game/kit/panelParts';
import { buyPanel } from './buyPanel.prefab.ts';
import { CELL, SHELF } from './shelf.ts';
import { UIZhaHuoPu } from './UIZhaHuoPu.ts';
import { ZhaHuoPuBuyPanel } from './ZhaHuoPuBuyPanel.ts';
import { zhahuopuItemPrefab } from './zhahuopuItem.prefab.ts';

const BUTTONS = -586;

export const UIZhaHuoPuPrefab: Prefab = () => {
  const view = new UIZhaHuoPu();
  const panel = buyPanel();
  const bear = figure('keeper', 'v_zhahuopu/spine/bear', { x: -186, y: 120, scale: 0.95 });
  const layout = grid('layout', { y: 1, columns: 3, w: 3 * CELL.w, h: 3 * CELL.h });
  const hand = pointingHand('hand', { x: 262, y: BUTTONS + 26 });
  view.fillWith({
    layout,
    hand,
    zhahuopuItemPrefab,
    buyPanel: panel.get(ZhaHuoPuBuyPanel),
    keeper: bear.get(Skeleton),
  });
  return node('UIZhaHuoPu', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent(), new BlockInput()] }, [
      sprite('shop', 'v_zhahuopu/texture/shop', { use: [new CoverScreen()] }),
      bear,
      speechBubble('hint', '没有想要的东西吗？\n试试重新进货吧。', { x: 116, y: 352, w: 340, size: 29 }),
      node('shelf', { ...SHELF, y: -140 }, [sprite('boards', 'v_zhahuopu/texture/shelf'), layout]),
      textButton('close', '离开', {
        x: -236,
        y: BUTTONS,
        w: 190,
        tone: 'coral',
        click: handler(view, 'click', 'close'),
      }),
      textButton('refresh', '重新进货', {
        x: 96,
        y: BUTTONS,
        size: 'L',
        w: 430,
        tone: 'purple',
        note: '必出任务物品',
        click: handler(view, 'click', 'refresh'),
      }),
      hand,
      panel,
    ]),
  ]);
};
