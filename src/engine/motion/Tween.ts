import { app } from '../scene/app.ts';
import { Component } from '../scene/Component.ts';
import { Node } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import type { Ease } from './ease.ts';
import { Call, Change, During, Repeat, RUNNING, type Step } from './steps.ts';
import { UpdateList } from './UpdateList.ts';

/** The numeric fields of a target. */
export type TweenValues<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };
export interface TweenOptions {
  /** For `stopTweensByTag`, which reaches every tween of the game. */
  tag?: number;
  /** 'game' goes on while the target is hidden, 'always' while the game is paused. */
  clock?: 'node' | 'game' | 'always';
  /** For plain objects: the tween pauses and ends with this node or component. */
  owner?: Node | Component;
}

const playing = new UpdateList<Tween>();
everyFrame('afterUpdate', (dt, paused) => {
  if (paused) for (const tween of playing.members) if (tween.alwaysMoves) tween.frame(dt);
});

/** A chain of steps on one target. It ends without notice when the target is destroyed. */
export class Tween<T extends object = object> {
  readonly tag: number | undefined;
  /** @internal */
  readonly alwaysMoves: boolean;
  #target: T;
  #owner: Node | Component;
  #onGameTime: boolean;
  #steps: Step[] = [];
  #branches: Tween[] = [];
  #runId = 0;
  #index = 0;
  #isDone = true;
  #stopped = false;
  #paused = false;
  /** Callbacks of `done`. */
  #doneCallbacks: (() => void)[] = [];

  constructor(target: T, { tag, clock, owner }: TweenOptions = {}) {
    const holder = target instanceof Node || target instanceof Component ? target : owner;
    this.#target = target;
    this.tag = tag;
    this.#owner = holder ?? app.scene;
    this.#onGameTime = clock === 'game' || !holder;
    this.alwaysMoves = clock === 'always';
  }

  to(seconds: number, goals: TweenValues<T>, ease: Ease = 'linear'): this {
    return this.#then(new Change(this.#target, seconds, goals as Record<string, number>, ease, false));
  }
  /** Adds to the values at the beginning of the step. */
  by(seconds: number, goals: Omit<TweenValues<T>, 'color'>, ease: Ease = 'linear'): this {
    return this.#then(new Change(this.#target, seconds, goals as Record<string, number>, ease, true));
  }
  /** Hands the progress, 0 to 1, to a function. */
  during(seconds: number, each: (progress: number) => void, ease: Ease = 'linear'): this {
    return this.#then(new During(seconds, each, ease));
  }
  delay(seconds: number): this {
    return this.#then(new During(seconds));
  }
  call(call: () => void): this {
    return this.#then(new Call(call));
  }
  /** Runs tweens at the same time. The next step begins when the last one has ended. */
  together(...branches: Tween<any>[]): this {
    this.#branches.push(...branches);
    return this.#then({
      begin: () => {
        for (const branch of branches) branch.#begin();
      },
      advance: (dt) => {
        let left = dt;
        for (const branch of branches)
          if (!branch.#isDone) left = Math.min(left, branch.#paused ? RUNNING : branch.#advance(dt));
        return left;
      },
    });
  }
  /** Runs all steps so far this often in all. */
  repeat(times: number): this {
    return this.#then(new Repeat(times));
  }
  forever(): this {
    return this.repeat(Infinity);
  }
  #then(step: Step): this {
    this.#steps.push(step);
    return this;
  }

  /** Begins at once: the first step reads its start values now. */
  start(): this {
    this.#stopped = false;
    this.#begin();
    playing.add(this as unknown as Tween);
    return this;
  }
  stop(): void {
    this.#stopped = true;
    this.#end();
  }
  #end(): void {
    this.#isDone = true;
    for (const branch of this.#branches) branch.#end();
  }
  pause(): void {
    this.#paused = true;
  }
  resume(): void {
    this.#paused = false;
  }
  get running(): boolean {
    return !this.#isDone;
  }
  /** Resolves at the natural end only, never when it was stopped or its target destroyed. */
  get done(): Promise<void> {
    return new Promise((resolve) => {
      if (this.#isDone && !this.#stopped && this.#index > 0) resolve();
      else this.#doneCallbacks.push(resolve);
    });
  }

  #begin(): void {
    this.#runId++;
    this.#isDone = this.#stopped;
    this.#enter(0);
  }
  #enter(index: number): void {
    this.#index = index;
    this.#steps[index]?.begin?.();
  }
  #advance(dt: number): number {
    let left = dt;
    let leftAtTurn = dt;
    const run = this.#runId;
    while (this.#index < this.#steps.length) {
      const step = this.#steps[this.#index];
      const rest = step.advance(left);
      if (!this.#owner.isValid) this.stop();
      // a callback may have stopped or restarted this tween
      if (this.#isDone) return left;
      if (this.#runId !== run || rest === RUNNING) return RUNNING;
      left = rest;
      if (!(step instanceof Repeat && step.again())) {
        this.#enter(this.#index + 1);
        continue;
      }
      this.#enter(0);
      // an endless loop without duration runs once a frame
      if (left === leftAtTurn && step.times === Infinity) return RUNNING;
      leftAtTurn = left;
    }
    this.#isDone = true;
    return left;
  }

  /** @internal one frame */
  frame(dt: number): void {
    if (!this.#owner.isValid) this.stop();
    if (this.#isDone || this.#paused) return;
    if (!this.#onGameTime && !isShown(this.#owner)) return;
    this.#advance(dt);
    if (this.#isDone && !this.#stopped) for (const tell of this.#doneCallbacks.splice(0)) tell();
  }
  /** @internal this one, and the branches inside it */
  *parts(): Generator<Tween> {
    yield this as unknown as Tween;
    for (const branch of this.#branches) yield* branch.parts();
  }
  /** @internal */
  moves(target: object): boolean {
    return this.#target === target;
  }
}

const isShown = (owner: Node | Component) => (owner instanceof Node ? owner.activeInHierarchy : owner.running);

const tweens = () => playing.members.flatMap((tween) => [...tween.parts()]);
const tweensOf = (target: object) => tweens().filter((tween) => tween.moves(target));

export const tween = <T extends object>(target: T, options?: TweenOptions) => new Tween<T>(target, options);
export function stopTweens(target: object): void {
  for (const tween of tweensOf(target)) tween.stop();
}
/** Stops all tweens with this tag, on any target. */
export function stopTweensByTag(tag: number): void {
  for (const tween of tweens()) if (tween.tag === tag) tween.stop();
}
export function pauseTweens(target: object): void {
  for (const tween of tweensOf(target)) tween.pause();
}
export function resumeTweens(target: object): void {
  for (const tween of tweensOf(target)) tween.resume();
}

/** A tween without a target: calls a function with the progress from 0 to 1. */
export const progress = (seconds: number, show: (progress: number) => void, ease?: Ease, owner?: Node | Component) =>
  tween({}, { owner }).during(seconds, show, ease).start();

/** How many tweens are kept, for leak checks. */
export const tweenCount = () => tweens().filter((tween) => tween.running).length;
