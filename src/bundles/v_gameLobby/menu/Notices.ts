import type { GameLobby } from '../GameLobby.ts';

/** The phone, the television and the task hint. */
export class Notices {
  constructor(readonly lobby: GameLobby) {}

  initMailMessageState(): void {}
  checkMessage(_state: string): void {}
  syncTvState(): void {}
  syncTaskBar(): void {}
}
