import { DEG_TO_RAD, type Matrix } from 'pixi.js';
import { assets } from '../../assets/assets.ts';
import { ownValue } from '../../assets/bundle.ts';
import type { SkeletonData } from '../../assets/manifest.ts';
import { type Motion, motionOf, POSE_SIZE } from './Pose.ts';

export const owns = (name: string, slot: string): boolean => slot === name || slot.startsWith(`${name}.`);
const rigs = new WeakMap<SkeletonData, Rig>();

/** Data that all figures of one kind share, computed once. */
export class Rig {
  readonly #data: SkeletonData;
  readonly #motions = new Map<string, Motion | null>();
  readonly #slots = new Map<string, number[]>();
  #rest: Motion | null = null;
  /** Index of each bone's parent; -1: none. */
  readonly #parents: Int16Array;
  /** Index of each slot's bone. */
  readonly bones: Int16Array;

  static of(data: SkeletonData): Rig {
    let known = rigs.get(data);
    if (!known) rigs.set(data, (known = new Rig(data)));
    return known;
  }
  constructor(data: SkeletonData) {
    const places = new Map(data.bones.map(({ name }, i) => [name, i]));
    this.#data = data;
    this.#parents = Int16Array.from(data.bones, ({ parent }) => places.get(parent ?? '') ?? -1);
    this.bones = Int16Array.from(data.slots, ({ bone }) => places.get(bone) ?? 0);
  }
  #motionOf(clip: Parameters<typeof motionOf>[1]): Motion {
    const { stance } = this.#data;
    return motionOf(this.#data, clip, stance && assets.clips[stance.clip]);
  }
  /** The stance without a clip. */
  get rest(): Motion {
    return (this.#rest ??= this.#motionOf({ time: 1 }));
  }
  motion(name: string): Motion | null {
    let found = this.#motions.get(name);
    if (found === undefined) {
      const listed = ownValue(this.#data.animations, name);
      const clip = typeof listed === 'string' ? assets.clips[listed] : listed;
      this.#motions.set(name, (found = clip ? this.#motionOf(clip) : null));
    }
    return found;
  }
  /** Computes each bone's matrix in the figure's space. */
  placeBones(pose: Float64Array, bones: Matrix[]): void {
    const data = this.#data.bones;
    for (let i = 0; i < data.length; i++) {
      const { x, y, rotation, scale } = data[i];
      const at = i * POSE_SIZE;
      const angle = (rotation + pose[at + 2]) * DEG_TO_RAD;
      const [scaleX, scaleY] = [scale * pose[at + 3], scale * pose[at + 4]];
      bones[i].setTransform(x + pose[at], y + pose[at + 1], 0, 0, scaleX, scaleY, angle, 0, 0);
      if (this.#parents[i] >= 0) bones[i].prepend(bones[this.#parents[i]]);
    }
  }
  /** Indexes of the slots that a name stands for. Cached, since scenes begin by hiding dozens. */
  slotsOf(name: string): number[] {
    let found = this.#slots.get(name);
    if (!found) {
      const { slots, slotNames } = this.#data;
      const named = ownValue(slotNames, name);
      found = slots.flatMap((slot, i) => ((named ? named.includes(slot.name) : owns(name, slot.name)) ? [i] : []));
      this.#slots.set(name, found);
    }
    return found;
  }
}
