import type { ClipData, SkeletonData } from '../../assets/manifest.ts';
import { clamp } from '../../scene/clamp.ts';
import { POSED } from './Pose.ts';

/** Seconds in which a clip takes over from the pose that the last one left. */
const TAKEOVER = 0.14;
/** Beyond this distance the next clip begins at once, without a movement to its first pose. */
const FAR = 80;

/** From the line where hair and skirts are held to their ends. */
export const HANGING = 120;
/** How fast the ends swing, how soon they rest, and how far they lean at most. */
const [SWING, REST, MOST] = [11, 0.3, 0.16];
/** The longest step of the swing, and what it makes up for at most after a pause. */
const [STEP, LONGEST] = [1 / 60, 0.1];

/** For a look aside: how far the face moves on the head, how far the head leans, and how quickly. */
const [ASIDE, LEAN, TURN] = [8, 3, 9];

/** Seconds of a turn in which one may blink. */
const BLINK = 1.7;

let born = 0;

/**
 * What is added to the clips of figures with a face: each keeps its own time, moves smoothly from one clip to the next and
 * blinks; hair and skirts swing.
 */
export class Life {
  /** Golden section: any few figures are far apart. */
  readonly #own = (born++ * 0.618) % 1;
  #time = this.#own * 9;
  #unpainted = 0;

  readonly #pose: Float64Array;
  readonly #last: Float64Array;
  /** Seconds until the last clip's pose is left behind. */
  #left = 0;
  #seen = false;
  readonly #face: number;
  readonly #head: number;
  /** Where it wants to look, from -1 on the left to 1, and how far it has turned. */
  gaze = 0;
  #turned = 0;
  #ends: { place: number; speed: number }[] = [];

  /** `pose`: the figure's own, which it brings up to date before each painting. Doors and cars have no life. */
  static of = (data: SkeletonData | null, pose: Float64Array): Life | null =>
    data?.slots.some(({ name }) => name === 'eyes') ? new Life(data, pose) : null;
  private constructor({ bones }: SkeletonData, pose: Float64Array) {
    this.#pose = pose;
    this.#last = pose.slice();
    const placeOf = (name: string) => bones.findIndex((bone) => bone.name === name) * POSED;
    this.#face = placeOf('face');
    this.#head = placeOf('head');
  }

  /** Whether the body still moves on from the last clip. */
  pass(dt: number): boolean {
    const turning = this.gaze - this.#turned;
    const moving = this.#left > 0 || Math.abs(turning) > 0.01;
    this.#turned += turning * Math.min(1, TURN * dt);
    this.#time += dt;
    this.#unpainted += dt;
    this.#left -= dt;
    return moving;
  }
  /** Another clip begins. */
  turn(): void {
    if (!this.#seen) return;
    this.#last.set(this.#pose);
    this.#left = TAKEOVER;
  }
  /** It was hidden: its last pose doesn't count any more. */
  wake(): void {
    this.#left = 0;
    this.#seen = false;
    this.#ends = [];
  }
  painted(): void {
    this.#unpainted = 0;
    this.#seen = true;
  }

  /** Where a loop stands in this body. What tells events shows them when it tells them. */
  timeIn(clip: ClipData, time: number): number {
    return clip.apart && clip.loop && !clip.events ? (time + this.#own * clip.time) % clip.time : time;
  }
  /** Leaves the pose on the way from the last clip's. */
  takeOver(): void {
    if (this.#left <= 0) return;
    const [pose, last] = [this.#pose, this.#last];
    const rest = (1 - Math.cos((this.#left / TAKEOVER) * Math.PI)) / 2;
    for (let at = 0; at < pose.length; at += POSED)
      if (Math.max(Math.abs(last[at] - pose[at]), Math.abs(last[at + 1] - pose[at + 1])) > FAR) {
        this.#left = 0;
        return;
      }
    for (let at = 0; at < pose.length; at++) {
      const way = last[at] - pose[at];
      const turns = at % POSED === 2 ? Math.round(way / 360) : 0;
      pose[at] += (way - turns * 360) * rest;
    }
  }
  /** Turns the pose aside; -1 takes it back, for the next clip takes over from the pose alone. */
  look(way: 1 | -1): void {
    if (this.#face < 0 || this.#head < 0) return;
    this.#pose[this.#face] += way * this.#turned * ASIDE;
    this.#pose[this.#head + 2] += way * this.#turned * LEAN;
  }
  /** Its eyes are closed now. That happens every few seconds, seldom twice in a row. */
  get blinks(): boolean {
    const turn = Math.floor(this.#time / BLINK);
    const chance = Math.abs(Math.sin((turn + this.#own) * 1.94));
    const since = this.#time - (turn + 0.2 + chance * 0.4) * BLINK;
    return chance > 0.75 && ((since > 0 && since < 0.11) || (chance > 0.99 && since > 0.24 && since < 0.33));
  }
  /** How far what hangs leans to the right; `place`: of its end, if it hung straight, as the node's x. */
  lean(slot: number, place: number, scale: number): number {
    const end = (this.#ends[slot] ??= { place, speed: 0 });
    if (Math.abs(place - end.place) > HANGING) Object.assign(end, { place, speed: 0 });
    for (let left = Math.min(this.#unpainted, LONGEST); left > 1e-6; left -= STEP) {
      const dt = Math.min(left, STEP);
      end.speed += (SWING * SWING * (place - end.place) - 2 * REST * SWING * end.speed) * dt;
      end.place += end.speed * dt;
    }
    const most = MOST * HANGING * Math.abs(scale);
    end.place = clamp(end.place, place - most, place + most);
    return (end.place - place) / HANGING / (scale || 1);
  }
}
