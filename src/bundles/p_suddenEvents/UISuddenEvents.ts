import type { ControlEvent, Label } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { askForVideo } from '#game/common/videos';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';

/** Announces a sudden event. No screen opens it yet: its events are still to be written. */
export class UISuddenEvents extends BaseUIPopup {
  infoLabel!: Label;

  setData(): void {}

  @clickSound()
  override click({ target }: ControlEvent): void {
    if (target.name === 'nizhuanBtn') askForVideo('video_Event_nizhuan', () => {});
    else this.close();
  }
}
