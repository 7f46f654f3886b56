import { Label, node, type Prefab } from '#engine';
import { IncomeSecondManager } from '../data/IncomeSecondManager.ts';
import { EventController } from '../events/EventController.ts';
import { bright, COLOR } from '../kit/style.ts';
import { LiveWidget } from './LiveWidget.ts';
import { perSecondText } from './PerSecondEarnings.ts';

/** "+8万元" that rises over a lady; it knows the latest amount also while it rests in its pool. */
export class PerSecondRewardTip extends LiveWidget {
  protected listeners() {
    return { [EventController.GAME_DATA_PER_SECOND_EARNINGS]: this.syncEarnings };
  }
  /** It enters the scene right after the event of its first second. */
  override onLoad(): void {
    super.onLoad();
    this.syncEarnings(IncomeSecondManager.Instance.AllSecondCount);
  }
  syncEarnings(sum: number): void {
    this.node.child('reward')!.get(Label)!.text = `+${perSecondText(sum)}元`;
  }
}

export const perSecondRewardTip: Prefab = () =>
  node('PerSecondRewardTip', { use: [new PerSecondRewardTip()] }, [
    bright('reward', '', 0x7a4a20, { y: 110, size: 34, color: COLOR.gold }),
  ]);
