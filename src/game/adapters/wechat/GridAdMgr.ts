import { perRun } from '#engine';
import { EventCenter } from '../../events/EventCenter.ts';
import { EventDefine } from '../../events/EventDefine.ts';
import { hostObject } from '../../platform/hostObject.ts';
import { Tool } from '../../platform/Tool.ts';
import { adUnits } from '../ads/adUnit.ts';
import type { Style } from '../ads/BannerAds.ts';
import { FloatingAds, type HostFloatingAd } from './FloatingAds.ts';

/** A box of other games. */
export class GridAdMgr extends FloatingAds<[style?: Style, count?: number, theme?: string]> {
  static #instance = perRun(() => new GridAdMgr());
  static get Instance(): GridAdMgr {
    return GridAdMgr.#instance.get();
  }
  protected make(unit: string, { left, top, width }: Style = {}, count = 5, theme = 'black'): HostFloatingAd {
    const style = { left, top, width, opacity: 0.8 };
    const options = { adUnitId: unit, adTheme: theme, gridCount: count, style, adIntervals: 120 };
    const ad: HostFloatingAd = hostObject('wx')!.createGridAd(options);
    ad.onError((error) => {
      Tool.log('格子广告加载错误', JSON.stringify(error), unit);
      EventCenter.postEvent(EventDefine.EVENT_CHANGE_CUSTOM, Math.max(adUnits('GridAd').indexOf(unit), 0));
    });
    return ad;
  }
}
