import type { Node } from '#engine';
import type { GameLobby } from '../GameLobby.ts';

/** What each menu button opens. */
export class MenuClicks {
  constructor(readonly lobby: GameLobby) {}

  click(_event: { target: Node }, _key: string): void {}
  async breathAnim(_node: Node): Promise<void> {}
}
