import { perRun } from '#engine';
import { GameStorage } from '../../data/GameStorage.ts';
import { EventCenter } from '../../events/EventCenter.ts';
import { UIHelp } from '../../panels/UIHelp.ts';
import { hostObject } from '../../platform/hostObject.ts';
import { type AdAnswer, NO_AD } from '../../platform/MiniBase.ts';
import { MiniPlatform } from '../../platform/MiniPlatform.ts';
import { Tool } from '../../platform/Tool.ts';
import { type HostVideo, VideoMgr } from '../ads/VideoMgr.ts';

enum Outcome {
  Shown = 1,
  ClosedEarly = 3,
  Watched = 4,
  Failed = 5,
  Shared = 6,
}
/** When a video is loaded, the host may ask for a share in its place. */
interface WxVideo extends HostVideo {
  videoid: string;
  shareValue?: number;
  rewardValue?: number;
  onLoad(heard: (strategy?: { errMsg?: string; shareValue?: number; rewardValue?: number }) => void): void;
  reportShareBehavior?(what: {
    operation: Outcome;
    strategy: number;
    adunit: string;
    scenelD: number;
    currentShow?: number;
    inviteUser?: string;
    shareValue?: number;
    rewardValue?: number;
  }): void;
}

/** Keeps the ad object, and loads the next video as soon as one has ended. */
export class WX_VideoMgr extends VideoMgr {
  static #instance = perRun(() => new WX_VideoMgr());
  static Instance(): WX_VideoMgr {
    return WX_VideoMgr.#instance.get();
  }

  override playvideo(unit: string, extra: object | undefined, answer: AdAnswer): void {
    Tool.log('playvideo:', this._showing);
    if (this._showing) answer(NO_AD);
    else super.playvideo(unit, extra, answer);
  }
  protected make(unit: string): HostVideo {
    const made = hostObject('wx')!.createRewardedVideoAd({ adUnitId: unit, multiton: true });
    const ad: WxVideo = Object.assign(made, { videoid: unit });
    ad.onLoad?.((strategy) => {
      if (!strategy) return;
      ad.shareValue = strategy.shareValue;
      ad.rewardValue = strategy.rewardValue;
      EventCenter.postEvent(unit);
    });
    return ad;
  }

  async loadvideo(unit: string): Promise<WxVideo> {
    const ad = this.Create(unit) as WxVideo;
    if (ad.shareValue === 1 || ad.rewardValue === 1) return ad;
    try {
      await ad.load?.();
    } catch (error) {
      this.report(unit, 'get', false);
      throw error;
    }
    this.report(unit, 'get', true);
    return ad;
  }
  #preload(unit: string): void {
    this.loadvideo(unit).catch((error) => Tool.log('loaderr++++++++++++++:', error));
  }

  protected async show(unit: string, _ad: HostVideo, answer: AdAnswer): Promise<void> {
    const ad = await this.loadvideo(unit);
    if (!this.isAwaited(unit, answer)) return;
    if (ad.shareValue === 1) return this.#share(unit, ad);
    try {
      await this.present(unit, ad);
    } catch (error) {
      this.report(unit, 'show', false);
      this.#forgetStrategy(ad);
      throw error;
    }
    this.reportRewardBehavior(ad, Outcome.Shown);
  }
  #share(unit: string, ad: WxVideo): void {
    MiniPlatform.Instance.shareAppMessage((ok) => {
      // `false` would say that a video was closed early
      this.answer(unit, ok || NO_AD);
      if (!ok) return UIHelp.showTip('分享失败，再试试');
      this.reportShareBehavior(ad);
      this.#preload(unit);
    });
  }
  protected override failed(unit: string, code: number): void {
    const ad = this._rewardVideoAd.get(unit) as WxVideo;
    this.backToGame();
    this.reportRewardBehavior(ad, Outcome.Failed);
    // before the answer, which may ask for the next video
    this.#forgetStrategy(ad);
    this.answer(unit, code);
  }
  /** Forgets what the host asked for with this video, so that the next request loads another one. */
  #forgetStrategy(ad: WxVideo): void {
    ad.shareValue = ad.rewardValue = undefined;
  }
  protected override answered(unit: string, watched: boolean): void {
    const ad = this._rewardVideoAd.get(unit) as WxVideo;
    this.reportRewardBehavior(ad, watched ? Outcome.Watched : Outcome.ClosedEarly);
    this.tellEnd(watched);
    this.#forgetStrategy(ad);
    this.#preload(unit);
  }

  // ------------------------------------------------------------ reports to the host

  reportRewardBehavior(ad: WxVideo, operation: Outcome): void {
    if (!ad.rewardValue) return;
    const { videoid, shareValue, rewardValue } = ad;
    const what = { operation, currentShow: 0, strategy: 1, adunit: videoid, scenelD: 1, shareValue, rewardValue };
    ad.reportShareBehavior?.(what);
    Tool.log('Reward上报:', operation);
  }
  reportShareBehavior(ad: WxVideo): void {
    if (!ad.shareValue) return;
    const { openId } = GameStorage.Instance;
    const what = { operation: Outcome.Shared, inviteUser: openId, strategy: 1, adunit: ad.videoid, scenelD: 1 };
    ad.reportShareBehavior?.({ ...what, shareValue: 1, rewardValue: 0 });
    Tool.log('Share上报:', Outcome.Shared);
    this.#forgetStrategy(ad);
    this.destroy(ad.videoid);
  }
}
