import { warn } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';
import { type Ease, easeOf } from './ease.ts';
import { mixColors } from './steps.ts';

type Moved = 'x' | 'y' | 'scale' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'color' | 'width' | 'height';
/** Flat lists of time, value, time, value. Pictures and `active` change in steps. */
export type ClipTracks = { [K in Moved]?: number[] } & {
  picture?: (number | string | null)[];
  active?: (number | boolean)[];
};
export interface ClipOptions {
  /** Absent: up to the last key. */
  length?: number;
  loop?: boolean;
  /** By path below the player's node; '' is the node itself. */
  tracks?: Record<string, ClipTracks>;
  /** Time and the method to call on the components of the player's node. */
  events?: [number, string][];
  /** Between two keys. */
  ease?: Ease;
}
type Value = number | string | boolean | null;
type Target = Record<string, Value>;

class Track {
  readonly times: number[] = [];
  readonly values: Value[] = [];

  constructor(
    readonly path: string,
    readonly key: string,
    keys: readonly Value[],
  ) {
    for (let i = 0; i < keys.length; i += 2) {
      this.times.push(keys[i] as number);
      this.values.push(keys[i + 1]);
    }
  }
  target(root: Node): Target | null {
    const node = this.path ? root.child(this.path) : root;
    if (this.key !== 'picture' || !node) return node as unknown as Target | null;
    const sprite = node.get('Sprite');
    if (!sprite) warn(`clip: "${node.name}" has no picture to change`);
    return sprite as unknown as Target | null;
  }
  at(time: number, ease: (p: number) => number): Value {
    const { times, values } = this;
    let next = 0;
    while (next < times.length && times[next] <= time) next++;
    const from = values[Math.max(0, next - 1)];
    if (next === 0 || next === times.length || typeof from !== 'number') return from;
    const to = values[next] as number;
    const progress = ease((time - times[next - 1]) / (times[next] - times[next - 1]));
    return this.key === 'color' ? mixColors(from, to, progress) : from + (to - from) * progress;
  }
}

/** A recorded motion of a node and what lies below it. */
export class Clip {
  readonly length: number;
  readonly loop: boolean;
  readonly events: readonly [number, string][];
  readonly tracks: Track[] = [];
  #ease: (p: number) => number;

  constructor({ length, loop = false, tracks = {}, events = [], ease = 'linear' }: ClipOptions) {
    for (const [path, keyed] of Object.entries(tracks))
      for (const [key, keys] of Object.entries(keyed)) this.tracks.push(new Track(path, key, keys));
    this.length =
      length ?? Math.max(0, ...this.tracks.flatMap((track) => track.times), ...events.map(([time]) => time));
    this.loop = loop;
    this.events = [...events].sort((a, b) => a[0] - b[0]);
    this.#ease = easeOf(ease);
  }
  /** The things that the tracks change, found once per playing. */
  targets(root: Node): (Target | null)[] {
    return this.tracks.map((track) => track.target(root));
  }
  show(targets: readonly (Target | null)[], time: number): void {
    for (let i = 0; i < targets.length; i++) {
      const target = targets[i];
      if (target) target[this.tracks[i].key] = this.tracks[i].at(time, this.#ease);
    }
  }
}
export const clip = (options: ClipOptions) => new Clip(options);
