import { Component, Sprite } from '#engine';
import { PlatformConfig } from '#game/platform/PlatformConfig';

/** Shows the sign of the running edition, by which the player finds the game in the host's sidebar. */
export class SidebarBgController extends Component {
  override onLoad(): void {
    this.node.get(Sprite).picture = `p_douyin/texture/${PlatformConfig.fenxconfig().APPID}`;
  }
}
