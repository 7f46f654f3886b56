import type { Label } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { EventCenter } from '#game/events/EventCenter';
import { PanelDef } from '#game/PanelDef';
import { ChapterPopup } from './ChapterPopup.ts';

/** The hint that a video has earned. */
export class ChapterTipPopup extends ChapterPopup {
  static getUrl = () => PanelDef.P_ChapterTip;

  answerLbl!: Label;

  showAnswer(text: string): void {
    this.answerLbl.text = text;
  }
  @clickSound()
  onClose(): void {
    this.close();
    EventCenter.postEvent('hanzi_pause_over');
  }
}
