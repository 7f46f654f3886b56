import { Component, clamp, type Node, type Particles, type Point, ticks } from '#engine';
import { random } from '#game/common/chance';
import { BODY, FACE, HOSE, MUZZLE } from './places.ts';

/** Growth of the jet in a sixtieth of a second. */
const STEP = 0.1;
const FOLLOW_SPEED = 16;
export const WATER_SPEED = 1800;
const STREAM_LENGTH = 100;

const besideFace = (y: number) => {
  const { bottom, top } = FACE;
  return y <= bottom || y >= top ? y : y < (bottom + top) / 2 ? bottom : top;
};
/** The nearest point that the jet may hit. */
const onHer = ({ x, y }: Point): Point => ({
  x: clamp(x, BODY.left, BODY.right),
  y: besideFace(clamp(y, BODY.bottom, BODY.top)),
});

/** The hose in the hero's hands. */
export class Hose extends Component {
  nozzle!: Node;
  /** The jet, from the muzzle upwards. */
  water!: Node;
  stream!: Node;
  /** Specks in the jet that show its speed. */
  flow!: Particles;
  /** Where the water hits. */
  hit!: Node;
  drops!: Particles;
  spraying = false;
  #goal: Point = { x: 0, y: -40 };
  #aim: Point = { x: 0, y: -40 };

  get aim(): Point {
    return this.#aim;
  }
  /** A running jet follows the finger gradually. */
  aimAt(place: Point): void {
    this.#goal = onHer(place);
    if (!this.spraying) this.#aim = this.#goal;
  }

  override update(dt: number): void {
    const follow = Math.min(1, dt * FOLLOW_SPEED);
    this.#aim = {
      x: this.#aim.x + (this.#goal.x - this.#aim.x) * follow,
      y: this.#aim.y + (this.#goal.y - this.#aim.y) * follow,
    };
    const shake = this.spraying ? random(-1, 1) : 0;
    const [dx, dy] = [this.#aim.x - HOSE.x, this.#aim.y - HOSE.y];
    this.nozzle.angle = (Math.atan2(dy, dx) * 180) / Math.PI - 90 + shake;
    this.nozzle.setPosition(HOSE.x + shake * 3, HOSE.y - (this.spraying ? 10 : 0));
    this.water.scale = clamp(this.water.scaleX + (this.spraying ? STEP : -STEP) * ticks(), 0, 1);
    const length = Math.hypot(dx, dy) - MUZZLE;
    this.stream.scaleY = length / STREAM_LENGTH;
    this.flow.settings.life = length / WATER_SPEED;
    this.stream.scaleX = 1 + shake * 0.12;
    const arrived = this.spraying && this.water.scaleX > 0.8;
    this.hit.active = arrived;
    this.drops.emitting = arrived;
    this.drops.node.position = this.hit.position = this.#aim;
    this.hit.angle += 47 * ticks();
    this.hit.scale = 0.8 + shake * 0.12;
  }
}
