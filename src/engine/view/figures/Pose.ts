import type { BoneTracks, ClipData, SkeletonData } from '../../assets/manifest.ts';
import { keyIndexAt } from '../../motion/keyframes.ts';

const rise = (keys: readonly number[], i: number) => (keys[i + 3] - keys[i + 1]) / (keys[i + 2] - keys[i]);
/** Slope of a value at a key: 0 where it turns or rests. If the first and last value are equal, the clip loops. */
function speedAt(keys: readonly number[], i: number): number {
  const end = keys.length - 2;
  if ((i === 0 || i === end) && keys[1] !== keys[end + 1]) return 0;
  const before = rise(keys, (i || end) - 2);
  const after = rise(keys, i === end ? 0 : i);
  return before * after > 0 ? 2 / (1 / before + 1 / after) : 0;
}
/** Interpolates between two keys. The value slows down where it turns, but not at keys on its way. */
export function valueAt(keys: readonly number[] | undefined, time: number, none: number): number {
  if (!keys?.length) return none;
  const i = keyIndexAt(keys, time);
  if (i + 2 >= keys.length || time <= keys[i]) return keys[i + 1];
  const length = keys[i + 2] - keys[i];
  const part = (time - keys[i]) / length;
  const eased = keys[i + 1] + ((keys[i + 3] - keys[i + 1]) * (1 - Math.cos(part * Math.PI))) / 2;
  const flow = (1 - part) * speedAt(keys, i) - part * speedAt(keys, i + 2);
  return eased + part * (1 - part) * length * flow;
}

interface Move {
  tracks: BoneTracks;
  /** For a stance, which has one frame. */
  still: boolean;
}
interface Change {
  picture?: (number | string)[];
  alpha?: number[];
  still: boolean;
}
/** A clip with the figure's stance under or over it. Where both move a bone, the upper one counts. */
export interface Motion {
  clip: ClipData;
  bones: (Move | null)[];
  slots: (Change | null)[];
}

export function motionOf(data: SkeletonData, clip: ClipData, stance?: ClipData): Motion {
  const [low, high] = data.stance?.over ? [clip, stance] : [stance, clip];
  const still = (one: ClipData | undefined) => one !== clip;
  const bones = data.bones.map(({ name }): Move | null => {
    const owner = high?.bones?.[name] ? high : low;
    const tracks = owner?.bones?.[name];
    return tracks ? { tracks, still: still(owner) } : null;
  });
  const slots = data.slots.map(({ name }): Change | null => {
    const owner = high?.slots?.[name] ? high : low;
    const change = owner?.slots?.[name];
    return change ? { ...change, still: still(owner) } : null;
  });
  return { clip, bones, slots };
}

/** Numbers per bone in a pose: x, y, rotation, scaleX, scaleY, as changed by the clip. */
export const POSE_SIZE = 5;
export function poseAt({ bones }: Motion, time: number, pose: Float64Array): void {
  for (let i = 0; i < bones.length; i++) {
    const move = bones[i];
    const tracks = move?.tracks;
    const now = move?.still ? 0 : time;
    const at = i * POSE_SIZE;
    pose[at] = valueAt(tracks?.x, now, 0);
    pose[at + 1] = valueAt(tracks?.y, now, 0);
    pose[at + 2] = valueAt(tracks?.rotation, now, 0);
    pose[at + 3] = valueAt(tracks?.scaleX, now, 1);
    pose[at + 4] = valueAt(tracks?.scaleY, now, 1);
  }
}

const UNCHANGED = {};
export function slotAt(change: Change | null | undefined, time: number): { picture?: string; alpha?: number } {
  if (!change) return UNCHANGED;
  const now = change.still ? 0 : time;
  const { picture, alpha } = change;
  return {
    ...(picture?.length && { picture: picture[keyIndexAt(picture, now) + 1] as string }),
    ...(alpha?.length && { alpha: valueAt(alpha, now, 1) }),
  };
}
