import { Label, type Prefab, Sprite } from '#engine';
import { card, tile } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { GameRewardItems } from './GameRewardItems.ts';

export const CELL = { w: 142, h: 172 };

export const GameRewardItemsPrefab: Prefab = () => {
  const frame = tile('frame', 'communal2/texture/gift', { y: 22, w: 108, h: 108 });
  const name = heading('propName', '礼物', { y: -58, size: 28, shrink: 126 });
  const count = bright('propCount', '1', COLOR.dark, { x: 44, y: -16, size: 36, anchor: [1, 0.5], align: 'right' });
  const made = card('GameRewardItems', CELL, [frame, name, count]);
  made.add(
    new GameRewardItems().fillWith({
      frame: frame.get(Sprite),
      propIcon: frame.child('icon').get(Sprite),
      propName: name.get(Label),
      propCount: count.get(Label),
    }),
  );
  return made;
};
