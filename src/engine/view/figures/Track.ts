import { guarded } from '../../scene/log.ts';
import type { Motion } from './Pose.ts';

/** One playing of an animation, with listeners for this playing only. */
export class Track {
  readonly name: string;
  readonly loop: boolean;
  /** @internal null until the figure has come, or when it lacks the animation. */
  motion: Motion | null = null;
  /** Seconds into the clip; null before the first step. */
  time: number | null = null;
  ended = false;
  #events: [name: string, call: () => void][] = [];
  #ends: (() => void)[] = [];

  constructor(name: string, loop: boolean) {
    this.name = name;
    this.loop = loop;
  }

  /** Each time one of the named events fires. */
  on(names: string | readonly string[], call: (name: string) => void): this {
    for (const name of typeof names === 'string' ? [names] : names) this.#events.push([name, () => call(name)]);
    return this;
  }
  /** At its end, or at the end of every loop. One that is replaced before never completes. */
  complete(call: () => void): this {
    this.#ends.push(call);
    return this;
  }

  /** @internal */
  tell(name: string): void {
    for (const [wanted, call] of [...this.#events]) if (wanted === name) guarded(`listener of "${name}"`, call);
  }
  /** @internal */
  tellEnd(): void {
    for (const call of [...this.#ends]) guarded(`end of "${this.name}"`, call);
  }
}
