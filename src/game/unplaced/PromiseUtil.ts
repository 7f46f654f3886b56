import { gameClock } from '#engine';

export class PromiseUtil {
  static wait = gameClock.wait;
}
