import { type Node, type RichText, wallClock } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { offer } from '#game/kit/offer';
import { clickSound } from '#game/sound/clickSound';
import { leaveLevel } from './backToList.ts';
import { ChapterPopup } from './ChapterPopup.ts';

/** The time is up: the player gets more for a video, or gives up. */
export class ChapterAddTimePopup extends ChapterPopup {
  override letsFinish = true;

  addTime!: RichText;
  giveupBtn!: Node;

  /** It comes in the last hurry: a touch that was still meant for the level would throw the whole attempt away. */
  override onShow(): void {
    super.onShow();
    void offer(wallClock, [this.giveupBtn]);
  }
  setData(seconds: number): void {
    this.addTime.text = `<color=#9A5E4C>看视频可以增加</c><color=#1D82FF>${seconds}秒</color><color=#9A5E4C>时间</c>`;
  }
  @clickSound()
  override click(_event: unknown, name: 'addtime' | 'giveup'): void {
    if (name === 'addtime') {
      // the main view hides the popup after the video
      this.resumeGame();
      EventCenter.postEvent(EventController.LEVEL_ADDTIME);
    } else if (name === 'giveup') {
      this.close();
      leaveLevel();
    }
  }
}
