import { app, Component, Widget } from '#engine';

/** Keeps a node near the edge of a wide screen's middle part instead of the screen's own edge. */
export class AdaptiveWidget extends Component {
  space = 20;
  isLeftSpace = true;
  fixBgWidth = false;

  override onEnable(): void {
    const widget = this.node.tryGet(Widget);
    if (!widget) return;
    const margin = this.space + Math.max(0, app.visibleWidth - (this.fixBgWidth ? 750 : 1000)) / 2;
    widget[this.isLeftSpace ? 'left' : 'right'] = margin;
    widget.enabled = true;
  }
}
