import { app, Component } from '#engine';

/** The mascot's hall is never wider than this to each side. */
const WIDEST = 500;

/** Puts the four walls to the edges of the screen. */
export class AdaptDawuwuWall extends Component {
  override onEnable(): void {
    app.events.on('resize', this.#fit, this);
    this.nextFrame(() => this.#fit());
  }
  override onDisable(): void {
    app.events.offTarget(this);
  }
  #fit(): void {
    const [x, y] = [Math.min(WIDEST, app.visibleWidth / 2), app.visibleHeight / 2];
    this.node.child('topwall').y = y;
    this.node.child('bottomwall').y = -y;
    this.node.child('leftwall').x = -x;
    this.node.child('rightwall').x = x;
  }
}
