import { Component, type Node } from '#engine';
import { DropLibs } from './sectors.ts';

const SECTOR = 360 / DropLibs.length;
const KNOCK = -16;
/** How quickly it swings back. */
const SPRING = 16;

/** Each border between two sectors knocks the wheel's pointer aside. */
export class Pointer extends Component {
  wheel!: Node;
  #sector = 0;

  override update(dt: number): void {
    const sector = Math.round(this.wheel.angle / SECTOR);
    if (sector !== this.#sector) this.node.angle = KNOCK;
    else this.node.angle *= Math.max(0, 1 - SPRING * dt);
    this.#sector = sector;
  }
}
