import { app } from '../scene/app.ts';
import { Component } from '../scene/Component.ts';
import { Node } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import type { Ease } from './ease.ts';
import { Movers } from './Movers.ts';
import { Call, Change, During, GOING, Repeat, type Step } from './steps.ts';

/** The numbers of a target that can be moved. */
export type Goals<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };
export interface TweenOptions {
  /** For `stopTweensByTag`, which reaches every tween of the game. */
  tag?: number;
  /** 'game' goes on while the target is hidden, 'always' while the game is paused. */
  clock?: 'node' | 'game' | 'always';
  /** The motion of a plain object stands still and ends with this one. */
  owner?: Node | Component;
}

const playing = new Movers<Tween>();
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
  #run = 0;
  #at = 0;
  #over = true;
  #stopped = false;
  #paused = false;
  /** Who waits for its natural end. */
  #waiting: (() => void)[] = [];

  constructor(target: T, { tag, clock, owner }: TweenOptions = {}) {
    const holder = target instanceof Node || target instanceof Component ? target : owner;
    this.#target = target;
    this.tag = tag;
    this.#owner = holder ?? app.scene;
    this.#onGameTime = clock === 'game' || !holder;
    this.alwaysMoves = clock === 'always';
  }

  to(seconds: number, goals: Goals<T>, ease: Ease = 'linear'): this {
    return this.#then(new Change(this.#target, seconds, goals as Record<string, number>, ease, false));
  }
  /** Adds to what it finds when the step begins. */
  by(seconds: number, goals: Omit<Goals<T>, 'color'>, ease: Ease = 'linear'): this {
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
  /** Side by side, on any targets; the next step begins when the last of them has ended. */
  together(...branches: Tween<any>[]): this {
    this.#branches.push(...branches);
    return this.#then({
      begin: () => {
        for (const branch of branches) branch.#begin();
      },
      advance: (dt) => {
        let left = dt;
        for (const branch of branches)
          if (!branch.#over) left = Math.min(left, branch.#paused ? GOING : branch.#advance(dt));
        return left;
      },
    });
  }
  /** Everything so far runs this often in all. */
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
    this.#over = true;
    for (const branch of this.#branches) branch.#end();
  }
  pause(): void {
    this.#paused = true;
  }
  resume(): void {
    this.#paused = false;
  }
  get running(): boolean {
    return !this.#over;
  }
  /** Resolves at the natural end only, never when it was stopped or its target destroyed. */
  get done(): Promise<void> {
    return new Promise((resolve) => {
      if (this.#over && !this.#stopped && this.#at > 0) resolve();
      else this.#waiting.push(resolve);
    });
  }

  #begin(): void {
    this.#run++;
    this.#over = this.#stopped;
    this.#enter(0);
  }
  #enter(place: number): void {
    this.#at = place;
    this.#steps[place]?.begin?.();
  }
  #advance(dt: number): number {
    let left = dt;
    let leftAtTurn = dt;
    const run = this.#run;
    while (this.#at < this.#steps.length) {
      const step = this.#steps[this.#at];
      const rest = step.advance(left);
      if (!this.#owner.isValid) this.stop();
      // a call of its own may have stopped it, or begun it anew
      if (this.#over) return left;
      if (this.#run !== run || rest === GOING) return GOING;
      left = rest;
      const again = step.again?.();
      this.#enter(again ? 0 : this.#at + 1);
      if (!again) continue;
      // an endless round that takes no time runs once a frame
      if (left === leftAtTurn && (step as Repeat).times === Infinity) return GOING;
      leftAtTurn = left;
    }
    this.#over = true;
    return left;
  }

  /** @internal one frame */
  frame(dt: number): void {
    if (!this.#owner.isValid) this.stop();
    if (this.#over || this.#paused) return;
    if (!this.#onGameTime && !isShown(this.#owner)) return;
    this.#advance(dt);
    if (this.#over && !this.#stopped) for (const tell of this.#waiting.splice(0)) tell();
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
/** Wherever in the game they run. */
export function stopTweensByTag(tag: number): void {
  for (const tween of tweens()) if (tween.tag === tag) tween.stop();
}
export function pauseTweens(target: object): void {
  for (const tween of tweensOf(target)) tween.pause();
}
export function resumeTweens(target: object): void {
  for (const tween of tweensOf(target)) tween.resume();
}

/** Numbers without a target: the function gets the progress from 0 to 1. */
export const progress = (seconds: number, show: (progress: number) => void, ease?: Ease, owner?: Node | Component) =>
  tween({}, { owner }).during(seconds, show, ease).start();

/** How many tweens are kept, for leak checks. */
export const tweenCount = () => tweens().filter((tween) => tween.running).length;
