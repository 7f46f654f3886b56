import { perRun } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { Tool } from '../../platform/Tool.ts';
import { type HostVideo, VideoMgr } from '../ads/VideoMgr.ts';

/** One ad object serves again and again, until it fails. */
export class KS_VideoMgr extends VideoMgr {
  static #instance = perRun(() => new KS_VideoMgr());
  static get Instance(): KS_VideoMgr {
    return KS_VideoMgr.#instance.get();
  }

  protected override readonly silentEnd = true;

  protected make(unit: string): HostVideo | null {
    const ad = hostObject('ks')!.createRewardedVideoAd({ adUnitId: unit });
    Tool.log(ad ? '激励广告组件获取成功' : '激励广告组件获取失败');
    return ad;
  }
  protected async show(unit: string, ad: HostVideo): Promise<void> {
    try {
      await this.present(unit, ad);
    } catch (error) {
      this.report(unit, 'show', false);
      throw error;
    }
  }
}
