import type { Label } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { balanceLines } from '#game/kit/balanceLines';
import { clickSound } from '#game/sound/clickSound';
import { ChapterPopup } from './ChapterPopup.ts';

const WIDEST = 540;

/** The hint that a video has earned. */
export class ChapterTipPopup extends ChapterPopup {
  answerLbl!: Label;

  showAnswer(text: string): void {
    this.answerLbl.text = text;
    balanceLines(this.answerLbl, WIDEST);
  }
  @clickSound()
  onClose(): void {
    this.close();
    EventCenter.postEvent(EventController.HANZI_PAUSE_OVER);
  }
}
