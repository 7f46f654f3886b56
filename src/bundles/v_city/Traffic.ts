import { Component, type Node } from '#engine';
import { random } from '#game/common/chance';
import { depthOf, onMap } from './map.ts';

/** Cells between the middle of a street and a lane. */
const LANE = 0.28;
/** Cells on both sides of the screen's middle, as far as tablets see. */
const REACH = 14;

interface Cab {
  node: Node;
  /** The street's cell. */
  street: number;
  /** Cells a second, negative on the way up to the left. */
  speed: number;
  /** Position along the street, 0 where the street crosses the middle of the screen. */
  at: number;
}

/** Cars on parallel streets, each in its own lane, so that they never meet. */
export class Traffic extends Component {
  cabs: Cab[] = [];

  join(node: Node, street: number, speed: number): void {
    const at = random(-REACH, REACH);
    this.cabs.push({ node, street, speed, at });
    this.#drive(this.cabs.at(-1)!, 0);
  }
  override update(dt: number): void {
    for (const cab of this.cabs) this.#drive(cab, dt);
  }
  #drive(cab: Cab, dt: number): void {
    cab.at += cab.speed * dt;
    if (Math.abs(cab.at) > REACH) cab.at = -Math.sign(cab.speed) * REACH;
    const gx = cab.street + cab.at;
    const gy = cab.street + Math.sign(cab.speed) * LANE;
    cab.node.position = onMap(gx, gy);
    cab.node.zIndex = depthOf(gx, gy);
  }
}
