import type { GameLobby } from '../GameLobby.ts';

/** Seconds without another panel after which the lobby returns by itself. */
const ALONE = 2;

/** Shows the lobby again if a screen has closed without doing so. */
export class WayBack {
  #alone = 0;

  constructor(readonly lobby: GameLobby) {}

  update(dt: number): void {
    this.#alone = this.#isWaiting && this.lobby.isInFront ? this.#alone + dt : 0;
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
    // without its menu a story scene is playing
    return instFinished && uiList.active && (this.#isCovered || (!guides.isForcing && guides.pending !== undefined));
  }
}
