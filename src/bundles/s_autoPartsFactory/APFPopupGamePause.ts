import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { EaseType } from '#game/TypeManager';

type PauseChoice = 'backLobby' | 'restart' | 'goon';

export class APFPopupGamePause extends BaseUIPopup {
  override easeType = EaseType.None;

  #callback: (choice: PauseChoice) => void = () => {};

  setData(callback: (choice: PauseChoice) => void): void {
    this.#callback = callback;
  }

  @clickSound()
  override click(_event: unknown, choice: PauseChoice | 'close'): void {
    this.close();
    if (choice !== 'close') this.#callback(choice);
  }
}
