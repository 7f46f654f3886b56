import type { Prefab } from './build.ts';
import { addTimer, nextFrame, removeTimers, type Timing } from './clock.ts';
import type { Node } from './Node.ts';

/** Are two types the same, `readonly` included? */
type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type IsReadonly<T, K extends keyof T> = Same<Pick<T, K>, Readonly<Pick<T, K>>>;
/** What a prefab makes for its component: all fields that hold a node, a component or a prefab. Getters are readonly. */
type Made<T> = {
  [K in Exclude<keyof T, keyof Component> as [T[K], IsReadonly<T, K>] extends [Node | Component | Prefab, false]
    ? K
    : never]: T[K];
};

/** Behaviour on a node. The hooks are called by the node's life cycle, never by game code. */
export abstract class Component {
  /** Set when the component is added to a node, before any hook runs. */
  node!: Node;
  /** Accessors that a clone copies; plain fields are copied anyway. */
  static copied: readonly string[] = [];

  /** 'always': its `update` goes on while the game is paused. */
  clock: 'node' | 'always' = 'node';

  #enabled = true;
  /** Set by the life cycle. */
  readonly state = { loaded: false, started: false, on: false, destroyed: false };

  /** Called once, as soon as the node is in the scene. */
  onLoad?(): void;
  onEnable?(): void;
  /** Called once, before the first `update`. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  get enabled(): boolean {
    return this.#enabled;
  }
  set enabled(value: boolean) {
    if (this.#enabled === value) return;
    this.#enabled = value;
    this.node?.componentSwitched(this);
  }

  get isValid(): boolean {
    return !this.state.destroyed;
  }
  /** Enabled, on a node that is active with all above it. */
  get running(): boolean {
    return this.#enabled && !this.state.destroyed && !!this.node?.activeInHierarchy;
  }

  /** Sets several fields, also of a new component: `use: [new RigidBody().set({ type: 'static' })]`. */
  set<T extends Component>(this: T, fields: Partial<T>): T {
    return Object.assign(this, fields);
  }

  /** Gives a new component what its prefab has made for it. The compiler names what is missing. */
  fillWith<T extends Component>(this: T, fields: Partial<T> & Made<T>): T {
    return this.set(fields);
  }

  // A component's own time stands still while its node is hidden, and ends with it. `gameClock` and `wallClock` go on.

  /** Never resolves if the component ends before. */
  wait(seconds: number): Promise<void> {
    return new Promise((resolve) => this.after(seconds, () => resolve()));
  }
  /** Calls once. */
  after(seconds: number, call: (dt: number) => void): void {
    addTimer(this, call, seconds, { times: 1 });
  }
  /** Calls again and again, with 0 each frame. */
  every(interval: number, call: (dt: number) => void, timing: Timing = {}): void {
    addTimer(this, call, interval, timing);
  }
  endTimer(call: (dt: number) => void): void {
    removeTimers(this, call);
  }
  endTimers(): void {
    removeTimers(this);
  }
  /** Calls after the next layout and drawing, when sizes are valid. */
  nextFrame(call: () => void): void {
    nextFrame(call, this);
  }

  /** Removes the component from its node. */
  destroy(): void {
    this.node?.removeComponent(this);
  }
}

/** A component class, abstract ones included, for look-ups. */
export type ComponentClass<T extends Component = Component> = abstract new (...args: never[]) => T;

/** Compares the names of the class and its base classes, by which panels and scenes are found. */
export function isNamed(component: Component, name: string): boolean {
  for (let type = component.constructor; type && type !== Function.prototype; type = Object.getPrototypeOf(type))
    if (type.name === name) return true;
  return false;
}
