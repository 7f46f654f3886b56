import { gameClock, guarded, perRun, warn } from '#engine';
import { ePlatformType } from '../TypeManager.ts';
import { type AdAnswer, type AdResult, type MiniBase, NO_AD } from './MiniBase.ts';
import { MiniPlatform } from './MiniPlatform.ts';
import { PlatformConfig } from './PlatformConfig.ts';

/** Calls that are passed on to the adapter. */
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
 * The game's interface to its host, whichever it is. Without an adapter, as in a desktop browser, requests do nothing
 * and rewarded videos count as watched.
 */
export interface PlatformMgr extends Pick<MiniBase, (typeof FORWARDED)[number]> {}
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the forwarded operations are added right below
export class PlatformMgr {
  static #instance = perRun(() => new PlatformMgr());
  static Instance(): PlatformMgr {
    return PlatformMgr.#instance.get();
  }

  platform: MiniBase | null = null;
  /** True while the player waits for a rewarded video. */
  videoRunning = false;

  init(options: Parameters<MiniBase['init']>[0]): void {
    const { PlatformType } = PlatformConfig;
    if (PlatformType > ePlatformType.Pc && PlatformType < ePlatformType.IOS_WEB)
      this.platform ??= MiniPlatform.Instance;
    else if (PlatformType === ePlatformType.Android) {
      console.log('platform  ANDROID');
      this.platform ??= MiniPlatform.adapters[PlatformType]?.() ?? null;
    }
    // a failing service must not stop the start
    if (this.platform) guarded('greeting the host', () => this.platform!.init(options));
    else if (PlatformType !== ePlatformType.Pc) warn('主平台初始化失败');
  }
  loadSubpackage(...[name, options]: Parameters<MiniBase['loadSubpackage']>): void {
    if (this.platform) this.platform.loadSubpackage(name, options);
    else options?.success?.();
  }

  /**
   * Shows a rewarded video. `answer` is called exactly once, whatever the adapter does. `late` is called if a video
   * that was given up has been watched after all.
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
      // a video may still play after the host has reported an error
      if (typeof result === 'boolean') late = undefined;
    };
    const giveUp = gameClock.after(this.platform.longestVideo(), () => once(NO_AD));
    const asked = guarded('rewarded video', () => {
      // errors of the game must not reach the host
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
    // a failing banner must not keep a popup from opening or closing
    guarded(`"${name}" of the host`, () => call?.apply(this.platform, args));
  };
