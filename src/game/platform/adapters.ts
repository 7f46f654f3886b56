import { ePlatformType } from '../TypeManager.ts';
import { tt_Mini } from './douyin/tt_Mini.ts';
import { KS_Mini } from './kuaishou/KS_Mini.ts';
import { MiniPlatform } from './MiniPlatform.ts';
import { Wx_Mini } from './wechat/Wx_Mini.ts';

Object.assign(MiniPlatform.adapters, {
  [ePlatformType.TTGame]: () => new tt_Mini(),
  [ePlatformType.KWaiGame]: () => new KS_Mini(),
  [ePlatformType.WXGame]: () => new Wx_Mini(),
});
