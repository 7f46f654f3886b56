import { label, type Prefab, sprite } from '#engine';
import { MoneyTipView } from '#game/widgets/MoneyTipView';

/** One of the coins that fly to the cash display. */
export const globalGold: Prefab = () => sprite('GlobalGold', 'communal2/texture/coin');

export const moneyTipView: Prefab = () =>
  label('MoneyTipView', '', { size: 34, font: 'title', color: 0xffe27a, stroke: 0x7a4a20, use: [new MoneyTipView()] });
