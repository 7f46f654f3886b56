import { handler, node, type Prefab, ScrollView, scrollView } from '#engine';
import { popupFrame, well } from '#game/kit/furniture';
import { cashCounter } from '#game/widgets/GemItem';
import { MiniGameItemPrefab } from './MiniGameItem.prefab.ts';
import { UIPopupMiniGame } from './UIPopupMiniGame.ts';

const WELL = { w: 634, h: 878, y: -52 };

export const UIPopupMiniGamePrefab: Prefab = () => {
  const view = new UIPopupMiniGame();
  const list = scrollView('list', { w: 606, h: WELL.h - 16, layout: { gap: 2, padding: 2 } });
  view.itemPref = MiniGameItemPrefab;
  view.itemContent = list.get(ScrollView)!.content;
  view.purse = cashCounter('gold', { y: 426, w: 300, scale: 0.92 });
  return node('UIPopupMiniGame', { w: 750, h: 1334, use: [view] }, [
    popupFrame('小游戏', { h: 1040, close: handler(view, 'click', 'close') }, [view.purse, well(WELL, [list])]),
  ]);
};
