// No screen uses these at the moment.
import { Component, type Label, type Node } from '#engine';
import { unitConversion } from '#game/tables/units';

export interface Deal {
  purchase: number;
  sell: number;
  type: 'gain' | 'lose';
}

/** What a deal cost and brought, and whether it was a good one. */
export class GainOrLoseItem extends Component {
  purchaseLabel!: Label;
  sellLabel!: Label;
  gainNode!: Node;
  loseNode!: Node;

  setData(deal?: Deal | null): void {
    if (!deal) return;
    this.purchaseLabel.text = unitConversion(deal.purchase);
    this.sellLabel.text = unitConversion(deal.sell);
    this.gainNode.active = deal.type === 'gain';
    this.loseNode.active = deal.type === 'lose';
  }
}
