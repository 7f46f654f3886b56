import { Label, node, type Prefab } from '#engine';
import { IncomeSecondManager } from '../data/IncomeSecondManager.ts';
import { EventController } from '../events/EventController.ts';
import { bright, COLOR } from '../kit/style.ts';
import { LiveWidget } from './LiveWidget.ts';
import { perSecondText } from './PerSecondEarnings.ts';

/** "+8万元" that rises over a lady. It updates its amount even while it is in its pool. */
export class PerSecondRewardTip extends LiveWidget {
  protected listeners() {
    return { [EventController.GAME_DATA_PER_SECOND_EARNINGS]: this.syncEarnings };
  }
  /** Reads the amount once, because the event of this second has just been posted. */
  override onLoad(): void {
    super.onLoad();
    this.syncEarnings(IncomeSecondManager.Instance.AllSecondCount);
  }
  syncEarnings(sum: number): void {
    this.node.child('reward').get(Label).text = `+${perSecondText(sum)}元`;
  }
}

export const perSecondRewardTip: Prefab = () =>
  node('PerSecondRewardTip', { use: [new PerSecondRewardTip()] }, [
    bright('reward', '', 0x7a4a20, { y: 110, size: 34, color: COLOR.gold }),
  ]);
