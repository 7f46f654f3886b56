import type { Label, Node } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import { eHanziEnterType } from '#game/TypeManager';
import { unitConversion } from '#game/tables/units';
import { backToList, leaveLevel } from './backToList.ts';
import { ChapterPopup } from './ChapterPopup.ts';
import { prizeOf } from './prize.ts';

/** A level is won: the prize, and where to go from here. */
export class ChapterWinPopup extends ChapterPopup {
  rewardLabel!: Label;
  onNextBtn!: Node;
  /** Back to the message that sent the player here. */
  onBackBtn!: Node;

  /** Shows the prize, which is paid already. */
  setData(completed: boolean, completedCount: number, enterType: eHanziEnterType): void {
    const text = unitConversion(prizeOf(completed, completedCount));
    this.rewardLabel.text = text;
    UIHelp.showTip(`恭喜获得${text}`);
    GameEvent.sendEvent('hanzi_winChapter');
    this.onNextBtn.active = enterType === eHanziEnterType.ChapterList;
    this.onBackBtn.active = enterType === eHanziEnterType.Mail;
  }
  @clickSound()
  override click(_event: unknown, name: 'onSkip' | 'onClose' | 'onBack'): void {
    if (name === 'onSkip') EventCenter.postEvent(EventController.LEVEL_NEXT);
    if (name === 'onClose') EventCenter.postEvent(EventController.HANZI_PAUSE_OVER);
    this.close();
    if (name === 'onBack') leaveLevel();
    if (name === 'onClose') backToList();
  }
}
