import { Component, type Node, type Prefab } from '#engine';
import { randomInt } from '../common/chance.ts';

const OUT = -700;
/** Share of the balls that may stay inside. */
const HARMLESS = 0.33;
const EVERY = 0.02;

/** The balls over the gems. They are out once they have fallen below the lowest row. */
export class BallHeap extends Component {
  yuan!: Prefab;
  /** Scale of the balls that come at once, in tenths: smallest and largest. The later ones have 8 to 15. */
  firstSizes: [number, number] = [8, 15];

  qius: Node[] = [];
  max_qiu = 160;

  /** Half of the balls come at once, the others out of the pipe, one by one. */
  pour(done: () => void): void {
    const half = this.max_qiu / 2;
    for (let i = 0; i < half; i++) this.#drop(-60 + randomInt(0, 300), 530 + randomInt(0, -200), this.firstSizes);
    let left = half;
    let due = 0;
    const next = (dt: number) => {
      for (due += dt; left && due >= EVERY; due -= EVERY, left--) this.#drop(0, 430, [8, 15]);
      if (left) return;
      this.endTimer(next);
      done();
    };
    this.every(0, next);
  }
  #drop(x: number, y: number, [least, most]: [number, number]): void {
    const ball = this.yuan();
    ball.setPosition(x, y);
    ball.scale = randomInt(least, most) / 10;
    this.qius.push(this.node.addChild(ball));
  }

  /** The most balls that may stay inside. */
  get threshold(): number {
    return Math.floor(HARMLESS * this.max_qiu);
  }
  /** Removes fallen balls. Returns how many must still fall; below 0 the game is won. */
  sweep(): number {
    this.qius = this.qius.filter((ball) => {
      if (ball.y >= OUT) return true;
      ball.destroy();
      return false;
    });
    return this.qius.length - this.threshold;
  }
  /** Progress from 0 to 1 while `left` balls must still fall. */
  progress(left: number): number {
    return 1 - left / (this.max_qiu - this.threshold);
  }
}
