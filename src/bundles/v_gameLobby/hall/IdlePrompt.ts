import { pace } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import type { Lobby } from '../GameLobby.ts';

const IDLE = 10;

/** Invites a player who does nothing to wash. */
export class IdlePrompt {
  /** Seconds without a tap. */
  washTime = 0;

  constructor(readonly lobby: Lobby<'leavePrompt' | 'uiList' | 'isFreeToWash' | 'notNewStep'>) {}

  onTouchEnd(): void {
    this.washTime = 0;
  }
  update(dt: number): void {
    const { leavePrompt, uiList, isFreeToWash, notNewStep } = this.lobby;
    // the menu is hidden while a scene plays
    const waiting = isFreeToWash && uiList.active && notNewStep && !GlobalData.AutoClicking;
    if (waiting) this.washTime += dt;
    // taps elsewhere count, too
    this.washTime = Math.min(this.washTime, pace.rest);
    leavePrompt.opacity = waiting && this.washTime >= IDLE ? 255 : 0;
  }
}
