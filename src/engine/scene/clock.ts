// Timers on game time, of components and without an owner, and jobs for the next frame.
import { guarded } from './log.ts';
import { onClose } from './perRun.ts';
import { everyFrame } from './phases.ts';

/** Owner of a timer: the timer pauses and ends with it. */
export interface Owner {
  readonly running: boolean;
  readonly isValid: boolean;
}
export interface Timing {
  /** Number of runs; absent: for ever. */
  times?: number;
  /** Seconds before the first run; absent: one interval. */
  delay?: number;
}
interface Job {
  owner: Owner | null;
  call: (dt: number) => void;
  /** Runs when so many frames have been drawn. */
  due: number;
  ended: boolean;
}
interface Timer extends Job {
  interval: number;
  left: number;
  /** Seconds from the last run to the next. */
  wait: number;
  /** Seconds since the last run. */
  passed: number;
}

let timers: Timer[] = [];
let jobs: Job[] = [];
let framesDrawn = 0;

export function addTimer(owner: Owner | null, call: (dt: number) => void, interval: number, timing: Timing = {}): void {
  // scheduling the same call again restarts it
  removeTimers(owner, call);
  const { times = Infinity, delay = interval } = timing;
  if (times <= 0) return;
  if (times === 1 && interval <= 0 && delay <= 0) return nextFrame(call, owner);
  // after earlier jobs of the same owner, even if the first frame is long
  const due = jobs.findLast((job) => job.owner === owner)?.due ?? 0;
  timers.push({ owner, call, due, interval, left: times, wait: delay, passed: 0, ended: false });
}

/** Calls after the next layout and drawing, never in the current frame. */
export function nextFrame(call: (dt: number) => void, owner: Owner | null = null): void {
  jobs.push({ owner, call, due: framesDrawn + 1, ended: false });
}

export function removeTimers(owner: Owner | null, call?: unknown): void {
  for (const one of [...timers, ...jobs]) if (one.owner === owner && (!call || one.call === call)) one.ended = true;
}

/** Stands still only while the game is paused, whatever is shown. */
export const gameClock = {
  wait: (seconds: number) => new Promise<void>((resolve) => void gameClock.after(seconds, resolve)),
  /** Calls once. The returned function prevents it. */
  after: (seconds: number, call: () => void) => gameClock.every(seconds, call, { times: 1 }),
  /** Calls again and again. The returned function ends it. */
  every(interval: number, call: (dt: number) => void, timing: Timing = {}): () => void {
    const own = (dt: number) => call(dt);
    addTimer(null, own, interval, timing);
    return () => removeTimers(null, own);
  },
};

let passed = 0;
let tick = 0;
everyFrame('start', (dt) => {
  passed += 60 * dt;
  tick = Math.round(passed);
  passed -= tick;
});
/** How many sixtieths of a second this frame takes, for things that move a fixed step 60 times a second. */
export const ticks = () => tick;

const isPaused = ({ ended, owner }: Job) => ended || owner?.running === false;
const isDone = ({ ended, owner }: Job) => ended || owner?.isValid === false;

everyFrame('timers', (dt) => {
  for (const job of jobs) {
    if (isPaused(job) || framesDrawn < job.due) continue;
    job.ended = true;
    guarded('next-frame job', () => job.call(0));
  }
  const count = timers.length; // timers added from here on begin in the next frame
  for (let i = 0; i < count; i++) {
    const timer = timers[i];
    if (isPaused(timer)) continue;
    timer.passed += dt;
    if (timer.passed < timer.wait - 1e-9 || framesDrawn < timer.due) continue;
    // at most once a frame; game rules rely on the rest of the time being dropped
    const { passed } = timer;
    timer.passed = 0;
    timer.wait = timer.interval;
    if (--timer.left <= 0) timer.ended = true;
    guarded('timer', () => timer.call(passed));
  }
  if (jobs.some(isDone)) jobs = jobs.filter((job) => !isDone(job));
  if (timers.some(isDone)) timers = timers.filter((timer) => !isDone(timer));
});
// counted before the frame is drawn: later jobs of this frame wait for the next one
everyFrame('draw', () => void framesDrawn++);

onClose(() => {
  passed = 0;
  timers = [];
  jobs = [];
});
/** How much is scheduled, for leak checks. */
export const scheduledCount = () => [...timers, ...jobs].filter((one) => !isDone(one)).length;
