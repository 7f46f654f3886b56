import { app, Component } from '#engine';
import { CEILING, WIDEST } from './places.ts';

/** Puts ceiling and sides of the bin to the edges of the screen; the floor stays. */
export class APFColliderWallAdapt extends Component {
  override onEnable(): void {
    app.events.on('resize', this.#fit, this);
    this.nextFrame(() => this.#fit());
    console.log('检测适配信息：', app.visibleWidth / 2, app.visibleHeight / 2);
  }
  override onDisable(): void {
    app.events.offTarget(this);
  }
  #fit(): void {
    const half = Math.min(app.visibleWidth / 2, WIDEST);
    this.node.child('topwall').y = app.visibleHeight / 2 - CEILING;
    this.node.child('leftwall').x = -half;
    this.node.child('rightwall').x = half;
  }
}
