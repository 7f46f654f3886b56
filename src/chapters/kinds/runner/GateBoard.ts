import { Component, clamp, Label, type Node, Sprite } from '#engine';
import type { Board, Half } from './RunnerLevel.ts';

/** The height at which the board can be read, and the seconds in which it then passes the heroine. */
const ABOVE_HER = 330;
const PASSES = 0.7;

/** A board with two choices. It comes down the road, and its halves part before the heroine. */
export class GateBoard extends Component {
  startY = 960;
  contactY = 160;
  endY = -190;
  contactTime = 2.5;
  endTime = 2;
  /** How far a half is from the middle at first, and at the end. */
  near = 120;
  far = 160;
  startScale = 0.8;
  endScale = 1.2;
  /** Folder of its pictures. */
  pictures = '';

  left!: Node;
  right!: Node;
  moving = false;
  /** Left and right picture. */
  declare shown: [Half, Half];

  place([first, second]: Board, swapped: boolean): void {
    this.moving = false;
    this.shown = swapped ? [second, first] : [first, second];
    for (const [i, half] of [this.left, this.right].entries()) {
      half.active = true;
      half.scale = 1;
      half.angle = 0;
      half.x = i ? this.near : -this.near;
      this.show(i as 0 | 1, this.shown[i]);
    }
    this.#time = 0;
    this.node.y = this.startY;
    this.node.scale = this.startScale;
    this.node.active = true;
  }
  show(side: 0 | 1, half: Half): void {
    this.shown[side] = half;
    const node = [this.left, this.right][side];
    node.child('picture').get(Sprite).picture = `${this.pictures}/${half.picture}`;
    node.child('word').get(Label).text = half.word;
  }
  /** Seconds since it came. */
  #time = 0;
  get #left(): number {
    return this.contactTime + this.endTime - this.#time;
  }
  /** Brings it back so far that it passes in so many seconds at the earliest. */
  leaveTime(seconds: number): void {
    if (this.moving) this.advance(Math.min(0, this.#left - seconds));
  }
  /** Marks the half under which the heroine stands; null: neither. */
  choose(side: 0 | 1 | null): void {
    for (const [i, half] of [this.left, this.right].entries()) {
      half.scale = side === i ? 1.12 : 1;
      for (const look of [half, half.child('picture')]) look.get(Sprite).grey = side !== null && side !== i;
    }
  }
  /** Returns true when the board has passed. */
  advance(time: number): boolean {
    this.#time += time;
    const { node, startY, near, startScale } = this;
    const come = Math.min(1, this.#time / this.contactTime);
    const parted = Math.max(0, 1 - this.#left / this.endTime);
    const passed = clamp(1 - this.#left / PASSES, 0, 1) ** 2;
    const above = Math.max(ABOVE_HER, startY + (this.contactY - startY) * come);
    node.y = above + (this.endY - above) * passed;
    const scale = startScale + (Math.abs(this.endScale - startScale) / this.endTime) * this.#time;
    node.scale = scale < 1 ? scale : 1 + (scale - 1) * passed; // larger, it wouldn't fit on a phone
    this.right.x = near + (this.far - near) * parted;
    this.left.x = -this.right.x;
    this.moving = this.#left > 0;
    return !this.moving;
  }
}
