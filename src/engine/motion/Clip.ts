import { reportMissing } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';
import { type Ease, easeOf } from './ease.ts';
import { keyIndexAt } from './keyframes.ts';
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
  constructor(
    readonly path: string,
    readonly key: string,
    readonly keys: readonly Value[],
  ) {}
  target(root: Node): Target | null {
    const node = this.path ? root.find(this.path) : root;
    const found = this.key === 'picture' ? node?.tryGet('Sprite') : node;
    // a clip may still begin on a node that is destroyed in the same frame
    if (!found && root.isValid) reportMissing(`clip of "${root.name}": nothing at "${this.path}" has a ${this.key}`);
    return (found ?? null) as Target | null;
  }
  at(time: number, ease: (p: number) => number): Value {
    const { keys } = this;
    const i = keyIndexAt(keys, time);
    const [start, end] = [keys[i] as number, keys[i + 2] as number];
    const [from, to] = [keys[i + 1], keys[i + 3]];
    if (time <= start || typeof from !== 'number' || typeof to !== 'number') return from;
    const progress = ease((time - start) / (end - start));
    return this.key === 'color' ? mixColors(from, to, progress) : from + (to - from) * progress;
  }
}

/** Keyframe animation of a node and those below it. */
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
      length ??
      Math.max(0, ...this.tracks.map(({ keys }) => Number(keys.at(-2) ?? 0)), ...events.map(([time]) => time));
    this.loop = loop;
    this.events = [...events].sort((a, b) => a[0] - b[0]);
    this.#ease = easeOf(ease);
  }
  /** The objects that the tracks change, found once per playing. */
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
