import { Component } from '../scene/Component.ts';
import { guarded, misnamed } from '../scene/log.ts';
import type { Clip } from './Clip.ts';
import { Movers } from './Movers.ts';

export interface PlayOptions {
  speed?: number;
  /** Absent: as the clip says. */
  loop?: boolean;
  reverse?: boolean;
  /** Leaves the other clips running. */
  beside?: boolean;
}
interface Playing {
  name: string;
  clip: Clip;
  targets: ReturnType<Clip['targets']>;
  speed: number;
  loop: boolean;
  reverse: boolean;
  time: number;
  /** Events told in this round. */
  told: number;
}

const players = new Movers<ClipPlayer>();

/**
 * Plays clips on its node. Node events: 'finished' (name) when a clip has reached its end, 'last-frame' (name) at the
 * end of every round of a loop. A clip that is stopped or replaced gives no notice.
 */
export class ClipPlayer extends Component {
  /** The first one is played when no name is given. */
  clips: Record<string, Clip> = {};
  /** Plays the first clip, or the named one, each time the node is shown. */
  auto: boolean | string = false;
  #playing: Playing[] = [];
  #paused = false;

  override onEnable(): void {
    if (this.auto && !this.#playing.length) this.play(this.auto === true ? 0 : this.auto);
    players.add(this);
  }

  override onDestroy(): void {
    this.stop();
  }

  /** From the beginning, in place of what runs. */
  play(which: string | number = 0, { speed = 1, loop, reverse = false, beside = false }: PlayOptions = {}): void {
    const name = this.#name(which);
    const clip = this.clips[name];
    if (!clip) misnamed(`"${this.node?.name}" has no clip "${which}"`);
    if (!clip || !this.isValid) return;
    this.stop(beside ? name : undefined);
    this.#paused = false;
    const targets = clip.targets(this.node);
    this.#playing.push({ name, clip, targets, speed, loop: loop ?? clip.loop, reverse, time: 0, told: 0 });
    clip.show(targets, reverse ? clip.length : 0);
    if (this.state.on) players.add(this);
  }
  stop(name?: string): void {
    this.#playing = name === undefined ? [] : this.#playing.filter((one) => one.name !== name);
  }
  pause(): void {
    this.#paused = true;
  }
  resume(): void {
    this.#paused = false;
  }
  isPlaying(name?: string): boolean {
    return this.#playing.some((one) => name === undefined || one.name === name);
  }
  has(which: string | number): boolean {
    return this.#name(which) in this.clips;
  }
  /** Seconds at normal speed; 0 for a clip that isn't there. */
  length(which: string | number = 0): number {
    return this.clips[this.#name(which)]?.length ?? 0;
  }
  #name(which: string | number): string {
    return typeof which === 'number' || which === '' ? (Object.keys(this.clips)[Number(which)] ?? '') : which;
  }

  /** @internal */
  frame(dt: number): void {
    if (this.#paused) return;
    const playing = this.#playing;
    for (let i = 0, count = playing.length; i < count; i++) this.#advance(playing[i], dt * playing[i].speed);
  }
  #advance(one: Playing, dt: number): void {
    const { clip, name } = one;
    let left = dt;
    while (this.#playing.includes(one)) {
      one.time += left;
      left = one.time - clip.length;
      const ended = left >= -1e-9;
      if (ended) one.time = clip.length;
      clip.show(one.targets, one.reverse ? clip.length - one.time : one.time);
      this.#tellEvents(one);
      if (!ended || !this.#playing.includes(one)) return;
      if (!one.loop) {
        this.stop(name);
        this.node.emit('finished', name);
        return;
      }
      one.time = 0;
      one.told = 0;
      this.node.emit('last-frame', name);
      if (left <= 0 || clip.length <= 0) return;
    }
  }
  #tellEvents(one: Playing): void {
    const { clip, reverse } = one;
    const { events } = clip;
    while (one.told < events.length && this.#playing.includes(one)) {
      const [at, method] = events[reverse ? events.length - 1 - one.told : one.told];
      if ((reverse ? clip.length - at : at) > one.time + 1e-9) return;
      one.told++;
      for (const component of [...this.node.components]) {
        const call = (component as unknown as Record<string, unknown>)[method];
        if (typeof call === 'function') guarded(`${method} of a clip`, () => call.call(component));
      }
    }
  }
}
