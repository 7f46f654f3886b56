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
    this.node.y = this.#y = this.startY;
    this.node.scale = this.#scale = this.startScale;
    this.node.active = true;
  }
  show(side: 0 | 1, half: Half): void {
    this.shown[side] = half;
    const node = [this.left, this.right][side];
    node.child('picture').get(Sprite).picture = `${this.pictures}/${half.picture}`;
    node.child('word').get(Label).text = half.word;
  }
  #y = 0;
  #scale = 1;
  /** Marks the half under which the heroine stands; null: neither. */
  choose(side: 0 | 1 | null): void {
    for (const [i, half] of [this.left, this.right].entries()) {
      half.scale = side === i ? 1.12 : 1;
      for (const look of [half, half.child('picture')]) look.get(Sprite).grey = side !== null && side !== i;
    }
  }
  /** Returns true when the board has passed. */
  advance(time: number): boolean {
    const { node } = this;
    this.#scale += (Math.abs(this.endScale - this.startScale) / this.endTime) * time;
    node.scale = Math.min(1, this.#scale); // larger, it wouldn't fit on a phone
    if (this.#y > this.contactY) {
      this.#y -= ((this.startY - this.contactY) / this.contactTime) * time;
      node.y = Math.max(ABOVE_HER, this.#y);
      return false;
    }
    const speed = (this.contactY - this.endY) / this.endTime;
    this.#y -= speed * time;
    const passed = clamp(1 - (this.#y - this.endY) / speed / PASSES, 0, 1) ** 2;
    node.y = ABOVE_HER + (this.endY - ABOVE_HER) * passed;
    node.scale = 1 + (this.#scale - 1) * passed;
    const aside = ((this.far - this.near) / this.endTime) * time;
    this.left.x -= aside;
    this.right.x += aside;
    if (this.#y > this.endY) return false;
    this.moving = false;
    return true;
  }
}
