import type { Label, Node } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo } from '#game/actions/videos';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import { unitConversionReverse } from '#game/tables/units';
import { GiftCell } from '#game/widgets/GiftCell';
import { intimacyOf } from './intimacy.ts';

export interface Gift {
  id: number;
  name: string;
  icon: string;
  /** Price in cash; empty for gifts that are paid with a video. */
  cost: string;
  /** Points by her level of intimacy. */
  addValue: [number, number, number, number];
}
const row = (id: number, name: string, icon: string, cost: string, ...addValue: Gift['addValue']): Gift => ({
  id,
  name,
  icon,
  cost,
  addValue,
});
export const CAR = 6;
/** In the order of the list. */
export const gift: readonly Gift[] = [
  row(1, '玫瑰花', 'huasu_icon', '1亿', 1, 1, 1, 1),
  row(2, '巧克力', 'qkli_icon', '10亿', 5, 5, 5, 5),
  row(7, '高定套装', 'gdtz', '', 30, 70, 400, 700),
  row(3, '香水', 'xiangshui_icon', '1兆', 100, 100, 100, 100),
  row(4, '宝石', 'shoushi_icon', '10兆', 500, 500, 500, 500),
  row(5, '包包', 'baobao_icon', '1京', 1000, 1000, 1000, 1000),
  row(CAR, '跑车', 'paoche_icon', '', 500, 500, 500, 1000),
];

export type SelectGift = (cell: LadyGiftItem) => void;
export type GiveGift = (cell: LadyGiftItem, multiple: number) => void;

const stockOf = (id: number) => HaremDataMgr.Instance.getGiftItemListStateById(id);

/** A present in the date room's list. */
export class LadyGiftItem extends GiftCell {
  /** Marks a present she loves. */
  upNode!: Node;
  /** How many are paid for already. */
  countLabel!: Label;

  declare Data: Gift;
  #select: SelectGift = () => {};
  #give: GiveGift = () => {};

  get SpFrame(): string | null {
    return this.iconSp.picture;
  }
  get WorldPos() {
    return this.node.toWorld();
  }

  setData(data: Gift, select: SelectGift, give: GiveGift): void {
    this.Data = data;
    this.#select = select;
    this.#give = give;
    this.setContent(data.name, `p_ladyInteract/texture/gift/${data.icon}`, data.cost);
    this.setCount();
  }
  setCount(): void {
    const { id, cost } = this.Data;
    const stock = stockOf(id);
    this.countLabel.text = stock > 0 ? `x${stock}` : '';
    this.countLabel.node.parent!.active = stock > 0;
    this.video.active = !cost && !stock;
  }
  changeAddValue(group: number): void {
    this.addValueLabel.text = `+${this.Data.addValue[intimacyOf(group).level]}`;
  }
  setUpNode(hobby: string, group: number): void {
    this.upNode.active = hobby === this.Data.name && HaremDataMgr.Instance.getLikeLockListStateById(group);
  }

  @clickSound()
  selectBtn(): void {
    this.#select(this);
  }
  @clickSound()
  giveBtn(): void {
    const { id, cost } = this.Data;
    const isInStock = stockOf(id) > 0;
    if (!isInStock && !cost) return this.#askForVideo();
    if (!isInStock && !DataCtrl.useGemGetClaim(unitConversionReverse(cost))) return;
    GameEvent.sendEvent(`giveGift_${id}`);
    this.#hand();
  }
  #hand(): void {
    this.#give(this, this.upNode.active ? 2 : 1);
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type6);
  }
  #askForVideo(): void {
    const { id } = this.Data;
    askForVideo(`video_Gift_Give_${id}`, () => {
      if (this.isValid) this.#hand();
      // the player left the room: the present is kept for the next visit
      else HaremDataMgr.Instance.setGiftItemListState(id, stockOf(id) + 1);
    });
  }
}
