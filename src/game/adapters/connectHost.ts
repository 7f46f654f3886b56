import { MiniPlatform } from '../platform/MiniPlatform.ts';
import { ePlatformType } from '../TypeManager.ts';
import { AndroidPlatform } from './android/AndroidPlatform.ts';
import { tt_Mini } from './douyin/tt_Mini.ts';
import { KS_Mini } from './kuaishou/KS_Mini.ts';
import { installSdk } from './sdk/install.ts';
import { Wx_Mini } from './wechat/Wx_Mini.ts';

/**
 * Registers the adapters of the mini-game hosts and the Android shell. Called there before the game starts, not in a
 * browser.
 */
export function connectHost(): void {
  Object.assign(MiniPlatform.adapters, {
    [ePlatformType.TTGame]: () => new tt_Mini(),
    [ePlatformType.KWaiGame]: () => new KS_Mini(),
    [ePlatformType.WXGame]: () => new Wx_Mini(),
    [ePlatformType.Android]: () => AndroidPlatform.Instance(),
  });
  installSdk();
}
