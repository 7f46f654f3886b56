import { Component } from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { clickSound } from '../sound/clickSound.ts';
import { ePlatformType } from '../TypeManager.ts';
import { inDouyin, SIDEBAR_SINCE } from './inDouyin.ts';
import { PlatformConfig } from './PlatformConfig.ts';

/** The lobby's button for the sidebar reward. */
export class SidebarBtn extends Component {
  override onEnable(): void {
    if (PlatformConfig.PlatformType === ePlatformType.TTGame) this.node.active = inDouyin(SIDEBAR_SINCE);
  }
  @clickSound()
  click(): void {
    void UIManager.Instance.showUI(PanelDef.P_Douyin);
  }
}
