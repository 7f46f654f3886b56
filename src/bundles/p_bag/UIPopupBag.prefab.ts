import {
  button,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  ScrollView,
  Sprite,
  scrollView,
  sprite,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays } from '#game/kit/celebration';
import { card, listWell, popupFrame } from '#game/kit/panelParts';
import { COLOR, heading, small } from '#game/kit/style';
import { OptimizeScrollview } from '#game/widgets/OptimizeScrollview';
import { backStrip } from '#game/widgets/UIHudBack';
import { BagItemPrefab } from './BagItem.prefab.ts';
import { BagPopupInfo } from './BagPopupInfo.ts';
import { UIPopupBag } from './UIPopupBag.ts';

const H = 980;
const WELL = { w: 634, h: 860, y: -24 };

function infoPanel(): Node {
  const info = new BagPopupInfo();
  const name = heading('name', '', { y: 20, size: 42, shrink: 440 });
  const count = heading('count', '', { x: 22, y: -28, size: 32, color: COLOR.red, anchor: [0, 0.5], align: 'left' });
  const words = small('des', '', { y: -116, size: 28, line: 40, align: 'center', color: COLOR.brown });
  const icon = sprite('icon', null, { y: 132, scale: 1.5 });
  const submitBtn = textButton('submitBtn', '交出去', {
    y: -212,
    tone: 'green',
    click: handler(info, 'click', 'submit'),
  });
  info.fillWith({
    submitBtn,
    nameLabel: name.get(Label),
    countLabel: count.get(Label),
    desLabel: words.get(Label),
    iconSprite: icon.get(Sprite),
  });
  return node('propsInfo', { z: 10, use: [info] }, [
    // a tap anywhere closes the description
    button('anywhere', { w: 1450, h: 2100, press: false, click: handler(info, 'click', 'close') }, [
      sprite('dark', 'communal2/texture/white', { w: 1450, h: 2100, color: 0, opacity: 150 }),
    ]),
    popupFrame('', { w: 580, h: 480, close: handler(info, 'click', 'close') }, [
      rays('light', { y: 132, scale: 0.46 }),
      icon,
      name,
      heading('caption', '拥有：', { x: 22, y: -28, size: 32, anchor: [1, 0.5] }),
      count,
      card('paper', { y: -118, w: 500, h: 124 }),
      words,
      submitBtn,
    ]),
  ]);
}

export const UIPopupBagPrefab: Prefab = () => {
  const view = new UIPopupBag();
  const list = scrollView('list', {
    w: 606,
    h: WELL.h - 12,
    use: [new OptimizeScrollview()],
    layout: { type: 'grid', columns: 4, gap: 6, padding: 6 },
  });
  const propsInfo = infoPanel();
  const emptyTip = node('empty', { y: 20 }, [
    sprite('bag', 'communal2/texture/bag', { y: 60, scale: 2 }),
    heading('text', '背包空空，轻装上阵', { y: -70, size: 36, color: COLOR.small }),
  ]);
  const close = handler(view, 'click', 'close');
  view.fillWith({ scrollView: list.get(ScrollView), bagItemPrefab: BagItemPrefab, propsInfo, emptyTip });
  return node('UIPopupBag', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('背包', { h: H, y: -40, close }, [listWell(WELL, [list]), emptyTip]),
    backStrip(close),
    propsInfo,
  ]);
};
