import { guarded, misnamed } from '../../scene/log.ts';
import type { Motion } from './Pose.ts';

/** One playing of an animation, with listeners for this playing only. */
export class Track {
  readonly name: string;
  readonly loop: boolean;
  /** Seconds into the clip; null before the first step. */
  time: number | null = null;
  ended = false;
  #motion: Motion | null = null;
  #events: [name: string, call: () => void][] = [];
  #awaited: string[] = [];
  #ends: (() => void)[] = [];

  constructor(name: string, loop: boolean) {
    this.name = name;
    this.loop = loop;
  }

  /** @internal null until the figure has come, or when it lacks the animation. */
  get motion(): Motion | null {
    return this.#motion;
  }
  set motion(motion: Motion | null) {
    this.#motion = motion;
    for (const name of this.#awaited) this.#expect(name);
  }

  /** Each time the event fires, or one of several that an animation may have. */
  on(names: string | readonly string[], call: (name: string) => void): this {
    for (const name of typeof names === 'string' ? [names] : names) this.#events.push([name, () => call(name)]);
    if (typeof names === 'string') {
      this.#awaited.push(names);
      this.#expect(names);
    }
    return this;
  }
  /** Warns of events that the animation lacks: a scene that waits for one would stand still. */
  #expect(name: string): void {
    if (this.#motion && !this.#motion.clip.events?.some(([, own]) => own === name))
      misnamed(`animation "${this.name}" has no event "${name}"`);
  }
  /** At its end, or at the end of every loop. One that is replaced before never completes. */
  complete(call: () => void): this {
    this.#ends.push(call);
    return this;
  }

  /**
   * @internal Plays on, forwards (`way` 1) or backwards (-1, without events), but not beyond the end: `left` tells how many
   * of the seconds remain there, null before it.
   */
  pass(seconds: number, way: number): { events: string[]; left: number | null } {
    const { clip } = this.#motion!;
    const length = clip.time || 1 / 60;
    const [start, end] = way > 0 ? [0, length] : [length, 0];
    const from = this.time ?? start;
    const isNew = this.time === null;
    const room = (end - from) * way;
    const isOver = seconds >= room - 1e-9;
    const to = isOver ? end : from + seconds * way;
    this.time = to;
    const events = (clip.events ?? []).filter(
      ([time]) => way > 0 && time <= to && (isNew ? time >= from : time > from),
    );
    return { events: events.map(([, name]) => name), left: isOver ? Math.max(0, seconds - room) : null };
  }
  /** @internal */
  tell(name: string): void {
    for (const [wanted, call] of [...this.#events]) if (wanted === name) guarded(`listener of "${name}"`, call);
  }
  /** @internal */
  tellEnd(): void {
    if (!this.loop) this.ended = true;
    for (const call of [...this.#ends]) guarded(`end of "${this.name}"`, call);
  }
}
