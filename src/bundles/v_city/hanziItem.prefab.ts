import { button, handler, mask, type Prefab, Sprite, sprite } from '#engine';
import { HanziEnterItem } from './HanziEnterItem.ts';

/** The middle of a level's cover, on a tile that shows until the cover has loaded. */
export const hanziItem: Prefab = () => {
  const item = new HanziEnterItem();
  const tile = sprite('tile', 'communal2/texture/tile/blue', { w: 88, h: 88 });
  const icon = sprite('icon', null, { scale: 0.46 });
  item.fillWith({ tile: tile.get(Sprite), icon });
  // as wide as the spacing, so that there is no gap between two buttons
  return button('hanziItem', { w: 96, h: 110, use: [item], click: handler(item, 'enterHanzi') }, [
    tile,
    mask('view', { y: 2, w: 74, h: 74 }, [icon]),
  ]);
};
