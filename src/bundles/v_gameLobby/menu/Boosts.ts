import type { GameLobby } from '../GameLobby.ts';

/** The auto-wash robot, the tap multiplier and the badge of the income multiple. */
export class Boosts {
  constructor(readonly lobby: GameLobby) {}

  perSecondUpdate(_dt: number): void {}
  async autoClick(): Promise<void> {}
  creAutoMachine(): void {}
  /** Each frame of the shown lobby. */
  moveRobot(_dt: number): void {}
  syncAutoWashing(): void {}
  autoWashOverState(): void {}
  syncAutoClickCd(_seconds: number): void {}
  syncDotterMulitiple(): void {}
  syncMultipleState(): void {}
  syncMultipleCd(_seconds: number): void {}
}
