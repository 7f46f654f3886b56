import { Component, type Label, type Slider, type Sprite } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { showWhenLoaded } from '#game/common/showWhenLoaded';
import { BackpackDataMgr, type ZhaHuoPoStock } from '#game/data/BackpackDataMgr';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Item } from '#game/tables/rows';
import { unitConversionReverse } from '#game/tables/units';

/** Asks how many of one thing shall be bought: one, or all that are there. */
export class ZhaHuoPuBuyPanel extends Component {
  nameLabel!: Label;
  icon!: Sprite;
  singlePriceLabel!: Label;
  buyCountLabel!: Label;
  totalPriceLabel!: Label;
  slider!: Slider;
  buyCount = 1;
  priceCount = 0;
  stock: ZhaHuoPoStock | null = null;
  item: Item | null = null;
  #bought: ((stock: ZhaHuoPoStock) => void) | null = null;

  override onLoad(): void {
    this.slider.value = 0;
  }
  init(bought: (stock: ZhaHuoPoStock) => void): void {
    this.#bought = bought;
  }
  setData(stock: ZhaHuoPoStock): void {
    const item = ConfigMgr.Instance.GetItemDataByID(stock.id);
    if (!item) return;
    this.node.active = true;
    this.stock = stock;
    this.item = item;
    this.nameLabel.text = item.name;
    this.singlePriceLabel.text = `单价${this.#price}`;
    void showWhenLoaded(this.icon, `communal2/texture/items/${item.icon}`);
    this.#choose(1, 0);
  }
  get #price(): number {
    return unitConversionReverse(this.item!.value);
  }
  #choose(count: number, slider: number): void {
    this.buyCount = count;
    this.slider.value = slider;
    this.priceCount = this.#price * count;
    this.buyCountLabel.text = `数量:${count}`;
    this.totalPriceLabel.text = String(this.priceCount);
  }

  click(_event: unknown, name: 'moveSlider' | 'close' | 'add' | 'sub' | 'buy'): void {
    // every move counts, so none is ignored as a second click
    if (name === 'moveSlider') this.#snap();
    else this.press(name);
  }
  #snap(): void {
    if (!this.stock) return;
    const all = this.slider.value > 0.5;
    this.#choose(all ? this.stock.num : 1, all ? 1 : 0);
  }
  @clickSound(100)
  press(name: 'close' | 'add' | 'sub' | 'buy'): void {
    if (name === 'close') this.node.active = false;
    if (!this.stock) return;
    if (name === 'add') this.#choose(Math.min(this.buyCount + 1, Math.max(1, this.stock.num)), 1);
    else if (name === 'sub') this.#choose(Math.max(this.buyCount - 1, 1), 0);
    else if (name === 'buy') this.#buy(this.stock, this.item!);
  }
  #buy(stock: ZhaHuoPoStock, item: Item): void {
    if (stock.num < this.buyCount || !DataCtrl.useGemGetClaim(this.priceCount)) return;
    BackpackDataMgr.Instance.setBackpackList(stock.id, this.buyCount);
    BackpackDataMgr.Instance.setZhaHuoPoListState(stock.id, this.buyCount);
    this.#bought?.(stock);
    this.node.active = false;
    UIHelp.showTip(`获得:${item.name}`);
  }
}
