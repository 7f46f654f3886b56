import { clamp } from '../scene/clamp.ts';
import { guarded } from '../scene/log.ts';
import { Node } from '../scene/Node.ts';
import { type Ease, easeOf } from './ease.ts';

/** Result of `advance` while a step goes on. */
export const RUNNING = -1;
/** Tolerance for rounding errors in summed frame times. */
const EPSILON = 1e-9;

export interface Step {
  begin?(): void;
  /** Runs for a frame. Returns the time left over, or RUNNING. */
  advance(dt: number): number;
}

/** A step with a duration. `show` gets the progress, 0 to exactly 1. */
export abstract class Timed implements Step {
  #time = 0;
  #progress = 0;
  #ease: (p: number) => number;
  /** Made once, since it runs every frame. */
  #show = () => this.show(this.#progress);

  constructor(
    readonly seconds: number,
    ease: Ease = 'linear',
  ) {
    this.#ease = easeOf(ease);
  }
  begin(): void {
    this.#time = 0;
  }
  advance(dt: number): number {
    this.#time += dt;
    const left = this.#time - this.seconds;
    const ended = left >= -EPSILON;
    this.#progress = ended ? 1 : this.#ease(this.#time / this.seconds);
    guarded('step of a tween', this.#show);
    return ended ? Math.max(0, left) : RUNNING;
  }
  protected abstract show(progress: number): void;
}

export class During extends Timed {
  protected show: (progress: number) => void;
  constructor(seconds: number, show: (progress: number) => void = () => {}, ease?: Ease) {
    super(seconds, ease);
    this.show = show;
  }
}

export class Call implements Step {
  constructor(readonly call: () => void) {}
  advance(dt: number): number {
    guarded('call of a tween', this.call);
    return dt;
  }
}

/** Repeats all steps before it. */
export class Repeat implements Step {
  #done = 0;
  constructor(readonly times: number) {}
  /** Is there another round? */
  again(): boolean {
    if (++this.#done < this.times) return true;
    this.#done = 0;
    return false;
  }
  advance(dt: number): number {
    return dt;
  }
}

type Numbers = Record<string, number>;

export function mixColors(from: number, to: number, progress: number): number {
  let mixed = 0;
  for (let shift = 16; shift >= 0; shift -= 8) {
    const start = (from >> shift) & 255;
    const end = (to >> shift) & 255;
    mixed |= clamp(Math.round(start + (end - start) * progress), 0, 255) << shift;
  }
  return mixed;
}

/** Changes numbers of its target to, or by, the given ones. */
export class Change extends Timed {
  #target: Numbers;
  #keys: string[] = [];
  #goals: number[] = [];
  #from: number[] = [];
  #to: number[] = [];
  #relative: boolean;

  constructor(target: object, seconds: number, goals: Numbers, ease: Ease, relative: boolean) {
    super(seconds, ease);
    this.#target = target as Numbers;
    this.#relative = relative;
    for (const [key, goal] of Object.entries(goals)) {
      if (goal === undefined) continue;
      // a mirrored node keeps its own start on each axis
      const keys = key === 'scale' && target instanceof Node ? ['scaleX', 'scaleY'] : [key];
      for (const one of keys) {
        this.#keys.push(one);
        this.#goals.push(goal);
      }
    }
  }
  override begin(): void {
    super.begin();
    for (let i = 0; i < this.#keys.length; i++) {
      const from = this.#target[this.#keys[i]];
      this.#from[i] = from;
      this.#to[i] = this.#relative ? from + this.#goals[i] : this.#goals[i];
    }
  }
  protected show(progress: number): void {
    for (let i = 0; i < this.#keys.length; i++) {
      const key = this.#keys[i];
      const from = this.#from[i];
      const to = this.#to[i];
      if (progress === 1) this.#target[key] = to;
      else this.#target[key] = key === 'color' ? mixColors(from, to, progress) : from + (to - from) * progress;
    }
  }
}
