import { Button, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { tile } from '#game/kit/panelParts';
import { COLOR, heading } from '#game/kit/style';
import { rattle } from '#game/motion/rattle';
import { UIHelp } from '#game/panels/UIHelp';
import { UpgradeItem, UpgradeItem2 } from './BonusItem.ts';

const SIZE = { w: 288, h: 108 };
const left = { x: -32, anchor: [0, 0.5] as [number, number], align: 'left' as const };

const bonusItem =
  (name: string, Item: typeof UpgradeItem | typeof UpgradeItem2): Prefab =>
  () => {
    const picture = tile('tile', '', { x: -86, y: 3, w: 90, h: 90 });
    const title = heading('name', '', { ...left, y: 23, size: 30, shrink: 160 });
    const count = heading('count', '', { ...left, y: -18, size: 30, shrink: 120, color: COLOR.green });
    const lock = sprite('lock', 'communal2/texture/lock', { x: 116, y: -18, scale: 0.46 });
    const lockframe = sprite('lockframe', 'communal2/texture/cardLocked', SIZE, [lock]);
    const unlockframe = sprite('unlockframe', 'communal2/texture/card', SIZE);
    const view = new Item().fillWith({
      nameLabel: title.get(Label),
      countLabel: count.get(Label),
      iconSprite: picture.child('icon').get(Sprite),
      unlockframe,
      lockframe,
    });
    rattle(lock, lockframe);
    lockframe.add(new Button().set({ press: false, click: [() => UIHelp.showTip(view.missing)] }));
    return node(name, { ...SIZE, use: [view] }, [unlockframe, lockframe, picture, title, count]);
  };
export const UpgradeItemPrefab = bonusItem('UpgradeItem', UpgradeItem);
export const UpgradeItem2Prefab = bonusItem('UpgradeItem2', UpgradeItem2);
