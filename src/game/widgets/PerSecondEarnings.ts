import { Label, label, type Node, type TextOptions } from '#engine';
import { perSecondFactor } from '../data/incomeFactors.ts';
import { EventController } from '../events/EventController.ts';
import { unitConversion } from '../tables/units.ts';
import { LiveWidget } from './LiveWidget.ts';

/** The amount of a second's income with everything that multiplies it. */
export const perSecondText = (sum: number): string => unitConversion(sum * perSecondFactor(), 1);

/** The income of a second, on a label. */
export class PerSecondEarnings extends LiveWidget {
  protected listeners() {
    return { [EventController.GAME_DATA_PER_SECOND_EARNINGS]: this.syncEarnings };
  }
  syncEarnings(sum: number): void {
    this.node.get(Label).text = `${perSecondText(sum)}元/秒`;
  }
}

export const secondEarnings = (name: string, options: TextOptions = {}): Node =>
  label(name, '0元/秒', { ...options, use: [new PerSecondEarnings()] });
