import { addTimer, dropTimers, nextFrame, type Timing } from './clock.ts';
import type { Node } from './Node.ts';

/** Behaviour on a node. The hooks are called by the node's life cycle, never by game code. */
export abstract class Component {
  /** Set when the component is added to a node, before any hook runs. */
  node!: Node;
  /** Names of accessors that a clone takes over; plain fields are copied anyway. */
  static copied: readonly string[] = [];

  /** 'always': its `update` goes on while the game is paused. */
  clock: 'node' | 'always' = 'node';

  #enabled = true;
  /** Kept by the life cycle. */
  readonly state = { loaded: false, started: false, on: false, destroyed: false };

  /** Once, inside the call that brings the component into an active tree. */
  onLoad?(): void;
  onEnable?(): void;
  /** Once, at the beginning of the next frame, before the first `update`. */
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
  /** Enabled, and its node is active up to the root. */
  get running(): boolean {
    return this.#enabled && !this.state.destroyed && !!this.node?.activeInHierarchy;
  }

  /** Several fields at once, also where it is made: `use: [new RigidBody().set({ type: 'static' })]`. */
  set<T extends Component>(this: T, fields: Partial<T>): T {
    return Object.assign(this, fields);
  }

  /** Calls again and again on this component's clock, which stands still while the node is hidden. */
  schedule(call: (dt: number) => void, interval = 0, timing: Timing = {}): void {
    addTimer(this, call, interval, timing);
  }
  scheduleOnce(call: (dt: number) => void, delay = 0): void {
    addTimer(this, call, delay, { times: 1 });
  }
  unschedule(call: (dt: number) => void): void {
    dropTimers(this, call);
  }
  unscheduleAll(): void {
    dropTimers(this);
  }
  /** After a layout pass and a drawing: sizes are then valid. */
  nextFrame(call: () => void): void {
    nextFrame(call, this);
  }
  /** Resolves after game time on this component's clock; never when the component ends before. */
  wait(seconds: number): Promise<void> {
    return new Promise((resolve) => this.scheduleOnce(() => resolve(), seconds));
  }

  /** Takes the component off its node. */
  destroy(): void {
    this.node?.removeComponent(this);
  }
}

/** A component class, abstract ones included, for look-ups. */
export type ComponentClass<T extends Component = Component> = abstract new (...args: never[]) => T;

/** Panels and scenes are found by the name of their class or of a class it extends. */
export function isNamed(component: Component, name: string): boolean {
  for (let type = component.constructor; type && type !== Function.prototype; type = Object.getPrototypeOf(type))
    if (type.name === name) return true;
  return false;
}
