import { Component, Label } from '#engine';

/** "+12万元" beside the cash. */
export class MoneyTipView extends Component {
  setData(amount: string): void {
    this.node.get(Label).text = `+${amount}元`;
  }
}
