import { Label, label, type Node, type TextOptions } from '#engine';
import { PlayerFormula } from '../data/PlayerFormula.ts';
import { EventController } from '../events/EventController.ts';
import { unitConversion } from '../tables/units.ts';
import { LiveWidget } from './LiveWidget.ts';

/** What a tap on the wash earns, on a label. */
export class ClickOnceEarnings extends LiveWidget {
  /** How many units the amount is written in. */
  retentionCount = 1;

  protected listeners() {
    return {
      [EventController.GAME_DATA_CLICK_ONCE_EARNINGS]: this.syncEarnings,
      [EventController.GAME_DATA_LV_NICKNAME_UPDATE]: this.syncEarnings,
    };
  }
  override onLoad(): void {
    super.onLoad();
    this.syncEarnings();
  }
  syncEarnings(): void {
    const earned = unitConversion(PlayerFormula.getClickOnceEarnings(), this.retentionCount);
    this.node.get(Label).text = `${earned}元/次`;
  }
}

export const clickEarnings = (name: string, options: TextOptions = {}, retentionCount = 1): Node =>
  label(name, '', { ...options, use: [new ClickOnceEarnings().set({ retentionCount })] });
