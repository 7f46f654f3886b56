// How a scrolled content moves by itself, one axis at a time.
import { clamp } from '../scene/clamp.ts';

export interface Limits {
  min: number;
  max: number;
}
export interface Step {
  at: number;
  speed: number;
  done: boolean;
}
/** Goes on from a place with a speed for some seconds. */
export type Motion = (at: number, speed: number, dt: number) => Step;

const GLIDE = 0.45;
const SPRING = 14;
const FASTEST_OVER_EDGE = 1500;

export const within = (value: number, { min, max }: Limits) => clamp(value, min, max);

/** A spring that never swings past its aim by itself; exact for steps of any length. */
function spring(aim: number, at: number, speed: number, dt: number): Step {
  const off = at - aim;
  const pull = speed + SPRING * off;
  const fade = Math.exp(-SPRING * dt);
  const next = (off + pull * dt) * fade;
  const nextSpeed = (speed - SPRING * pull * dt) * fade;
  const done = Math.abs(next) < 0.5 && Math.abs(nextSpeed) < 20;
  return { at: done ? aim : aim + next, speed: done ? 0 : nextSpeed, done };
}

/** Runs out slowly, and is pulled back where it leaves the limits. */
export const glide =
  (limits: () => Limits): Motion =>
  (at, speed, dt) => {
    const room = limits();
    const edge = within(at, room);
    if (edge !== at) return spring(edge, at, speed, dt);
    const fade = Math.exp(-dt / GLIDE);
    const next = at + speed * GLIDE * (1 - fade);
    const slower = speed * fade;
    if (within(next, room) !== next)
      return { at: next, speed: clamp(slower, -FASTEST_OVER_EDGE, FASTEST_OVER_EDGE), done: false };
    return { at: next, speed: slower, done: Math.abs(slower) < 15 };
  };

export const springTo =
  (aim: () => number): Motion =>
  (at, speed, dt) =>
    spring(aim(), at, speed, dt);

/** There in a given time, slowing down towards the end. It has no speed of its own: a finger presses what it meets. */
export function easeTo(aim: () => number, seconds: number): Motion {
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

/** What a pull beyond the edge shows: less and less, never more than half of the window. */
export function elastic(at: number, limits: Limits, window: number): number {
  const edge = within(at, limits);
  const over = Math.abs(at - edge);
  return edge + (Math.sign(at - edge) * (over * 0.5 * window)) / (over + window || 1);
}
