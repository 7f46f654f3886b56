import { Button, handler, node, type Prefab, Sprite, sprite } from '#engine';
import { avatar } from '#game/kit/panelParts';
import { ProtagonistHeadItem } from './ProtagonistHeadItem.ts';

export const ProtagonistHeadItemPrefab: Prefab = () => {
  const view = new ProtagonistHeadItem();
  const made = avatar('ProtagonistHeadItem', 'r_gameHead/head/nz01');
  const lock = node('lock', { x: 32, y: -30 }, [sprite('picture', 'communal2/texture/lock', { scale: 0.5 })]);
  const select = node('select', { x: 34, y: -32 }, [sprite('picture', 'communal2/texture/tick', { scale: 0.62 })]);
  for (const mark of [lock, select]) made.addChild(mark);
  made.add(new Button().set({ click: [handler(view, 'clickItem')] }));
  made.add(view);
  view.fillWith({ icon: made.child('head').get(Sprite), lock, select });
  return made;
};
