import { guarded, reportMissing } from '../../scene/log.ts';
import type { Motion } from './Pose.ts';

/** One run of an animation, with its own listeners. */
export class Track {
  readonly name: string;
  readonly loop: boolean;
  /** Seconds into the clip; null before the first step. */
  time: number | null = null;
  ended = false;
  #motion: Motion | null = null;
  #events: [name: string, call: () => void][] = [];
  #expected: string[] = [];
  #ends: (() => void)[] = [];

  constructor(name: string, loop: boolean) {
    this.name = name;
    this.loop = loop;
  }

  /** @internal Null while the figure is loading, or if it lacks the animation. */
  get motion(): Motion | null {
    return this.#motion;
  }
  set motion(motion: Motion | null) {
    this.#motion = motion;
    for (const name of this.#expected) this.#expect(name);
  }

  /** Listens to an event, or to several of which the animation may lack some. */
  on(names: string | readonly string[], call: (name: string) => void): this {
    for (const name of typeof names === 'string' ? [names] : names) this.#events.push([name, () => call(name)]);
    if (typeof names === 'string') {
      this.#expected.push(names);
      this.#expect(names);
    }
    return this;
  }
  /** Reports events that the animation lacks: a scene would wait for them for ever. */
  #expect(name: string): void {
    if (this.#motion && !this.#motion.clip.events?.some(([, own]) => own === name))
      reportMissing(`animation "${this.name}" has no event "${name}"`);
  }
  /** Listens to the end, or to the end of each loop. It never comes if another animation replaces this one. */
  complete(call: () => void): this {
    this.#ends.push(call);
    return this;
  }

  /**
   * @internal Advances, forwards (`way` 1) or backwards (-1, without events), but not beyond the end. `left`: seconds
   * that remain there; null before the end.
   */
  advance(seconds: number, way: number): { events: string[]; left: number | null } {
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
  emit(name: string): void {
    for (const [wanted, call] of [...this.#events]) if (wanted === name) guarded(`listener of "${name}"`, call);
  }
  /** @internal */
  end(): void {
    if (!this.loop) this.ended = true;
    for (const call of [...this.#ends]) guarded(`end of "${this.name}"`, call);
  }
}
