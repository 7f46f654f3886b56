import { UIManager } from '#game/panels/UIManager';
import type { GameLobby } from '../GameLobby.ts';

/** Seconds alone in the hall after which nobody is going to call the lobby back any more. */
const ALONE = 2;

/** Brings the lobby back when a screen has closed without saying so: nobody is left before a covered hall. */
export class WayBack {
  #alone = 0;

  constructor(readonly lobby: GameLobby) {}

  update(dt: number): void {
    const isAlone = this.lobby.isInFront && !UIManager.Instance.requests.isWaiting;
    this.#alone = this.#isWaiting && isAlone ? this.#alone + dt : 0;
    if (this.#alone < ALONE) return;
    this.#alone = 0;
    if (this.#isCovered) this.lobby.backLobbyState();
    this.lobby.guides.syncForceGuide();
  }
  /** Also true while the columns, which come with the way back, are due. */
  get #isCovered(): boolean {
    const { leaveMask, columns, guides } = this.lobby;
    return leaveMask.active || !(columns.notNewStep || guides.pending);
  }
  get #isWaiting(): boolean {
    const { instFinished, guides, uiList } = this.lobby;
    // without its menu the hall belongs to the story
    return instFinished && uiList.active && (this.#isCovered || (!guides.isForcing && guides.pending !== undefined));
  }
}
