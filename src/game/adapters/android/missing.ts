import type { MiniBase } from '../../platform/MiniBase.ts';

const MISSING = [
  ...['login', 'loginCallBack', 'logOut', 'logOutCallBack', 'share', 'shareCallBack', 'playAdCallBack', 'banner'],
  ...['onResume', 'onPause', 'onDestroy', 'sendSaveUserInfo', 'getSaveUserInfo', 'loadSubpackage'],
  ...['bannerDestroy', 'bannerCreate', 'bannerrefreshAD', 'bannertempHide', 'bannertempShow'],
  ...['blockADshow', 'blockADhide', 'hideGamePortalAd'],
  ...['showCustomAd', 'loadCustomAd', 'hideCustomAd', 'destroyCustomAd'],
  ...['loadGridAd', 'showGridAd', 'hideGridAd', 'destroyGridAd'],
  ...['loadBannerBoxAd', 'showBannerBoxAd', 'hideBannerBoxAd', 'destroyBannerBoxAd'],
] as const satisfies (keyof MiniBase)[];

/** Makes calls that the shell doesn't support throw. Otherwise a caller would wait for an answer for ever. */
export function throwOnMissing(adapter: { prototype: MiniBase }): void {
  for (const name of MISSING)
    adapter.prototype[name] = () => {
      throw new Error('Method not implemented.');
    };
}
