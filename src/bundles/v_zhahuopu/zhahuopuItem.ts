import { Component, type Label, type Node, type Sprite } from '#engine';
import { showWhenLoaded } from '#game/common/showWhenLoaded';
import type { ZhaHuoPoStock } from '#game/data/BackpackDataMgr';
import { appear } from '#game/motion/appear';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Item } from '#game/tables/rows';

/** One of the nine things on the shelf. */
export class zhahuopuItem extends Component {
  nameLabel!: Label;
  priceLabel!: Label;
  icon!: Sprite;
  noBuyNode!: Node;
  /** Marks what the story asks for. */
  renwuNode!: Node;
  stock: ZhaHuoPoStock | null = null;
  item: Item | null = null;
  #buy: ((stock: ZhaHuoPoStock) => void) | null = null;

  init(buy: (stock: ZhaHuoPoStock) => void): void {
    this.#buy = buy;
  }
  setData(stock: ZhaHuoPoStock): void {
    const item = ConfigMgr.Instance.GetItemDataByID(stock.id);
    if (!item) return;
    this.stock = stock;
    this.item = item;
    this.showNoBuy(stock.num > 0);
    this.nameLabel.text = item.name;
    this.priceLabel.text = item.value;
    void showWhenLoaded(this.icon, `communal2/texture/items/${item.icon}`);
  }
  showNoBuy(left: boolean): void {
    this.noBuyNode.active = !left;
  }
  /** New goods jump onto the shelf. */
  unpack(delay: number): void {
    appear(this.icon.node, { delay });
  }

  /** Two thumbs may buy two things at once. Nothing is bought twice, because there is one of each. */
  @clickSound(0)
  click(): void {
    if (this.stock && this.stock.num > 0) this.#buy?.(this.stock);
  }

  // ------------------------------------------------------------ no screen uses these at present

  showTaskNode(ids: number[]): void {
    this.renwuNode.active = !!this.stock && ids.includes(this.stock.id);
  }
}
