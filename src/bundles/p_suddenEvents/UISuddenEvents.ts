import type { ControlEvent, Label } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';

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
