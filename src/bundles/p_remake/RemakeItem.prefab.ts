import { button, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { card } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { rattle } from '#game/motion/rattle';
import { RemakeConfig, RemakeItem } from './RemakeItem.ts';

const SIZE = { w: 626, h: 372 };
const HOUSE_Y = 44;
const BAR_Y = -134;
const BUTTON = { x: 206, y: BAR_Y, w: 176, h: 84 };
const left = { x: -290, anchor: [0, 0.5] as [number, number], align: 'left' as const, shrink: 390 };

export const RemakeItemPrefab: Prefab = () => {
  const view = new RemakeItem();
  const house = sprite('houseIcon', null, { y: HOUSE_Y });
  const name = heading('name', '', { ...left, y: BAR_Y + 20, size: 32, font: 'text' });
  const caption = (color: number) => heading('title', '', { ...left, y: BAR_Y - 20, size: 30, color });
  const locked = caption(COLOR.small);
  const unlocked = caption(COLOR.green);

  const lock = sprite('lock', 'communal2/texture/lock', { x: 252, y: HOUSE_Y - 82 });
  const lockFrame = node('lockFrame', {}, [sprite('shade', 'p_remake/texture/shade', { y: HOUSE_Y }), lock, locked]);
  const unlockFrame = node('unlockFrame', {}, [unlocked]);
  const changeBtn = button('changeBtn', { ...BUTTON, autoGrey: true, click: handler(view, 'click', 'change') }, [
    sprite('face', 'communal2/texture/buttonM/blue', { w: BUTTON.w, h: BUTTON.h }),
    bright('text', '更换', 'blue', { size: 34, y: 4 }),
  ]);
  rattle(lock, changeBtn);
  const usingBtn = button('usingBtn', { ...BUTTON, press: false }, [
    sprite('tick', 'communal2/texture/tick', { x: -62, scale: 0.62 }),
    heading('text', '使用中', { x: 18, size: 34, color: COLOR.green }),
  ]);
  const made = card('RemakeItem', SIZE, [house, name, lockFrame, unlockFrame, changeBtn, usingBtn]);
  made.add(view);
  view.fillWith({
    lockFrame,
    unlockFrame,
    changeBtn,
    usingBtn,
    frame: made.get(Sprite),
    nameLabel: name.get(Label),
    houseIcon: house.get(Sprite),
    houseFrames: RemakeConfig.map(({ id }) => `p_remake/texture/house/${id}`),
    lockTitle: locked.get(Label),
    unlockTitle: unlocked.get(Label),
  });
  return made;
};
