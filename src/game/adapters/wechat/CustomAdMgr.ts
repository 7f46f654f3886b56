import { perRun } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { Tool } from '../../platform/Tool.ts';
import type { Style } from '../ads/BannerAds.ts';
import { FloatingAds, type HostFloatingAd } from './FloatingAds.ts';

/** Ads that the host lays out. One that fails is created anew the next time. */
export class CustomAdMgr extends FloatingAds<[style?: Style, seconds?: number]> {
  static #instance = perRun(() => new CustomAdMgr());
  static get Instance(): CustomAdMgr {
    return CustomAdMgr.#instance.get();
  }
  override async Show(unit: string, style?: Style, seconds?: number): Promise<void> {
    if (this.open.has(unit)) return Tool.log('显示中');
    await super.Show(unit, style, seconds);
  }
  protected make(unit: string, { left, top, width }: Style = {}, seconds = 120): HostFloatingAd {
    const options = { adUnitId: unit, adIntervals: seconds, style: { left, top, width } };
    const ad: HostFloatingAd = hostObject('wx')!.createCustomAd(options);
    ad.onError((error) => {
      Tool.log('原生模板广告加载错误', JSON.stringify(error));
      this.Destroy(unit);
    });
    const gone = () => void this.open.delete(unit);
    ad.onClose?.(gone);
    ad.onHide?.(gone);
    return ad;
  }
}
