// How content moves without a finger, for one axis.
import { clamp } from '../scene/clamp.ts';

export interface Limits {
  min: number;
  max: number;
}
export interface MotionState {
  at: number;
  speed: number;
  done: boolean;
}
/** Computes the next position and speed. */
export type ScrollMotion = (at: number, speed: number, dt: number) => MotionState;

const GLIDE_SECONDS = 0.45;
const SPRING_FREQUENCY = 14;
const MAX_SPEED_OVER_EDGE = 1500;

export const within = (value: number, { min, max }: Limits) => clamp(value, min, max);

/** A critically damped spring, exact for steps of any length. */
function spring(aim: number, at: number, speed: number, dt: number): MotionState {
  const off = at - aim;
  const pull = speed + SPRING_FREQUENCY * off;
  const fade = Math.exp(-SPRING_FREQUENCY * dt);
  const next = (off + pull * dt) * fade;
  const nextSpeed = (speed - SPRING_FREQUENCY * pull * dt) * fade;
  const done = Math.abs(next) < 0.5 && Math.abs(nextSpeed) < 20;
  return { at: done ? aim : aim + next, speed: done ? 0 : nextSpeed, done };
}

/** Slows down, and springs back from beyond the limits. */
export const glide =
  (limits: () => Limits): ScrollMotion =>
  (at, speed, dt) => {
    const room = limits();
    const edge = within(at, room);
    if (edge !== at) return spring(edge, at, speed, dt);
    const fade = Math.exp(-dt / GLIDE_SECONDS);
    const next = at + speed * GLIDE_SECONDS * (1 - fade);
    const slower = speed * fade;
    if (within(next, room) !== next)
      return { at: next, speed: clamp(slower, -MAX_SPEED_OVER_EDGE, MAX_SPEED_OVER_EDGE), done: false };
    return { at: next, speed: slower, done: Math.abs(slower) < 15 };
  };

export const springTo =
  (aim: () => number): ScrollMotion =>
  (at, speed, dt) =>
    spring(aim(), at, speed, dt);

/** Moves to a position in a given time. Its speed is 0, so that a touch presses what is there. */
export function easeTo(aim: () => number, seconds: number): ScrollMotion {
  let from: number | null = null;
  let passed = 0;
  return (at, _, dt) => {
    from ??= at;
    passed += dt;
    const left = Math.max(0, 1 - passed / seconds);
    const next = aim() + (from - aim()) * left ** 3;
    return { at: next, speed: 0, done: left === 0 };
  };
}

/** Position of content that is pulled beyond its limits: less and less, at most half of the window. */
export function elastic(at: number, limits: Limits, window: number): number {
  const edge = within(at, limits);
  const over = Math.abs(at - edge);
  return edge + (Math.sign(at - edge) * (over * 0.5 * window)) / (over + window || 1);
}
