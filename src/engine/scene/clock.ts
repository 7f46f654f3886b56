// Game time: component schedules, jobs for the next frame, and timers without an owner (the root clock).
import { guarded } from './log.ts';
import { everyFrame, whenClosed } from './phases.ts';

/** The owner of a timer, which stands still while the owner does, and ends with it. */
export interface Owner {
  readonly running: boolean;
  readonly isValid: boolean;
}
export interface Timing {
  /** How often it runs in all; absent: for ever. */
  times?: number;
  /** Before the first run; absent: one interval. */
  delay?: number;
}
interface Timer {
  owner: Owner | null;
  call: (dt: number) => void;
  interval: number;
  left: number;
  /** From the last run to the next. */
  wait: number;
  /** Since the last run. */
  passed: number;
  /** A next-frame job that its owner asked for before: the timer waits until that has run. */
  first?: Job;
  ended: boolean;
}
interface Job {
  owner: Owner | null;
  call: () => void;
  /** What `dropTimers` knows it by. */
  source: unknown;
  ended: boolean;
}

let timers: Timer[] = [];
let queued: Job[] = [];
let ready: Job[] = [];
let running: Job[] = [];

export function addTimer(owner: Owner | null, call: (dt: number) => void, interval: number, timing: Timing = {}): void {
  // the same call scheduled again starts afresh, it never runs twice
  dropTimers(owner, call);
  if (timing.times !== undefined && timing.times <= 0) return;
  if (interval <= 0 && timing.times === 1 && !timing.delay) {
    nextFrame(() => call(0), owner, call);
    return;
  }
  const wait = timing.delay ?? interval;
  const first = queued.findLast((job) => job.owner === owner);
  timers.push({ owner, call, interval, left: timing.times ?? Infinity, wait, passed: 0, first, ended: false });
}

/** Runs after the next layout pass and drawing, never in the frame or gap in which it was asked for. */
export function nextFrame(call: () => void, owner: Owner | null = null, source: unknown = call): void {
  queued.push({ owner, call, source, ended: false });
}

export function dropTimers(owner: Owner | null, call?: unknown): void {
  for (const timer of timers) if (timer.owner === owner && (!call || timer.call === call)) timer.ended = true;
  for (const job of [...queued, ...ready, ...running])
    if (job.owner === owner && (!call || job.source === call)) job.ended = true;
}

/** Calls on game time that goes on whatever view is shown; the returned function ends it. */
export function every(interval: number, call: (dt: number) => void, timing: Timing = {}): () => void {
  const own = (dt: number) => call(dt);
  addTimer(null, own, interval, timing);
  return () => dropTimers(null, own);
}
export const after = (seconds: number, call: () => void) => every(seconds, call, { times: 1 });
/** Game time without an owner: stands still only while the game is paused. */
export const gameTime = (seconds: number) => new Promise<void>((resolve) => void after(seconds, resolve));

let passed = 0;
let beat = 0;
everyFrame('start', (dt) => {
  passed += 60 * dt;
  beat = Math.round(passed);
  passed -= beat;
});
/** How many sixtieths of a second this frame stands for: for things that move by a fixed step 60 times a second. */
export const beats = () => beat;

everyFrame('timers', (dt) => {
  running = ready;
  ready = [];
  for (const job of running) {
    if (job.ended || (job.owner && !job.owner.isValid)) continue;
    if (job.owner && !job.owner.running) ready.push(job);
    else guarded('next-frame job', job.call);
  }
  running = [];
  const count = timers.length; // timers added from here on begin in the next frame
  for (let i = 0; i < count; i++) {
    const timer = timers[i];
    if (timer.owner && !timer.owner.isValid) timer.ended = true;
    if (timer.ended || (timer.owner && !timer.owner.running)) continue;
    timer.passed += dt;
    if (timer.passed < timer.wait - 1e-9 || (timer.first && queued.includes(timer.first))) continue;
    // at most once a frame; time that is left over is dropped, and game rules rely on that
    const { passed } = timer;
    timer.passed = 0;
    timer.first = undefined;
    timer.wait = timer.interval;
    if (--timer.left <= 0) timer.ended = true;
    guarded('schedule', () => timer.call(passed));
  }
  if (timers.some((timer) => timer.ended)) timers = timers.filter((timer) => !timer.ended);
});
everyFrame('draw', () => {
  // the first drawing step of the frame; what comes later in this frame still counts as queued during it
  ready.push(...queued);
  queued = [];
});

whenClosed(() => {
  passed = 0;
  timers = [];
  queued = [];
  ready = [];
  running = [];
});
/** How much is scheduled, for leak checks. */
export const scheduledCount = () => timers.filter((timer) => !timer.ended).length + queued.length + ready.length;
