import { Component, type Label, layoutNow, type Node, type Sprite } from '#engine';
import { oneOf, randomInt } from '#game/common/chance';
import { appear } from '#game/motion/appear';
import { gift_live, giftPicture } from './gifts.ts';

export const TITLES = 4;
const EDGE = 16;

/** A line that a fan writes, or the gift that he sends. */
export class DanMuItem_live extends Component {
  infoLabel!: Label;
  nameLabel!: Label;
  title!: Sprite;
  gift!: Sprite;
  /** Everything in a row, and what lies behind it. */
  line!: Node;
  back!: Node;

  setData(comment: string, name: string): void {
    const isGift = randomInt(1, 100) > 80;
    this.title.picture = `p_ladyInteract_live/texture/title/${randomInt(1, TITLES)}`;
    this.nameLabel.text = `${name}:`;
    this.infoLabel.text = isGift ? '' : comment;
    this.infoLabel.node.active = !isGift;
    this.gift.node.active = isGift;
    if (isGift) this.gift.picture = giftPicture(oneOf(gift_live).icon);
    layoutNow(this.line);
    this.node.width = this.back.width = this.line.width + 2 * EDGE;
    this.line.x = EDGE;
    appear(this.back, { seconds: 0.2 });
  }
}
