import { gameTime } from '#engine';

export class PromiseUtil {
  /** Game time, which stands still while the game is paused. */
  static wait(seconds: number): Promise<void> {
    return gameTime(seconds);
  }
}
