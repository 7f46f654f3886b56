import { type Label, type Node, type RichText, tween } from '#engine';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';

/** A red envelope from a worshipped rival. */
export class UIPopupRankingReward extends BaseUIPopup {
  title!: RichText;
  reward!: Label;
  /** Comes out of the envelope. */
  letter!: Node;

  setData(name: string, amount: number): void {
    this.title.text = `<color=#D81B0D>${name}</color><br/><color=#000000>给你发了个红包</color>`;
    this.reward.text = unitConversion(amount);
    GameEvent.sendEvent('claim_TopUsersRewardCount');
    const { y } = this.letter;
    this.letter.y = y - 150; // deeper, and it would show below the envelope
    tween(this.letter).delay(0.25).to(0.4, { y }, 'backOut').start();
  }
  @clickSound()
  closeRankingReward(): void {
    this.close();
  }
}
