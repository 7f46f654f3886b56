import { fillParent, handler, node, type Prefab, ScrollView, scrollView } from '#engine';
import { popupFrame, well } from '#game/kit/panelParts';
import { popupCash } from '#game/widgets/GemItem';
import { OnlineRewardItemPrefab } from './OnlineRewardItem.prefab.ts';
import { UIOnlineReward } from './UIOnlineReward.ts';

export const UIOnlineRewardPrefab: Prefab = () => {
  const view = new UIOnlineReward();
  const list = scrollView('list', { w: 606, h: 908, layout: { gap: 8, padding: { top: 8, bottom: 8 } } });
  view.fillWith({ itemPref: OnlineRewardItemPrefab, scrollView: list.get(ScrollView) });
  return node('UIOnlineReward', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('在线奖励', { h: 1040, close: handler(view, 'click', 'close') }, [
      well({ w: 634, h: 924, y: -26 }, [list]),
    ]),
    popupCash(),
  ]);
};
