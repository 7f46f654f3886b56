import { Button, button, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { bright, COLOR } from '#game/kit/style';
import { giftCard, videoMark } from '#game/widgets/giftCard';
import { LadyGiftItem } from './LadyGiftItem.ts';
import { LadyItem_Interact } from './LadyItem_Interact.ts';
import { LEVEL_NEEDED, SkinItem_Interact } from './SkinItem_Interact.ts';

const PART = 'communal2/texture';
const FACE = { w: 118, h: 118 };
const SKIN = { w: 150, h: 216 };

export const LadyGiftItemPrefab: Prefab = () => {
  const view = new LadyGiftItem();
  const upNode = sprite('up', `${PART}/badge`, { x: 58, y: 94, scale: 1.35, active: false }, [
    bright('text', 'x2', 0xb81a16, { size: 24, strokeWidth: 2 }),
  ]);
  const count = bright('count', '', COLOR.dark, { size: 25 });
  const stock = sprite('stock', `${PART}/pill`, { x: -50, y: 96, w: 64, h: 38 }, [count]);
  const heart = sprite('heart', `${PART}/heart`, { w: 27, h: 24 });
  const { card, ...parts } = giftCard('LadyGiftItem', view, heart, videoMark(-56, 94), [upNode, stock]);
  view.fillWith({ upNode, countLabel: count.get(Label), ...parts });
  return card;
};

export const LadyItemPrefab: Prefab = () => {
  const view = new LadyItem_Interact();
  const icon = sprite('icon', null, { y: 4 });
  const def_kuang = sprite('def_kuang', `${PART}/tile/blue`, FACE);
  const select_kuang = sprite('select_kuang', `${PART}/tile/yellow`, { w: 132, h: 132, active: false });
  view.fillWith({ icon: icon.get(Sprite), def_kuang, select_kuang });
  return button('LadyItem_Interact', { ...FACE, w: 128, use: [view], click: handler(view, 'selectBtn') }, [
    def_kuang,
    select_kuang,
    icon,
  ]);
};

export const SkinItemPrefab: Prefab = () => {
  const view = new SkinItem_Interact();
  const icon = sprite('icon', null, { y: 6, scale: 0.64 });
  const faguang = sprite('faguang', `${PART}/cardChosen`, { ...SKIN, active: false });
  const use = sprite('use', `${PART}/namePlate/green`, { y: -90, w: 126, h: 46, active: false }, [
    bright('text', '使用中', 'green', { size: 26, y: 3 }),
  ]);
  const mask = button('mask', { ...SKIN, press: false, click: handler(view, 'maskBtn') }, [
    sprite('dark', `${PART}/card`, { ...SKIN, color: 0x4a3a7c, opacity: 110 }),
    sprite('lock', `${PART}/lock`, { y: -36, scale: 0.8 }),
    bright('text', `${LEVEL_NEEDED}级`, COLOR.dark, { y: -82, size: 28 }),
  ]);
  view.fillWith({ icon: icon.get(Sprite), faguang, use, mask });
  const choose = new Button().set({ click: [handler(view, 'clickBtn')] });
  return node('SkinItem_Interact', { ...SKIN, use: [view, choose] }, [
    sprite('card', `${PART}/card`, SKIN),
    faguang,
    icon,
    mask,
    use,
  ]);
};
