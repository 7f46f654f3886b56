import { fillParent, handler, node, type Prefab, RectMask } from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { popupFrame } from '#game/kit/panelParts';
import { popupCash } from '#game/widgets/GemItem';
import { LevelPager } from './LevelPager.ts';
import { RemakeItemPrefab } from './RemakeItem.prefab.ts';
import { UIPopupRemake } from './UIPopupRemake.ts';

const WINDOW = { y: 474, w: 640, h: 796 };
const BUTTON = { y: -416, size: 'L' as const };

export const UIPopupRemakePrefab: Prefab = () => {
  const view = new UIPopupRemake();
  const itemList = node('itemList');
  const pager = new LevelPager().fillWith({ content: itemList });
  const normal = textButton('normalUpgradeBtn', '升级', {
    ...BUTTON,
    x: 160,
    note: '0',
    price: true,
    sign: 'communal2/texture/up',
    click: handler(view, 'click', 'upgrade'),
  });
  const video = textButton('videoUpgradeBtn', '免费升级', {
    ...BUTTON,
    x: -160,
    tone: 'purple',
    note: '(0/1)',
    click: handler(view, 'click', 'video_upgrade'),
  });
  view.fillWith({
    itemPref: RemakeItemPrefab,
    itemList,
    normalUpgradeBtn: normal,
    videoUpgradeBtn: video,
    upgradePriceLabel: normal.get(ButtonFace),
    upgradeVideoLabel: video.get(ButtonFace),
  });
  return node('UIPopupRemake', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('建造', { h: 1040, close: handler(view, 'click', 'close') }, [
      node('window', { ...WINDOW, anchor: [0.5, 1], use: [new RectMask(), pager] }, [itemList]),
      video,
      normal,
    ]),
    popupCash(),
  ]);
};
