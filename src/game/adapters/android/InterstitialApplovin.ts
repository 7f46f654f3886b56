import { perRun } from '#engine';
import { callJava } from './callJava.ts';

export class InterstitialApplovin {
  static #instance = perRun(() => new InterstitialApplovin());
  static Instance(): InterstitialApplovin {
    return InterstitialApplovin.#instance.get();
  }
  readonly classJavaName = 'applovin/Interstitials/IntersActivity';
  IsReady = false;

  show(): void {
    callJava(this.classJavaName, 'ShowAd', '(I)V', 500);
  }

  // ------------------------------------------------------------ no screen uses these at present

  showWithGameName(game: string): void {
    callJava(this.classJavaName, 'ShowAdWithGameName', '(Ljava/lang/String;)V', game);
  }
  Ready(): void {
    this.IsReady = callJava(this.classJavaName, 'IsReady', '()Ljava/lang/String;') === 'true';
  }
}
