import { Component } from '#engine';
import { ePlatformType } from '../TypeManager.ts';
import { PlatformConfig } from './PlatformConfig.ts';

/** Shows its node only on the hosts ticked here. */
export class ComPlatshow extends Component {
  wxshow = false;
  kwaishow = false;
  ttshow = false;
  qqshow = false;
  pcshow = false;
  opposhow = false;
  vivoshow = false;
  iosWeb = false;
  zfbshow = false;

  override onEnable(): void {
    const shown: Partial<Record<ePlatformType, boolean>> = {
      [ePlatformType.WXGame]: this.wxshow,
      [ePlatformType.TTGame]: this.ttshow,
      [ePlatformType.KWaiGame]: this.kwaishow,
      [ePlatformType.QQGame]: this.qqshow,
      [ePlatformType.Pc]: this.pcshow,
      [ePlatformType.VIVOGame]: this.vivoshow,
      [ePlatformType.OPPOGame]: this.opposhow,
      [ePlatformType.IOS_WEB]: this.iosWeb,
      [ePlatformType.ZFBGame]: this.zfbshow,
    };
    if (shown[PlatformConfig.PlatformType]) this.node.opacity = 255;
    else this.node.active = false;
  }
}
