import { app } from '#engine';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { NodeManager } from '#game/panels/NodeManager';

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
  #freeze = (): void => {
    // a loading picture would stay for ever
    if (NodeManager.Instance.isCovered) this.scheduleOnce(this.#freeze, OPENING);
    else app.pause(this);
  };
  protected resumeGame(): void {
    this.unschedule(this.#freeze);
    app.resume(this);
  }
}
