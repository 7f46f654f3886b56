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
interface Job {
  owner: Owner | null;
  call: (dt: number) => void;
  /** It waits until so many frames have been drawn. */
  due: number;
  ended: boolean;
}
interface Timer extends Job {
  interval: number;
  left: number;
  /** From the last run to the next. */
  wait: number;
  /** Since the last run. */
  passed: number;
}

let timers: Timer[] = [];
let jobs: Job[] = [];
let drawn = 0;

export function addTimer(owner: Owner | null, call: (dt: number) => void, interval: number, timing: Timing = {}): void {
  // the same call scheduled again starts afresh, it never runs twice
  dropTimers(owner, call);
  const { times = Infinity, delay = interval } = timing;
  if (times <= 0) return;
  if (times === 1 && interval <= 0 && delay <= 0) return nextFrame(call, owner);
  // what its owner asked for earlier comes earlier, however long the first frame is
  const due = jobs.findLast((job) => job.owner === owner)?.due ?? 0;
  timers.push({ owner, call, due, interval, left: times, wait: delay, passed: 0, ended: false });
}

/** Runs after the next layout pass and drawing, never in the frame or gap in which it was asked for. */
export function nextFrame(call: (dt: number) => void, owner: Owner | null = null): void {
  jobs.push({ owner, call, due: drawn + 1, ended: false });
}

export function dropTimers(owner: Owner | null, call?: unknown): void {
  for (const one of [...timers, ...jobs]) if (one.owner === owner && (!call || one.call === call)) one.ended = true;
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

const standsStill = ({ ended, owner }: Job) => ended || owner?.running === false;
const isOver = ({ ended, owner }: Job) => ended || owner?.isValid === false;

everyFrame('timers', (dt) => {
  for (const job of jobs) {
    if (standsStill(job) || drawn < job.due) continue;
    job.ended = true;
    guarded('next-frame job', () => job.call(0));
  }
  const count = timers.length; // timers added from here on begin in the next frame
  for (let i = 0; i < count; i++) {
    const timer = timers[i];
    if (standsStill(timer)) continue;
    timer.passed += dt;
    if (timer.passed < timer.wait - 1e-9 || drawn < timer.due) continue;
    // at most once a frame; time that is left over is dropped, and game rules rely on that
    const { passed } = timer;
    timer.passed = 0;
    timer.wait = timer.interval;
    if (--timer.left <= 0) timer.ended = true;
    guarded('schedule', () => timer.call(passed));
  }
  if (jobs.some(isOver)) jobs = jobs.filter((job) => !isOver(job));
  if (timers.some(isOver)) timers = timers.filter((timer) => !isOver(timer));
});
// the first drawing step of the frame: what comes later in this frame waits for the next drawing
everyFrame('draw', () => void drawn++);

whenClosed(() => {
  passed = 0;
  timers = [];
  jobs = [];
});
/** How much is scheduled, for leak checks. */
export const scheduledCount = () => [...timers, ...jobs].filter((one) => !isOver(one)).length;
