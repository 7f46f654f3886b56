import { app } from '#engine';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';

const OPENING = 0.5;

/** A popup of the chapter mode: once it is open, the whole game stands still until it goes. */
export abstract class ChapterPopup extends BaseUIPopup {
  override onShow(): void {
    super.onShow();
    this.scheduleOnce(this.#freeze, OPENING);
  }
  override onDisable(): void {
    this.resumeGame();
  }
  #freeze = (): void => app.pause(this);
  protected resumeGame(): void {
    this.unschedule(this.#freeze);
    app.resume(this);
  }
}
