import type { ClipData, SkeletonData } from '../../assets/manifest.ts';
import { clamp } from '../../scene/clamp.ts';
import { POSE_SIZE } from './Pose.ts';

/** Seconds of the crossfade between two clips. */
const CROSSFADE = 0.14;
/** If a bone is farther from its next pose than this, there is no crossfade. */
const MAX_DISTANCE = 80;

/** Length of hair and skirts from the line where they are held. */
export const HAIR_LENGTH = 120;
/** Spring of the swinging ends: frequency, damping, and most lean. */
const SWING_FREQUENCY = 11;
const SWING_DAMPING = 0.3;
const MAX_LEAN = 0.16;
/** Longest step of the simulation, and most time that it makes up for after a pause. */
const TIME_STEP = 1 / 60;
const MAX_CATCH_UP = 0.1;

/** For a look aside: shift of the face, lean of the head, and speed. */
const FACE_SHIFT = 8;
const HEAD_LEAN = 3;
const TURN_SPEED = 9;

/** Seconds in which a figure may blink once. */
const BLINK_INTERVAL = 1.7;

let figureCount = 0;

/**
 * Motion that figures with a face get beside their clips: crossfades, blinking, looks aside, swinging hair and skirts.
 */
export class SecondaryMotion {
  /** Own phase of each figure. The golden ratio keeps any few of them far apart. */
  readonly #phase = (figureCount++ * 0.618) % 1;
  #time = this.#phase * 9;
  #unpainted = 0;

  readonly #pose: Float64Array;
  readonly #last: Float64Array;
  /** Seconds until the crossfade ends. */
  #left = 0;
  #seen = false;
  readonly #face: number;
  readonly #head: number;
  /** Direction of the eyes, from -1 on the left to 1, and how far the face has turned. */
  gaze = 0;
  #turned = 0;
  #swinging: { x: number; speed: number }[] = [];

  /** `pose`: the figure's, computed before each painting. Null for things without eyes. */
  static of = (data: SkeletonData | null, pose: Float64Array): SecondaryMotion | null =>
    data?.slots.some(({ name }) => name === 'eyes') ? new SecondaryMotion(data, pose) : null;
  private constructor({ bones }: SkeletonData, pose: Float64Array) {
    this.#pose = pose;
    this.#last = pose.slice();
    const offsetOf = (name: string) => bones.findIndex((bone) => bone.name === name) * POSE_SIZE;
    this.#face = offsetOf('face');
    this.#head = offsetOf('head');
  }

  /** True while a crossfade or a turn of the face goes on. */
  update(dt: number): boolean {
    const turning = this.gaze - this.#turned;
    const moving = this.#left > 0 || Math.abs(turning) > 0.01;
    this.#turned += turning * Math.min(1, TURN_SPEED * dt);
    this.#time += dt;
    this.#unpainted += dt;
    this.#left -= dt;
    return moving;
  }
  /** Starts a crossfade from the current pose. */
  startCrossfade(): void {
    if (!this.#seen) return;
    this.#last.set(this.#pose);
    this.#left = CROSSFADE;
  }
  /** Forgets the last pose, after the figure was hidden. */
  reset(): void {
    this.#left = 0;
    this.#seen = false;
    this.#swinging = [];
  }
  painted(): void {
    this.#unpainted = 0;
    this.#seen = true;
  }

  /** Time in a loop with this figure's phase. Clips with events keep theirs. */
  timeIn(clip: ClipData, time: number): number {
    return clip.apart && clip.loop && !clip.events ? (time + this.#phase * clip.time) % clip.time : time;
  }
  /** Mixes the last pose into the current one. */
  crossfade(): void {
    if (this.#left <= 0) return;
    const pose = this.#pose;
    const last = this.#last;
    const rest = (1 - Math.cos((this.#left / CROSSFADE) * Math.PI)) / 2;
    for (let at = 0; at < pose.length; at += POSE_SIZE)
      if (Math.max(Math.abs(last[at] - pose[at]), Math.abs(last[at + 1] - pose[at + 1])) > MAX_DISTANCE) {
        this.#left = 0;
        return;
      }
    for (let at = 0; at < pose.length; at++) {
      const way = last[at] - pose[at];
      const turns = at % POSE_SIZE === 2 ? Math.round(way / 360) : 0;
      pose[at] += (way - turns * 360) * rest;
    }
  }
  /** Turns the pose aside; -1 turns it back, since the next crossfade needs it without that. */
  turnFace(way: 1 | -1): void {
    if (this.#face < 0 || this.#head < 0) return;
    this.#pose[this.#face] += way * this.#turned * FACE_SHIFT;
    this.#pose[this.#head + 2] += way * this.#turned * HEAD_LEAN;
  }
  /** Are the eyes closed? That happens every few seconds, seldom twice in a row. */
  get isBlinking(): boolean {
    const turn = Math.floor(this.#time / BLINK_INTERVAL);
    const chance = Math.abs(Math.sin((turn + this.#phase) * 1.94));
    const since = this.#time - (turn + 0.2 + chance * 0.4) * BLINK_INTERVAL;
    return chance > 0.75 && ((since > 0 && since < 0.11) || (chance > 0.99 && since > 0.24 && since < 0.33));
  }
  /** How far hair or a skirt leans to the right; `x`: of its end without swing. */
  swing(slot: number, x: number, scale: number): number {
    const end = (this.#swinging[slot] ??= { x, speed: 0 });
    if (Math.abs(x - end.x) > HAIR_LENGTH) Object.assign(end, { x, speed: 0 });
    for (let left = Math.min(this.#unpainted, MAX_CATCH_UP); left > 1e-6; left -= TIME_STEP) {
      const dt = Math.min(left, TIME_STEP);
      end.speed +=
        (SWING_FREQUENCY * SWING_FREQUENCY * (x - end.x) - 2 * SWING_DAMPING * SWING_FREQUENCY * end.speed) * dt;
      end.x += end.speed * dt;
    }
    const most = MAX_LEAN * HAIR_LENGTH * Math.abs(scale);
    end.x = clamp(end.x, x - most, x + most);
    return (end.x - x) / HAIR_LENGTH / (scale || 1);
  }
}
