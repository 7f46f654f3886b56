import { Component, type Skeleton, stopTweens } from '#engine';

/** The ends of the killer's way. */
const LOW = { x: -128, y: -531 };
const HIGH = { x: 212, y: -268 };
const LEG = 6;
const LOOKS_EVERY = 3;
/** So much later he looks round first: who has just read what to do needs that long for his first move. */
const HEAD_START = 2.5;

/** The killer walks up and down the slope. On his way up he looks round every few seconds. */
export class Patrol extends Component {
  figure!: Skeleton;
  /** True while he watches: nothing may move then. */
  watching = false;
  #walking = false;
  #looking = false;
  #up = true;
  #walked = 0;
  #round = 0;

  begin(): void {
    this.node.position = LOW;
    this.walk(-HEAD_START);
  }
  /** He doesn't look round before he has walked for a while, also after a remark. */
  walk(walked = 0): void {
    this.#walked = walked;
    this.watching = false;
    this.#looking = false;
    this.#walking = true;
    this.figure.play('move');
  }
  /** Cancels his current walk and look. */
  halt(does = 'idle'): void {
    stopTweens(this.node);
    this.#round++;
    this.#walking = false;
    this.#looking = false;
    this.watching = false;
    this.figure.play(does);
  }
  /** He looks away, and not round again before he has walked for a while. */
  calm(): void {
    this.#walked = 0;
    if (!this.#looking) return;
    this.halt();
    this.walk();
  }
  face(right: boolean): void {
    const { node } = this.figure;
    node.scaleX = Math.abs(node.scaleX) * (right ? 1 : -1);
  }
  step(dt: number): void {
    if (!this.#walking) return;
    const { node } = this;
    const share = ((this.#up ? 1 : -1) * dt) / LEG;
    node.setPosition(node.x + (HIGH.x - LOW.x) * share, node.y + (HIGH.y - LOW.y) * share);
    if (this.#up ? node.x > HIGH.x : node.x < LOW.x) this.#up = !this.#up;
    this.face(this.#up);
    if (!this.#up) return;
    this.#walked += dt;
    if (this.#walked > LOOKS_EVERY) void this.look();
  }
  async look(): Promise<void> {
    this.halt();
    this.#looking = true;
    const round = this.#round;
    const still = async (seconds: number) => {
      await this.wait(seconds);
      return round === this.#round;
    };
    if (!(await still(0.5))) return;
    this.figure.play('idle6');
    if (!(await still(0.5))) return;
    this.figure.play('idle5');
    this.watching = true;
    if (await still(2)) this.walk();
  }
}
