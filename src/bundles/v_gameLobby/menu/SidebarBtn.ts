import { Component } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { inDouyin, SIDEBAR_SINCE } from '#game/platform/inDouyin';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { clickSound } from '#game/sound/clickSound';
import { ePlatformType } from '#game/TypeManager';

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
