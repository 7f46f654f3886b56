import type { Lobby } from '../GameLobby.ts';
import type { Guides } from './Guides.ts';

/** Seconds without another panel after which the lobby returns by itself. */
const ALONE = 2;

/** Shows the lobby again if a screen has closed without doing so. */
export class WayBack {
  #alone = 0;

  constructor(
    readonly lobby: Lobby<'inGameLobby' | 'uiList' | 'instFinished' | 'isInFront' | 'notNewStep' | 'backLobbyState'>,
    readonly guides: Guides,
  ) {}

  update(dt: number): void {
    this.#alone = this.#isWaiting && this.lobby.isInFront ? this.#alone + dt : 0;
    if (this.#alone < ALONE) return;
    this.#alone = 0;
    if (this.#isCovered) this.lobby.backLobbyState();
    this.guides.syncForceGuide();
  }
  /** Also true while the columns are missing, which `backLobbyState` reveals. */
  get #isCovered(): boolean {
    const { inGameLobby, notNewStep } = this.lobby;
    return !inGameLobby || !(notNewStep || this.guides.pending);
  }
  get #isWaiting(): boolean {
    const { guides, lobby } = this;
    // the menu is hidden while a story scene plays
    if (!lobby.instFinished || !lobby.uiList.active) return false;
    return this.#isCovered || (!!guides.pending && !guides.isForcing);
  }
}
