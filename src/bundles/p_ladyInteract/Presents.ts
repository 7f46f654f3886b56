import { eIntimacy, HaremDataMgr } from '#game/data/HaremDataMgr';
import { UIHelp } from '#game/panels/UIHelp';
import { eDownPanel } from './eDownPanel.ts';
import { intimacyOf } from './intimacy.ts';
import { CAR, type Gift, gift, LadyGiftItem } from './LadyGiftItem.ts';
import { NOT_YET } from './notYet.ts';
import type { UILadyInteract } from './UILadyInteract.ts';

const TOO_PRECIOUS = '亲爱哒，我们再亲密一点（同居）之后，我才能收这么贵重的礼物哦！先亲你一下';

/** The list of presents, and what happens to each. */
export class Presents {
  #room: UILadyInteract;
  #cells: LadyGiftItem[] = [];

  constructor(room: UILadyInteract) {
    this.#room = room;
  }
  fill(): void {
    this.#cells = gift.map((one) => this.#add(one));
  }
  #add(one: Gift): LadyGiftItem {
    const cell = this.#room.giftItem();
    this.#room.giftList.content.addChild(cell);
    const item = cell.get(LadyGiftItem);
    item.setData(
      one,
      (picked) => this.selectGiftItem(picked),
      (given, multiple) => this.giveGift(given, multiple),
    );
    return item;
  }
  /** What she loves shows a mark. */
  mark(): void {
    const { hobby, group } = this.#room.lady;
    for (const cell of this.#cells) cell.setUpNode(hobby, group);
  }
  open(): void {
    this.#room.showDownBtnList(eDownPanel.gift);
    this.#showGains();
    this.mark();
  }
  /** Gains depend on the intimacy. */
  #showGains(): void {
    for (const cell of this.#cells) cell.changeAddValue(this.#room.lady.group);
  }

  selectGiftItem(picked: LadyGiftItem): void {
    if (this.#room.isLock) return UIHelp.showTip(NOT_YET.dressing);
    for (const cell of this.#cells) cell.selectItem(cell === picked);
    this.#room.giftList.scrollToChild(picked.node, 0.25);
  }
  giveGift(cell: LadyGiftItem, multiple: number): void {
    const room = this.#room;
    const { id, addValue } = cell.Data;
    const { group } = room.lady;
    const { level } = intimacyOf(group);
    const stock = HaremDataMgr.Instance.getGiftItemListStateById(id);
    const keep = (count: number) => HaremDataMgr.Instance.setGiftItemListState(id, count);
    room.sound('礼物');
    if (room.isLock) {
      // the player went to a lady who takes no presents yet: it is kept
      keep(stock + 1);
    } else if (id === CAR && level < eIntimacy.together) {
      keep(Math.max(stock, multiple));
      room.decline(TOO_PRECIOUS);
    } else {
      const gain = room.addIntimacy(id, addValue[level], multiple);
      if (stock > 0) keep(stock - 1);
      room.drawIntimacy();
      const from = { x: cell.WorldPos.x + 90, y: cell.WorldPos.y };
      const taken = () => room.rejoice(multiple > 1);
      void room.affection.fly(cell.SpFrame, from, taken, () => {
        void room.affection.showGain(gain);
        room.affection.beat();
      });
      this.#showGains();
    }
    cell.setCount();
  }
}
