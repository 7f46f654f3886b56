import type { GameLobby } from '../GameLobby.ts';

/** The three forced guides of a new player. */
export class Guides {
  constructor(readonly lobby: GameLobby) {}

  syncForceGuide(): void {}
  gameUpgradeGuide(): void {}
  gameEmployLadyGuide(): void {}
  gameChallengeGuide(): void {}
}
