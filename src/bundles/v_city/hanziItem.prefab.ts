import { button, handler, type Prefab, Sprite, sprite } from '#engine';
import { HanziEnterItem } from './HanziEnterItem.ts';

/** Until its level's picture is there it shows a piece of a puzzle. */
export const hanziItem: Prefab = () => {
  const item = new HanziEnterItem();
  const tile = sprite('tile', 'communal2/texture/tile/blue', { w: 88, h: 88 });
  item.tile = tile.get(Sprite)!;
  return button('hanziItem', { w: 92, h: 110, use: [item], click: handler(item, 'enterHanzi') }, [
    tile,
    sprite('icon', 'v_city/texture/level', { y: 2, w: 66, h: 66, keepSize: true }),
  ]);
};
