import { installSdk } from '../sdk/install.ts';
import { ePlatformType } from '../TypeManager.ts';
import { AndroidPlatform } from './android/AndroidPlatform.ts';
import { tt_Mini } from './douyin/tt_Mini.ts';
import { KS_Mini } from './kuaishou/KS_Mini.ts';
import { MiniPlatform } from './MiniPlatform.ts';
import { Wx_Mini } from './wechat/Wx_Mini.ts';

/** For places that are more than a browser: what speaks to their services. Comes before the game starts. */
export function connectHost(): void {
  Object.assign(MiniPlatform.adapters, {
    [ePlatformType.TTGame]: () => new tt_Mini(),
    [ePlatformType.KWaiGame]: () => new KS_Mini(),
    [ePlatformType.WXGame]: () => new Wx_Mini(),
    [ePlatformType.Android]: () => AndroidPlatform.Instance(),
  });
  installSdk();
}
