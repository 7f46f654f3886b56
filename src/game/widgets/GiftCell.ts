import { type Label, type Node, type Sprite, stopTweens, tween } from '#engine';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventController } from '../events/EventController.ts';
import type { ButtonFace } from '../kit/ButtonFace.ts';
import { unitConversionReverse } from '../tables/units.ts';
import { LiveWidget } from './LiveWidget.ts';

/** One kind of present. It shows its price, and the button that gives it once it is selected. */
export abstract class GiftCell extends LiveWidget {
  nameLabel!: Label;
  addValueLabel!: Label;
  showCostLabel!: Label;
  buyCostLabel!: Label;
  iconSp!: Sprite;
  /** With the price. */
  show!: Node;
  priceNode!: Node;
  freeNode!: Node;
  /** With the button. */
  give!: Node;
  giveFace!: ButtonFace;
  video!: Node;
  fanyeNode!: Node;
  /** Everything on the card; it turns over. */
  face!: Node;

  /** In cash; 0 for presents that cost a video. */
  #price = 0;

  protected listeners() {
    return { [EventController.GAME_MAIN_GEM_UPDATE]: this.checkPrice };
  }
  abstract selectBtn(): void;
  abstract giveBtn(): void;

  protected setContent(name: string, picture: string, cost: string): void {
    this.nameLabel.text = name;
    this.showCostLabel.text = this.buyCostLabel.text = cost;
    if (!cost) this.#showFree();
    this.giveFace.arrange();
    this.iconSp.picture = picture;
    this.#price = unitConversionReverse(cost) || 0;
    this.checkPrice();
  }
  checkPrice(): void {
    this.giveFace.tooDear = this.#price > 0 && this.#price >= PlayerDataMgr.Instance.getGemCount();
  }
  #showFree(): void {
    this.priceNode.active = false;
    this.freeNode.active = true;
    this.buyCostLabel.text = '免费';
    this.giveFace.coin!.active = false;
    this.giveFace.coin = null;
  }

  selectItem(isSelected: boolean): void {
    if (isSelected && !this.give.active) this.#turn();
    this.give.active = this.fanyeNode.active = isSelected;
    this.show.active = !isSelected;
  }
  #turn(): void {
    stopTweens(this.face);
    this.face.scaleX = 0.1;
    tween(this.face).to(0.22, { scaleX: 1 }, 'backOut').start();
  }
}
