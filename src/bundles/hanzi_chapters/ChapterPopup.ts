import { app } from '#engine';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';

const OPENING = 0.5;

/** A popup of the chapter mode. The game is paused while it is open. */
export abstract class ChapterPopup extends BaseUIPopup {
  override onShow(): void {
    super.onShow();
    this.after(OPENING, this.#freeze);
  }
  override onDisable(): void {
    this.resumeGame();
  }
  #freeze = (): void => app.pause(this);
  protected resumeGame(): void {
    this.endTimer(this.#freeze);
    app.resume(this);
  }
}
