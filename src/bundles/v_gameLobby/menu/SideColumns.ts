import type { GameLobby } from '../GameLobby.ts';

/** The columns of buttons at both sides and the mascot, which come once the guides are done. */
export class SideColumns {
  constructor(readonly lobby: GameLobby) {}

  leftUISyncState(): void {}
  rightUISyncState(): void {}
  dawuwuSyncState(_show: boolean): void {}
}
