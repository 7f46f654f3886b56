import { clickSound } from '#game/common/Decorator';
import { EventCenter } from '#game/events/EventCenter';
import { PanelDef } from '#game/PanelDef';
import { EaseType } from '#game/TypeManager';
import { backToList } from './backToList.ts';
import { ChapterPopup } from './ChapterPopup.ts';

/** On the way out of a level: go on, skip it for a video, or leave. */
export class ChapterPausePopup extends ChapterPopup {
  static getUrl = () => PanelDef.P_ChapterPause;
  override easeType = EaseType.None;

  @clickSound()
  override click(_event: unknown, name: string): void {
    if (name === 'onSkip') EventCenter.postEvent('level_skip');
    this.close();
    EventCenter.postEvent('hanzi_pause_over');
    if (name === 'onClose') backToList();
  }
}
