import { perRun } from '#engine';
import { callJava } from './callJava.ts';

export class BannerApplovin {
  static #instance = perRun(() => new BannerApplovin());
  static Instance(): BannerApplovin {
    return BannerApplovin.#instance.get();
  }
  readonly classJavaName = 'applovin/Banners/BanActivity';

  show(): void {
    callJava(this.classJavaName, 'ShowAd', '(I)V', 500);
  }
  hide(): void {
    callJava(this.classJavaName, 'HideAd', '(I)V', 500);
  }
}
