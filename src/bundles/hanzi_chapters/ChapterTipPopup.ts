import type { Label } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { evenLines } from '#game/common/evenLines';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ChapterPopup } from './ChapterPopup.ts';

const WIDEST = 540;

/** The hint that a video has earned. */
export class ChapterTipPopup extends ChapterPopup {
  answerLbl!: Label;

  showAnswer(text: string): void {
    this.answerLbl.text = text;
    evenLines(this.answerLbl, WIDEST);
  }
  @clickSound()
  onClose(): void {
    this.close();
    EventCenter.postEvent(EventController.HANZI_PAUSE_OVER);
  }
}
