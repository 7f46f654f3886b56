import { handler, node, type Prefab, ScrollView, scrollView, ToggleGroup } from '#engine';
import { popupFrame, well } from '#game/kit/panelParts';
import { tab, tabRow } from '#game/kit/tabs';
import { cashCounter } from '#game/widgets/GemItem';
import { GmItemPrefab } from './GmItem.prefab.ts';
import { UIPopupGM } from './UIPopupGM.ts';

const WIDTH = 634;
const LIST = { w: 606, h: 750 };

export const UIPopupGMPrefab: Prefab = () => {
  const view = new UIPopupGM();
  const [one, two, three, four] = ['小游戏', '玩法', '金币', '开关'].map((text, i) =>
    tab(`toggle${i + 1}`, text, { w: 144 }),
  );
  const tabs = tabRow('tabs', { y: 340, w: WIDTH - 20 }, [one, two, three, four]);
  tabs.add(new ToggleGroup());
  const list = scrollView('list', { ...LIST, layout: { type: 'grid', columns: 2, gap: 14, padding: 8 } });
  view.fillWith({
    itemContent: list.get(ScrollView).content,
    gmItemPrefab: GmItemPrefab,
    toggleOne: one,
    toggleTwo: two,
    toggleThree: three,
    toggleFour: four,
  });
  return node('UIPopupGM', { w: 750, h: 1334, use: [view] }, [
    popupFrame('Game Master', { h: 1040, close: handler(view, 'click', 'close') }, [
      cashCounter('gold', { y: 422, w: 340 }),
      tabs,
      well({ y: -90, w: WIDTH, h: 784 }, [list]),
    ]),
  ]);
};
