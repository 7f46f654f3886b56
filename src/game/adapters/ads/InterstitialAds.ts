import { warn } from '#engine';
import { Tool } from '../../platform/Tool.ts';

interface HostInterstitial {
  load(): Promise<unknown>;
  show(): Promise<unknown> | void;
  destroy?(): void;
  onClose(heard: () => void): void;
}

/** Interstitial ads: each is shown once, as soon as it has loaded, and one at a time. */
export abstract class InterstitialAds {
  interstitialAd: HostInterstitial | null = null;

  init(): void {}
  protected abstract make(unit: string): HostInterstitial | null;

  async show(unit: string): Promise<void> {
    this.close();
    const ad = this.make(unit);
    if (!ad) return;
    this.interstitialAd = ad;
    const close = () => {
      if (this.interstitialAd === ad) this.close();
    };
    ad.onClose(close);
    try {
      await ad.load();
      if (this.interstitialAd !== ad) return;
      Tool.log('插屏拉取成功');
      await ad.show();
    } catch (error) {
      warn('插屏拉取失败', error);
      close();
    }
  }
  close(): void {
    const ad = this.interstitialAd;
    this.interstitialAd = null;
    ad?.destroy?.();
  }
}
