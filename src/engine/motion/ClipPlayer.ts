import { Component } from '../scene/Component.ts';
import { guarded, reportMissing } from '../scene/log.ts';
import type { Clip } from './Clip.ts';
import { UpdateList } from './UpdateList.ts';

export interface PlayOptions {
  speed?: number;
  /** Absent: as the clip says. */
  loop?: boolean;
  reverse?: boolean;
  /** Leaves the other clips running. */
  beside?: boolean;
}
interface RunningClip {
  name: string;
  clip: Clip;
  targets: ReturnType<Clip['targets']>;
  speed: number;
  loop: boolean;
  reverse: boolean;
  time: number;
  /** Number of events fired in this loop. */
  fired: number;
}

const players = new UpdateList<ClipPlayer>();

/**
 * Plays clips on its node. Node events: 'finished' (name) at the end of a clip, 'last-frame' (name) at the end of each
 * loop. A clip that is stopped or replaced emits nothing.
 */
export class ClipPlayer extends Component {
  /** The first one is played when no name is given. */
  clips: Record<string, Clip> = {};
  /** Plays the first clip, or the named one, each time the node is shown. */
  auto: boolean | string = false;
  #playing: RunningClip[] = [];
  #paused = false;

  override onEnable(): void {
    if (this.auto && !this.#playing.length) this.play(this.auto === true ? 0 : this.auto);
    players.add(this);
  }

  override onDestroy(): void {
    this.stop();
  }

  /** Starts a clip. Stops the others unless `beside`. */
  play(which: string | number = 0, { speed = 1, loop, reverse = false, beside = false }: PlayOptions = {}): void {
    const name = this.#name(which);
    const clip = this.clips[name];
    if (!clip) reportMissing(`"${this.node?.name}" has no clip "${which}"`);
    if (!clip || !this.isValid) return;
    this.stop(beside ? name : undefined);
    this.#paused = false;
    const targets = clip.targets(this.node);
    this.#playing.push({ name, clip, targets, speed, loop: loop ?? clip.loop, reverse, time: 0, fired: 0 });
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
  #advance(one: RunningClip, dt: number): void {
    const { clip, name } = one;
    let left = dt;
    while (this.#playing.includes(one)) {
      one.time += left;
      left = one.time - clip.length;
      const ended = left >= -1e-9;
      if (ended) one.time = clip.length;
      clip.show(one.targets, one.reverse ? clip.length - one.time : one.time);
      this.#fireEvents(one);
      if (!ended || !this.#playing.includes(one)) return;
      if (!one.loop) {
        this.stop(name);
        this.node.emit('finished', name);
        return;
      }
      one.time = 0;
      one.fired = 0;
      this.node.emit('last-frame', name);
      if (left <= 0 || clip.length <= 0) return;
    }
  }
  #fireEvents(one: RunningClip): void {
    const { clip, reverse } = one;
    const { events } = clip;
    while (one.fired < events.length && this.#playing.includes(one)) {
      const [at, method] = events[reverse ? events.length - 1 - one.fired : one.fired];
      if ((reverse ? clip.length - at : at) > one.time + 1e-9) return;
      one.fired++;
      for (const component of [...this.node.components]) {
        const call = (component as unknown as Record<string, unknown>)[method];
        if (typeof call === 'function') guarded(`${method} of a clip`, () => call.call(component));
      }
    }
  }
}
