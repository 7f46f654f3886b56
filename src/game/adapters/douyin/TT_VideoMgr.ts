import { perRun } from '#engine';
import { GameStorage } from '../../data/GameStorage.ts';
import { UIHelp } from '../../panels/UIHelp.ts';
import { hostObject } from '../../platform/hostObject.ts';
import type { AdAnswer } from '../../platform/MiniBase.ts';
import { Tool } from '../../platform/Tool.ts';
import { type HostVideo, VideoMgr } from '../ads/VideoMgr.ts';

/** Every video gets a new ad object; one that cannot be shown is loaded again, once. */
export class TT_VideoMgr extends VideoMgr {
  static #instance = perRun(() => new TT_VideoMgr());
  static get Instance(): TT_VideoMgr {
    return TT_VideoMgr.#instance.get();
  }

  protected override readonly singleUse = true;

  protected make(unit: string): HostVideo {
    return hostObject('tt')!.createRewardedVideoAd({ adUnitId: unit, multiton: true });
  }
  protected async show(unit: string, ad: HostVideo, answer: AdAnswer): Promise<void> {
    try {
      return await this.present(unit, ad);
    } catch {
      Tool.log(' 激励存在异常，尝试2次拉去 ');
    }
    if (!this.isAwaited(unit, answer)) return;
    try {
      await ad.load?.();
    } catch (error) {
      this.report(unit, 'get', false);
      UIHelp.showTip('拉取失败,请再次尝试!');
      throw error;
    }
    this.report(unit, 'get', true);
    if (!this.isAwaited(unit, answer)) return;
    try {
      await this.present(unit, ad);
    } catch (error) {
      this.report(unit, 'show', false);
      throw error;
    }
  }
  protected override answered(_unit: string, watched: boolean): void {
    this.tellEnd(watched);
  }
  protected override report(unit: string, action: 'get' | 'show' | 'finish', ok: boolean): void {
    const side = action === 'finish' && ok ? { listab: GameStorage.Instance.getTwoSidesConfig() } : {};
    super.report(unit, action, ok, side);
  }
}
