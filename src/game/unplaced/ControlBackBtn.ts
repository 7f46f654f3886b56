import { Component } from '#engine';
import { ServerConfig } from '../platform/ServerConfig.ts';

/** A back button that the back end can take away. */
export class ControlBackBtn extends Component {
  override onEnable(): void {
    this.node.active = ServerConfig.Instance.gameconfig.config.showBackBtn;
  }
}
