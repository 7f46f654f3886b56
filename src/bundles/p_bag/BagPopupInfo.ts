import { Component, type Label, type Node, type Sprite } from '#engine';
import { balanceLines } from '#game/kit/balanceLines';
import { clickSound } from '#game/sound/clickSound';

/** No item is asked for. */
export const NOTHING = -1;
const MAX_LINE_WIDTH = 450;

export interface BagInfoData {
  id: number;
  name: string;
  des: string;
  count: number;
  sprite: string;
  callback: () => void;
}

/** Describes one item. The player can hand it in if somebody wants it. */
export class BagPopupInfo extends Component {
  nameLabel!: Label;
  countLabel!: Label;
  desLabel!: Label;
  iconSprite!: Sprite;
  submitBtn!: Node;

  callback: () => void = () => {};
  propCount = 0;

  setData({ id, name, des, count, sprite, callback }: BagInfoData, specialId = NOTHING): void {
    this.propId = id;
    this.propCount = count;
    this.specialId = specialId;
    this.callback = callback;
    this.nameLabel.text = name;
    this.countLabel.text = `${count}`;
    this.desLabel.text = des;
    balanceLines(this.desLabel, MAX_LINE_WIDTH);
    this.iconSprite.picture = sprite;
    this.submitBtn.active = specialId !== NOTHING;
  }

  @clickSound()
  click(_event: unknown, name: 'submit' | 'close'): void {
    if (name === 'submit') this.callback();
    // handing in closes the whole bag
    if (this.isValid) this.node.active = false;
  }

  // ------------------------------------------------------------ no screen uses these at present

  specialId = NOTHING;
  propId = 0;
}
