import { guarded } from './log.ts';

/** The parts of a frame, in order. Modules of the engine add steps by `everyFrame`. */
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
/** Phases that also run while the game is paused. */
const ALWAYS: readonly Phase[] = ['input', 'afterUpdate', 'layout', 'draw'];

type Step = (dt: number, paused: boolean) => void;
const steps = new Map<Phase, Step[]>(PHASES.map((phase) => [phase, []]));

/** Adds a step to a phase. The returned function removes it. */
export function everyFrame(phase: Phase, step: Step): () => void {
  const list = steps.get(phase)!;
  list.push(step);
  return () => {
    const index = list.indexOf(step);
    if (index >= 0) list.splice(index, 1);
  };
}

export function runPhases(dt: number, paused: boolean): void {
  for (const phase of PHASES) {
    if (paused && !ALWAYS.includes(phase)) continue;
    for (const step of [...steps.get(phase)!]) guarded(`frame phase ${phase}`, () => step(dt, paused));
  }
}
