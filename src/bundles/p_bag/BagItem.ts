import { Component, type Label, type Node, Sprite } from '#engine';
import { RANK_TONES } from '#game/kit/style';
import { clickSound } from '#game/sound/clickSound';

export interface BagItemData {
  id: number;
  name: string;
  count: number;
  icon: string;
  rank: number;
  callback: (picture: string, id: number) => void;
}

/** One kind of thing in the bag. */
export class BagItem extends Component {
  countLabel!: Label;
  nameLabel!: Label;
  iconSprite!: Sprite;
  normalNode!: Node;
  selectNode!: Node;

  callback: BagItemData['callback'] = () => {};
  curSprite = '';
  curId = 0;

  setData({ id, name, count, icon, rank, callback }: BagItemData): void {
    this.curId = id;
    this.callback = callback;
    this.countLabel.text = `${count}`;
    this.nameLabel.text = name;
    this.curSprite = `communal2/texture/items/${icon}`;
    this.iconSprite.picture = this.curSprite;
    this.normalNode.get(Sprite).picture = `communal2/texture/tile/${RANK_TONES[rank]}`;
  }

  @clickSound()
  click(_event: unknown, name: 'item'): void {
    if (name !== 'item') return;
    this.normalNode.active = true;
    this.selectNode.active = false;
    this.callback(this.curSprite, this.curId);
  }
}
