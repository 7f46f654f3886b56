import { button, handler, Label, type Node, node, row, Sprite, sprite } from '#engine';
import { ButtonFace, textButton } from '../kit/ButtonFace.ts';
import { bright, type Children, COLOR, heading } from '../kit/style.ts';
import type { GiftCell } from './GiftCell.ts';

const PART = 'communal2/texture';
const CARD = { w: 164, h: 244 };

/** Marks presents that cost a video. */
export const videoMark = (x: number, y: number, children: Children = []): Node =>
  sprite('video', `${PART}/tile/purple`, { x, y, w: 56, h: 52 }, [
    sprite('sign', `${PART}/video`, { y: 2, scale: 0.7 }),
    ...children,
  ]);

/** The card of a present in a list. `gain` stands before what the present adds; `video` is its mark for videos. */
export function giftCard(name: string, view: GiftCell, gain: Node, video: Node, children: Children = []): Node {
  const title = heading('name', '', { y: 14, size: 28, shrink: 148 });
  const add = bright('addValue', '', 0xa3204a, { size: 27, shrink: 121 });
  const icon = sprite('icon', null, { y: 70, scale: 0.84 });
  const count = bright('count', '', COLOR.dark, { size: 25 });
  const cost = heading('showCost', '', { size: 29, shrink: 100 });
  const free = heading('free', '免费', { size: 29, color: COLOR.green });
  const send = textButton('giveBtn', '赠送', {
    w: 150,
    y: -78,
    tone: 'green',
    note: '',
    price: true,
    click: handler(view, 'giveBtn'),
  });
  view.set({
    nameLabel: title.get(Label),
    addValueLabel: add.get(Label),
    showCostLabel: cost.get(Label),
    buyCostLabel: send.child('note').get(Label),
    iconSp: icon.get(Sprite),
    countLabel: count.get(Label),
    priceNode: row('price', { y: -74, h: 40, gap: 6 }, [sprite('coin', `${PART}/coin`, { w: 34, h: 34 }), cost]),
    freeNode: node('free', { y: -74, active: false }, [free]),
    giveFace: send.get(ButtonFace),
    give: node('give', { active: false }, [send]),
    video,
    fanyeNode: sprite('fanye', `${PART}/cardChosen`, { ...CARD, active: false }),
  });
  view.show = node('show', {}, [view.priceNode, view.freeNode]);
  view.face = node('face', {}, [
    sprite('card', `${PART}/card`, CARD),
    view.fanyeNode,
    icon,
    row('add', { y: -15, h: 30, gap: 3 }, [gain, add]),
    title,
    view.show,
    view.give,
    video,
    ...children,
    sprite('stock', `${PART}/pill`, { x: -50, y: 96, w: 64, h: 38 }, [count]),
  ]);
  return button(name, { ...CARD, use: [view], click: handler(view, 'selectBtn') }, [view.face]);
}
