import { Button, button, handler, Label, type Node, node, type Prefab, row, Sprite, sprite } from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { bright, COLOR, heading } from '#game/kit/style';
import { LadyGiftItem } from './LadyGiftItem.ts';
import { LadyItem_Interact } from './LadyItem_Interact.ts';
import { SkinItem_Interact } from './SkinItem_Interact.ts';

const PART = 'communal2/texture';
const GIFT = { w: 164, h: 244 };
const FACE = { w: 118, h: 118 };
const SKIN = { w: 178, h: 262 };

/** What a video pays for. */
export const videoMark = (x: number, y: number): Node =>
  sprite('video', `${PART}/tile/purple`, { x, y, w: 56, h: 52 }, [
    sprite('sign', `${PART}/video`, { y: 2, scale: 0.7 }),
  ]);

export const LadyGiftItemPrefab: Prefab = () => {
  const view = new LadyGiftItem();
  const name = heading('name', '', { y: 14, size: 28, shrink: 148 });
  const add = bright('addValue', '', 0xa3204a, { size: 27, shrink: 110 });
  const icon = sprite('icon', null, { y: 70, scale: 0.84 });
  const count = bright('count', '', COLOR.dark, { size: 25 });
  const cost = heading('showCost', '', { size: 29, shrink: 100 });
  const free = heading('free', '免费', { size: 29, color: COLOR.green });
  const send = textButton('giveBtn', '赠送', {
    ...{ w: 150, y: -78, tone: 'green', note: '', price: true },
    click: handler(view, 'giveBtn'),
  });
  Object.assign(view, {
    nameLabel: name.get(Label)!,
    addValueLabel: add.get(Label)!,
    showCostLabel: cost.get(Label)!,
    buyCostLabel: send.child('note')!.get(Label)!,
    iconSp: icon.get(Sprite)!,
    countLabel: count.get(Label)!,
    priceNode: row('price', { y: -74, h: 40, gap: 6 }, [sprite('coin', `${PART}/coin`, { w: 34, h: 34 }), cost]),
    freeNode: node('free', { y: -74, active: false }, [free]),
    giveFace: send.get(ButtonFace)!,
    give: node('give', { active: false }, [send]),
    video: videoMark(-56, 94),
    upNode: sprite('up', `${PART}/badge`, { x: 58, y: 94, scale: 1.35, active: false }, [
      bright('text', 'x2', 0xb81a16, { size: 24, edgeWidth: 2 }),
    ]),
    fanyeNode: sprite('fanye', `${PART}/cardChosen`, { ...GIFT, active: false }),
  });
  view.show = node('show', {}, [view.priceNode, view.freeNode]);
  view.face = node('face', {}, [
    sprite('card', `${PART}/card`, GIFT),
    view.fanyeNode,
    icon,
    row('add', { y: -15, h: 30, gap: 3 }, [sprite('heart', `${PART}/heart`, { w: 27, h: 24 }), add]),
    name,
    view.show,
    view.give,
    view.video,
    view.upNode,
    sprite('stock', `${PART}/pill`, { x: -50, y: 96, w: 64, h: 38 }, [count]),
  ]);
  return button('LadyGiftItem', { ...GIFT, use: [view], click: handler(view, 'selectBtn') }, [view.face]);
};

export const LadyItemPrefab: Prefab = () => {
  const view = new LadyItem_Interact();
  const icon = sprite('icon', null, { y: 4 });
  view.icon = icon.get(Sprite)!;
  view.def_kuang = sprite('def_kuang', `${PART}/tile/blue`, FACE);
  view.select_kuang = sprite('select_kuang', `${PART}/tile/yellow`, { w: 132, h: 132, active: false });
  return button('LadyItem_Interact', { ...FACE, w: 128, use: [view], click: handler(view, 'selectBtn') }, [
    view.def_kuang,
    view.select_kuang,
    icon,
  ]);
};

export const SkinItemPrefab: Prefab = () => {
  const view = new SkinItem_Interact();
  const icon = sprite('icon', null, { y: 6, scale: 0.78 });
  view.icon = icon.get(Sprite)!;
  view.faguang = sprite('faguang', `${PART}/cardChosen`, { ...SKIN, active: false });
  view.use = sprite('use', `${PART}/namePlate/green`, { y: -112, w: 140, h: 50, active: false }, [
    bright('text', '使用中', 'green', { size: 28, y: 3 }),
  ]);
  view.mask = button('mask', { ...SKIN, press: false, click: handler(view, 'maskBtn') }, [
    sprite('dark', `${PART}/white`, { w: SKIN.w - 12, h: SKIN.h - 14, y: 2, color: 0x4a3a7c, opacity: 120 }),
    sprite('lock', `${PART}/lock`, { y: 8 }),
    bright('text', '100级', COLOR.dark, { y: -52, size: 28 }),
  ]);
  const made = node('SkinItem_Interact', { ...SKIN, use: [view, new Button()] }, [
    sprite('card', `${PART}/card`, SKIN),
    view.faguang,
    icon,
    view.mask,
    view.use,
  ]);
  made.get(Button)!.click = [handler(view, 'clickBtn')];
  return made;
};
