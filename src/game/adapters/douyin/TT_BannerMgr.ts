import { perRun } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { BannerAds, type HostBanner, type Style } from '../ads/BannerAds.ts';

const APPS = ['Douyin', 'TouTiao'];
const WIDTH = 208;
const HEIGHT = 200;
const SECONDS = 30;

/** Small, in the middle of the lower edge. */
export class TT_BannerMgr extends BannerAds {
  static #instance = perRun(() => new TT_BannerMgr());
  static get Instance(): TT_BannerMgr {
    return TT_BannerMgr.#instance.get();
  }

  protected make(unit: string): HostBanner | null {
    const tt = hostObject('tt');
    if (!tt) return null;
    const { appName, windowWidth, windowHeight } = tt.getSystemInfoSync();
    if (!APPS.includes(appName)) return null;
    const style = { width: WIDTH, top: windowHeight - HEIGHT, left: (windowWidth - WIDTH) / 2 };
    const banner = tt.createBannerAd({ adUnitId: unit, adIntervals: SECONDS, style });
    banner.onResize?.(({ width, height }) => {
      Object.assign(banner.style, { top: windowHeight - height, left: (windowWidth - width) / 2 });
    });
    return banner;
  }
  override Show(unit: string, style?: Style): void {
    if (this.showing !== unit) super.Show(unit, style);
  }
  /** The banner still counts as shown. */
  override tempShow(): void {
    if (this.showing) super.Show(this.showing);
  }
}
