import { perRun } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { Tool } from '../../platform/Tool.ts';
import { BannerAds, type HostBanner, type Style } from '../ads/BannerAds.ts';

const SHAPE = 9 / 16;
const SECONDS = 90;

/** Banners at the lower edge, as wide as requested. */
export class BannerMgr extends BannerAds {
  static #instance = perRun(() => new BannerMgr());
  static get Instance(): BannerMgr {
    return BannerMgr.#instance.get();
  }

  protected make(unit: string, asked?: Style): HostBanner | null {
    const wx = hostObject('wx');
    const width = (asked ?? this.rects.get(unit))?.width;
    if (!wx || width === undefined) {
      if (wx) console.error('BannerMgr Create no rect !');
      return null;
    }
    const { windowWidth, windowHeight } = wx.getSystemInfoSync();
    const style = { width, top: windowHeight - width * SHAPE, left: (windowWidth - width) / 2 };
    const banner = wx.createBannerAd({ adUnitId: unit, adIntervals: SECONDS, style });
    banner.onError?.((error) => Tool.log('onError', error));
    banner.onResize?.(({ height }) => {
      banner.style.top = windowHeight - height;
    });
    return banner;
  }
}
