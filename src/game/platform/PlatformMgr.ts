import { after, guarded, warn } from '#engine';
import { perRun } from '../perRun.ts';
import { ePlatformType } from '../TypeManager.ts';
import { type AdAnswer, type AdResult, type MiniBase, NO_AD } from './MiniBase.ts';
import { MiniPlatform } from './MiniPlatform.ts';
import { PlatformConfig } from './PlatformConfig.ts';

/** What the game may ask of its host. */
const FORWARDED = [
  'login',
  'share',
  'sendSaveUserInfo',
  'getSaveUserInfo',
  'interstitialShow',
  'bannerDestroy',
  'bannerCreate',
  'bannerrefreshAD',
  'bannerShow',
  'bannerHide',
  'bannertempHide',
  'bannertempShow',
  'blockADshow',
  'blockADhide',
  'showNativeAD',
  'destroyNativeAD',
  'clickNativeAD',
  'showGamePortalAd',
  'hideGamePortalAd',
  'showCustomAd',
  'loadCustomAd',
  'hideCustomAd',
  'destroyCustomAd',
  'loadGridAd',
  'showGridAd',
  'hideGridAd',
  'destroyGridAd',
  'loadBannerBoxAd',
  'showBannerBoxAd',
  'hideBannerBoxAd',
  'destroyBannerBoxAd',
] as const satisfies (keyof MiniBase)[];

/**
 * The one front to the host: the game never asks where it runs. Without an adapter, as in a desktop browser, requests
 * do nothing and rewarded videos count as watched.
 */
export interface PlatformMgr extends Pick<MiniBase, (typeof FORWARDED)[number]> {}
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the forwarded operations are added right below
export class PlatformMgr {
  static #instance = perRun(() => new PlatformMgr());
  static Instance(): PlatformMgr {
    return PlatformMgr.#instance.get();
  }

  platform: MiniBase | null = null;
  /** A rewarded video was asked for, and the player still waits for it. */
  videoRunning = false;

  init(options: Parameters<MiniBase['init']>[0]): void {
    const { PlatformType } = PlatformConfig;
    if (PlatformType > ePlatformType.Pc && PlatformType < ePlatformType.IOS_WEB)
      this.platform ??= MiniPlatform.Instance;
    else if (PlatformType === ePlatformType.Android) {
      console.log('platform  ANDROID');
      this.platform ??= MiniPlatform.adapters[PlatformType]?.() ?? null;
    }
    // a service that fails costs what it brings, not the whole start
    if (this.platform) guarded('greeting the host', () => this.platform!.init(options));
    else if (PlatformType !== ePlatformType.Pc) warn('主平台初始化失败');
  }
  loadSubpackage(...[name, options]: Parameters<MiniBase['loadSubpackage']>): void {
    if (this.platform) this.platform.loadSubpackage(name, options);
    else options?.success?.();
  }

  /**
   * A rewarded video. `answer` is called exactly once, whatever the adapter does; `late` tells that a video was watched
   * after all that had been given up.
   */
  play_AD(answer: AdAnswer, extra?: object, late?: () => void): void {
    if (!this.platform) return answer(true);
    if (this.videoRunning) return answer(NO_AD);
    this.videoRunning = true;
    let open = true;
    const once = (result: AdResult) => {
      if (open) {
        open = false;
        this.videoRunning = false;
        giveUp();
        answer(result);
      } else if (result === true) late?.();
      // one that could not be had may play all the same
      if (typeof result === 'boolean') late = undefined;
    };
    const giveUp = after(this.platform.longestVideo(), () => once(NO_AD));
    const asked = guarded('rewarded video', () => {
      // hosts go on, whatever the game does with their answer
      this.platform!.play_AD((result) => void guarded('answer to a rewarded video', () => once(result)), extra);
      return true;
    });
    if (!asked) once(NO_AD);
  }

  // ------------------------------------------------------------ no screen uses these at present

  logout(): void {
    this.platform?.logOut();
  }
}

for (const name of FORWARDED)
  PlatformMgr.prototype[name] = function (this: PlatformMgr, ...args: unknown[]) {
    const call = this.platform?.[name] as ((...args: unknown[]) => void) | undefined;
    // a popup that asks for a banner opens and closes all the same
    guarded(`"${name}" of the host`, () => call?.apply(this.platform, args));
  };
