import { Component, Label, type Node } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { cashFor, eKanshuDropType } from './dropTiers.ts';

/** Says what pieces of wood bring, and pays it. */
export class DropTipItem extends Component {
  reward!: Node;
  benefitReward!: Node;

  sum = 0;

  setData(type: eKanshuDropType): void {
    this.sum = 0;
    this.benefitReward.active = false;
    this.add(type);
  }
  /** Adds another piece of wood that fell while the amount was shown. */
  add(type: eKanshuDropType): void {
    const player = PlayerDataMgr.Instance;
    const cash = cashFor(type, player.getCutTreeLevel());
    this.sum += cash;
    if (type === eKanshuDropType.HighEnd) this.benefitReward.active = true;
    this.reward.active = !this.benefitReward.active;
    if (this.reward.active) this.reward.get(Label).text = `+${this.sum}元`;
    else this.benefitReward.getBelow(Label).text = String(this.sum);
    player.setGemCount(cash);
  }
}
