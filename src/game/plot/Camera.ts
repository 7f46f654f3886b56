import { app, Component, clamp, stopTweens, tween } from '#engine';

/** Half of a backdrop. */
const EDGE = { x: 500, y: 817 };
/** Height at which people stand in front of the backdrop. */
const GROUND = -412;

/** Moves and enlarges the node that holds a scene, so that it shows a part of it and nothing beyond the backdrop. */
export class Camera extends Component {
  /** Share of the screen below the people's feet. */
  below = 0.125;
  #x = 0;
  #zoom = 1;

  override onLoad(): void {
    app.events.on('resize', this.#jump, this);
  }
  override onDestroy(): void {
    app.events.offTarget(this);
  }

  /** Centres `x`, as far as the backdrop allows. */
  look(x: number, zoom: number, seconds = 0.5): void {
    this.#x = x;
    this.#zoom = zoom;
    stopTweens(this.node);
    if (seconds) tween(this.node).to(seconds, this.#shot, 'sineInOut').start();
    else this.#jump();
  }
  #jump(): void {
    stopTweens(this.node);
    this.node.set(this.#shot);
  }
  get #shot() {
    const { visibleWidth: width, visibleHeight: height } = app;
    const scale = Math.max(this.#zoom, width / 2 / EDGE.x, height / 2 / EDGE.y);
    const within = (value: number, most: number) => clamp(value, -most, most);
    return {
      x: within(-this.#x * scale, EDGE.x * scale - width / 2),
      y: within(height * (this.below - 0.5) - GROUND * scale, EDGE.y * scale - height / 2),
      scale,
    };
  }
}
