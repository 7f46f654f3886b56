import { UIManager } from '#game/panels/UIManager';
import { LayerType } from '#game/TypeManager';
import type { GameLobby } from '../GameLobby.ts';

/** Seconds alone in the hall after which nobody is going to call the lobby back any more. */
const ALONE = 2;
const IN_FRONT = [LayerType.FreeView, LayerType.PlotView, LayerType.OnHook, LayerType.Popup, LayerType.Transition];

/** Brings the lobby back when a screen has closed without saying so: nobody is left before a covered hall. */
export class WayBack {
  #alone = 0;

  constructor(readonly lobby: GameLobby) {}

  update(dt: number): void {
    const manager = UIManager.Instance;
    const busy =
      manager.readyUI || this.lobby.menu.isOpening || IN_FRONT.some((layer) => manager.getFaceUIByType(layer));
    this.#alone = this.#isWaiting && !busy ? this.#alone + dt : 0;
    if (this.#alone < ALONE) return;
    this.#alone = 0;
    if (this.#isCovered) this.lobby.backLobbyState();
    this.lobby.syncForceGuide();
  }
  /** Also true while the columns, which come with the way back, are due. */
  get #isCovered(): boolean {
    const { leaveMask, notNewStep, guides } = this.lobby;
    return leaveMask.active || !(notNewStep || guides.pending);
  }
  get #isWaiting(): boolean {
    const { instFinished, isForcing, guides, uiList } = this.lobby;
    // without its menu the hall belongs to the story
    return instFinished && uiList.active && (this.#isCovered || (!isForcing && guides.pending !== undefined));
  }
}
