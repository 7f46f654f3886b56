import { perRun } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { InterstitialAds } from '../ads/InterstitialAds.ts';

export class InterstitialMgr extends InterstitialAds {
  static #instance = perRun(() => new InterstitialMgr());
  static get Instance(): InterstitialMgr {
    return InterstitialMgr.#instance.get();
  }
  protected make(unit: string) {
    return hostObject('wx')?.createInterstitialAd({ adUnitId: unit }) ?? null;
  }
}
