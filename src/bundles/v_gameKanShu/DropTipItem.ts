import { Component, Label, type Node } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { cashFor, eKanshuDropType } from './dropTiers.ts';

/** Says what a piece of wood brings, and pays it. */
export class DropTipItem extends Component {
  reward!: Node;
  benefitReward!: Node;

  /** Up or down from the tip's own place. */
  set shift(y: number) {
    this.reward.y = this.benefitReward.y = y;
  }
  setData(type: eKanshuDropType): void {
    const player = PlayerDataMgr.Instance;
    const cash = cashFor(type, player.getCutTreeLevel());
    const best = type === eKanshuDropType.HighEnd;
    this.reward.active = !best;
    this.benefitReward.active = best;
    if (best) this.benefitReward.getBelow(Label)!.text = String(cash);
    else this.reward.get(Label)!.text = `+${cash}元`;
    player.setGemCount(cash);
  }
}
