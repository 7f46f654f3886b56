import { button, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { pill } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { ChapterItem } from './ChapterItem.ts';

export const CARD = { w: 324, h: 262 };
const CORNER = { x: CARD.w / 2 - 40, y: CARD.h / 2 - 24 };

export const chapterItem: Prefab = () => {
  const item = new ChapterItem();
  const name = heading('nameLbl', '', { y: -91, size: 34, shrink: CARD.w - 56 });
  const icon = sprite('iconSprite', null, { y: 30 });
  const frame = sprite('frameSprite', 'communal2/texture/card', CARD);
  const lockNode = node('lockNode', { x: 96, y: -10 }, [
    sprite('lock', 'communal2/texture/lock', { scale: 0.72 }),
    sprite('video', 'communal2/texture/video', { x: -58, y: -14, scale: 0.9 }),
  ]);
  const completeNode = sprite('completeNode', 'communal2/texture/tick', { x: -CORNER.x, y: CORNER.y, scale: 0.95 });
  const newTagNode = sprite('newTagNode', 'communal2/texture/namePlate/coral', { ...CORNER, w: 92, h: 54, angle: 8 }, [
    bright('text', '新', 'coral', { size: 32, y: 2 }),
  ]);
  const fireTagNode = sprite('fireTagNode', 'hanzi_chapters/texture/fire', CORNER);
  const soonNode = pill('soonNode', { y: -30, w: 176, h: 46 }, [
    bright('text', '敬请期待', COLOR.dark, { size: 30, y: 1 }),
  ]);
  item.fillWith({
    lockNode,
    completeNode,
    newTagNode,
    fireTagNode,
    soonNode,
    nameLbl: name.get(Label),
    iconSprite: icon.get(Sprite),
    frameSprite: frame.get(Sprite),
  });
  return button('ChapterItem', { ...CARD, use: [item], click: handler(item, 'click') }, [
    frame,
    icon,
    name,
    lockNode,
    soonNode,
    newTagNode,
    fireTagNode,
    completeNode,
  ]);
};
