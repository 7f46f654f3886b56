import type { Label } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';

type FailChoice = 'relive' | 'quit';

/** The bin is full: a video makes room, or the run is over. */
export class APFPopupGameFail extends BaseUIPopup {
  score!: Label;
  #callback: (choice: FailChoice) => void = () => {};

  setData(score: number, callback: (choice: FailChoice) => void): void {
    this.showScore(score);
    this.#callback = callback;
    void this.playSound('装满');
  }

  /** Parts go on merging behind the popup. */
  showScore(score: number): void {
    this.score.text = `当前分数：${score}`;
  }

  @clickSound()
  override click(_event: unknown, choice: FailChoice): void {
    if (videoComesFirst()) return;
    if (choice === 'quit') return this.#answer(choice);
    askForVideo('video_minigameAPFRelive', () => {
      if (!this.isValid) return false;
      this.#answer(choice);
    });
  }
  #answer(choice: FailChoice): void {
    this.close();
    this.#callback(choice);
  }
}
