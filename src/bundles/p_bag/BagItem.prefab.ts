import { button, handler, Label, type Prefab, Sprite, sprite } from '#engine';
import { bright, COLOR, heading } from '#game/kit/style';
import { BagItem } from './BagItem.ts';

const TILE = { w: 134, h: 134, y: 20 };

export const BagItemPrefab: Prefab = () => {
  const view = new BagItem();
  const icon = sprite('icon', null, { y: 24 });
  const count = bright('count', '', COLOR.dark, { x: 54, y: -23, size: 30, anchor: [1, 0.5], align: 'right' });
  const name = heading('name', '', { y: -66, size: 26, shrink: 142 });
  const normalNode = sprite('normal', 'communal2/texture/tile/blue', TILE);
  const selectNode = sprite('select', 'communal2/texture/tile/yellow', { ...TILE, active: false });
  view.fillWith({
    normalNode,
    selectNode,
    iconSprite: icon.get(Sprite),
    countLabel: count.get(Label),
    nameLabel: name.get(Label),
  });
  return button('BagItem', { w: 144, h: 176, use: [view], click: handler(view, 'click', 'item') }, [
    normalNode,
    selectNode,
    icon,
    count,
    name,
  ]);
};
