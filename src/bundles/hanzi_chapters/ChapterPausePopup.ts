import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { clickSound } from '#game/sound/clickSound';
import { EaseType } from '#game/TypeManager';
import { backToList } from './backToList.ts';
import { ChapterPopup } from './ChapterPopup.ts';

/** On the way out of a level: go on, skip it for a video, or leave. */
export class ChapterPausePopup extends ChapterPopup {
  override easeType = EaseType.None;

  @clickSound()
  override click(_event: unknown, name: 'onSkip' | 'onClose' | 'onBack'): void {
    if (name === 'onSkip') EventCenter.postEvent(EventController.LEVEL_SKIP);
    this.close();
    EventCenter.postEvent(EventController.HANZI_PAUSE_OVER);
    if (name === 'onClose') backToList();
  }
}
