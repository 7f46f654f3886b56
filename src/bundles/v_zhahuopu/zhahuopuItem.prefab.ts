import { button, handler, Label, type Prefab, row, Sprite, sprite } from '#engine';
import { badge } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { CELL } from './shelf.ts';
import { zhahuopuItem } from './zhahuopuItem.ts';

const INK = 0x3a1c28;
/** Middle of the niche, and of the price on the board's edge. */
const NICHE = 32;
const PRICE = -88;

export const zhahuopuItemPrefab: Prefab = () => {
  const view = new zhahuopuItem();
  const name = bright('name', '', INK, { y: NICHE + 62, size: 30, shrink: CELL.w - 36 });
  const icon = sprite('icon', null, { y: NICHE - 20, w: 112, h: 112, keepSize: true });
  const price = bright('price', '', 'yellow', { size: 32 });
  const noBuyNode = sprite('noBuyNode', 'v_zhahuopu/texture/emptied', { y: NICHE, active: false }, [
    sprite('stamp', 'v_zhahuopu/texture/stamp', { y: -14, angle: 10 }, [
      bright('text', '已售完', 0x8e1b20, { size: 34 }),
    ]),
    sprite('cover', 'communal2/texture/buttonS/grey', { w: 172, h: 60, y: PRICE - NICHE }, [
      bright('text', '等进货', 'grey', { size: 28, y: 3 }),
    ]),
  ]);
  const renwuNode = badge({ x: 86, y: NICHE + 62, active: false });
  view.fillWith({
    noBuyNode,
    renwuNode,
    nameLabel: name.get(Label),
    priceLabel: price.get(Label),
    icon: icon.get(Sprite),
  });
  return button('zhahuopuItem', { ...CELL, use: [view], click: handler(view, 'click') }, [
    sprite('shadow', 'communal2/texture/floorShadow', { y: NICHE - 72, w: 130, h: 26 }),
    icon,
    name,
    sprite('priceTag', 'communal2/texture/buttonS/yellow', { w: 172, h: 60, y: PRICE }, [
      row('sum', { y: 3, gap: 6 }, [sprite('coin', 'communal2/texture/coin', { w: 36, h: 36 }), price]),
    ]),
    noBuyNode,
    renwuNode,
  ]);
};
