import { fillParent, handler, node, type Prefab, ScrollView, scrollView } from '#engine';
import { popupFrame, well } from '#game/kit/panelParts';
import { cashCounter, popupCash } from '#game/widgets/GemItem';
import { MiniGameItemPrefab } from './MiniGameItem.prefab.ts';
import { UIPopupMiniGame } from './UIPopupMiniGame.ts';

const WELL = { w: 634, h: 926, y: -22 };

export const UIPopupMiniGamePrefab: Prefab = () => {
  const view = new UIPopupMiniGame();
  const list = scrollView('list', { w: 606, h: WELL.h - 16, layout: { gap: 10, padding: { top: 8, bottom: 8 } } });
  const purse = cashCounter('gold');
  view.fillWith({ itemPref: MiniGameItemPrefab, itemContent: list.get(ScrollView).content, purse });
  return node('UIPopupMiniGame', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('小游戏', { h: 1040, close: handler(view, 'click', 'close') }, [well(WELL, [list])]),
    popupCash(purse),
  ]);
};
