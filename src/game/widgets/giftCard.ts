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

/**
 * The card of a present in a list, with what its cell is to be filled with. `gain` stands before what the present adds;
 * `video` is its mark for videos.
 */
export function giftCard(name: string, view: GiftCell, gain: Node, video: Node, children: Children = []) {
  const title = heading('name', '', { y: 14, size: 28, shrink: 148 });
  const add = bright('addValue', '', 0xa3204a, { size: 27, shrink: 121 });
  const icon = sprite('icon', null, { y: 70, scale: 0.84 });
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
  const priceNode = row('price', { y: -74, h: 40, gap: 6 }, [sprite('coin', `${PART}/coin`, { w: 34, h: 34 }), cost]);
  const freeNode = node('free', { y: -74, active: false }, [free]);
  const show = node('show', {}, [priceNode, freeNode]);
  const give = node('give', { active: false }, [send]);
  const fanyeNode = sprite('fanye', `${PART}/cardChosen`, { ...CARD, active: false });
  const face = node('face', {}, [
    sprite('card', `${PART}/card`, CARD),
    fanyeNode,
    icon,
    row('add', { y: -15, h: 30, gap: 3 }, [gain, add]),
    title,
    show,
    give,
    video,
    ...children,
  ]);
  return {
    card: button(name, { ...CARD, use: [view], click: handler(view, 'selectBtn') }, [face]),
    nameLabel: title.get(Label),
    addValueLabel: add.get(Label),
    showCostLabel: cost.get(Label),
    buyCostLabel: send.child('note').get(Label),
    iconSp: icon.get(Sprite),
    show,
    priceNode,
    freeNode,
    give,
    giveFace: send.get(ButtonFace),
    video,
    fanyeNode,
    face,
  };
}
