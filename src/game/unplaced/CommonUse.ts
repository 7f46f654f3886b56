import { Component } from '#engine';
import { hostObject } from '../platform/hostObject.ts';
import type { Refusal } from '../platform/hostServices.ts';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import { Tool } from '../platform/Tool.ts';
import { clickSound } from '../sound/clickSound.ts';
import { ePlatformType } from '../TypeManager.ts';

const UNSUPPORTED = -10005;
const tell = (what: string) => (failure: Refusal) => {
  if (failure.code === UNSUPPORTED) Tool.log('暂不支持该功能');
  else Tool.log(what, failure.msg);
};

/** Where the host has a list of the player's favourite games: the button that puts this one on it. */
export class CommonUse extends Component {
  get #host() {
    return PlatformConfig.PlatformType === ePlatformType.KWaiGame ? hostObject('ks') : null;
  }
  override onEnable(): void {
    this.#host?.checkCommonUse?.({
      success: ({ isCommonUse }) => {
        Tool.log('设为常用查询结果为：', isCommonUse);
        if (isCommonUse && this.isValid) this.node.active = false;
      },
      fail: tell('设为常用查询失败'),
    });
  }
  @clickSound()
  click(): void {
    this.#host?.addCommonUse?.({ success: () => Tool.log('设为常用成功'), fail: tell('设为常用失败') });
  }
}
