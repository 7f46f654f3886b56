import type { TouchEvent } from '#engine';
import type { GameLobby } from '../GameLobby.ts';

/** The pages of the hall, their swipe, and what the ladies say. */
export class LadyPages {
  constructor(readonly lobby: GameLobby) {}

  checkThirdBgState(): void {}
  syncPageViewBaseInfo(): void {}
  /** A press that counted as a wash. */
  pressed(_event: TouchEvent): void {}
  released(_event: TouchEvent): void {}
  notifyEmployRedDot(_notice: { type: number; display: boolean }): void {}
  ladyEmployStateASync(): void {}
  async changeLadyEmployStateAsync(): Promise<void> {}
}
