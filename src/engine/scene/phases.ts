import { guarded } from './log.ts';

/** The order of work inside a frame. Modules of the engine take part by `everyFrame`. */
const PHASES = [
  'input',
  'start',
  'update',
  'physics',
  'timers',
  'motion',
  'lateUpdate',
  'afterUpdate',
  'layout',
  'draw',
] as const;
export type Phase = (typeof PHASES)[number];
/** Game time stands still while the game is paused; these phases go on. */
const ALWAYS: readonly Phase[] = ['input', 'afterUpdate', 'layout', 'draw'];

type Step = (dt: number, paused: boolean) => void;
const steps = new Map<Phase, Step[]>(PHASES.map((phase) => [phase, []]));

/** Adds a step to one phase of every frame; the returned function takes it out again. */
export function everyFrame(phase: Phase, step: Step): () => void {
  const list = steps.get(phase)!;
  list.push(step);
  return () => {
    const place = list.indexOf(step);
    if (place >= 0) list.splice(place, 1);
  };
}

const endings: (() => void)[] = [];
/** Modules of the engine forget here what they know of a game that was closed. */
export function whenClosed(forget: () => void): void {
  endings.push(forget);
}
export function runEndings(): void {
  for (const forget of endings) forget();
}

export function runPhases(dt: number, paused: boolean): void {
  for (const phase of PHASES) {
    if (paused && !ALWAYS.includes(phase)) continue;
    for (const step of [...steps.get(phase)!]) guarded(`frame phase ${phase}`, () => step(dt, paused));
  }
}
