import { perRun } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { InterstitialAds } from '../ads/InterstitialAds.ts';

const APPS = ['Toutiao', 'Douyin'];

export class TT_InterstitialMgr extends InterstitialAds {
  static #instance = perRun(() => new TT_InterstitialMgr());
  static get Instance(): TT_InterstitialMgr {
    return TT_InterstitialMgr.#instance.get();
  }
  protected make(unit: string) {
    const tt = hostObject('tt');
    return tt && APPS.includes(tt.getSystemInfoSync().appName) ? tt.createInterstitialAd({ adUnitId: unit }) : null;
  }
}
