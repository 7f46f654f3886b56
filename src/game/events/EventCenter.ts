import { app, guarded, onClose } from '#engine';
import type { KnownEvent, PayloadArgs } from './Payloads.ts';

type Callback = (payload?: any) => unknown;
type Listener<Name extends string> = (...carried: PayloadArgs<Name>) => unknown;
interface Registration {
  target: unknown;
  function: Callback;
  isOnce: boolean;
}

/**
 * The event bus of the game. An event carries at most one value. Objects remove their listeners before they are
 * destroyed.
 */
export class EventCenter {
  /**
   * Listeners by event, in the order in which they were added. The null keeps an event known when several listeners
   * were removed one by one: `postWaitEvent` then stores nothing.
   */
  static events = new Map<string, Set<Registration | null>>();
  /** Values that `postWaitEvent` keeps for the first listener. */
  static waitList = new Map<string, unknown[]>();
  static pause = false;
  static pausename = new Map<string, 0 | 1>();

  static regisEvent<Name extends string>(
    name: KnownEvent<Name>,
    callback: Listener<Name>,
    target: unknown,
    isOnce = false,
  ): void {
    if (name == null || !callback || target == null) throw new Error('regis event erro');
    const listeners = EventCenter.events.get(name) ?? new Set();
    EventCenter.events.set(name, listeners);
    listeners.add({ target, function: callback as Callback, isOnce });
    const waiting = EventCenter.waitList.get(name);
    while (waiting?.length) EventCenter.#dispatch(name, waiting.shift());
  }
  /** The listener is removed after its first call that doesn't throw. */
  static regisEventOnce<Name extends string>(name: KnownEvent<Name>, callback: Listener<Name>, target: unknown): void {
    EventCenter.regisEvent(name, callback, target, true);
  }

  /** Calls the current listeners. Without any the event is lost. */
  static postEvent<Name extends string>(name: KnownEvent<Name>, ...[payload]: PayloadArgs<Name>): void {
    EventCenter.#dispatch(name, payload);
  }
  /** Like `postEvent`, but an event that has never had a listener is kept for the first one. */
  static postWaitEvent<Name extends string>(name: KnownEvent<Name>, ...[payload]: PayloadArgs<Name>): void {
    if (EventCenter.#dispatch(name, payload)) return;
    const waiting = EventCenter.waitList.get(name) ?? [];
    EventCenter.waitList.set(name, waiting);
    waiting.push(payload);
  }

  static removeEvent<Name extends string>(name: KnownEvent<Name>, callback: Listener<Name>, target: unknown): void {
    const listeners = EventCenter.events.get(name);
    if (!listeners) return;
    const leaving = [...listeners].filter((one) => one?.function === callback && one.target === target);
    if (leaving.length === listeners.size) EventCenter.events.delete(name);
    else if (leaving.length) listeners.add(null);
    for (const one of leaving) listeners.delete(one);
  }
  /** All listeners of one object. */
  static removeEventWithStarget(target: unknown): void {
    for (const listeners of EventCenter.events.values())
      for (const one of listeners) if (one?.target === target) listeners.delete(one);
  }
  static resumeAll(): void {
    EventCenter.pause = false;
    EventCenter.pausename.clear();
  }

  /** Forgets all listeners and waiting events. */
  static clear(): void {
    EventCenter.events.clear();
    EventCenter.waitList.clear();
    EventCenter.resumeAll();
    EventCenter.#chords.clear();
    EventCenter.#held.clear();
  }

  static #paused = (name: string) => EventCenter.pause || EventCenter.pausename.get(name) === 1;

  /** False if the event has never had a listener, so that `postWaitEvent` keeps the value. */
  static #dispatch(name: string, payload: unknown): boolean {
    if (EventCenter.#paused(name)) return true;
    const listeners = EventCenter.events.get(name);
    if (!listeners) return false;
    // listeners that are added meanwhile are called too, removed ones aren't
    for (const one of listeners) {
      if (!one) continue;
      guarded(`listener of "${name}"`, () => {
        one.function.call(one.target, payload);
        if (one.isOnce) listeners.delete(one);
      });
    }
    return true;
  }

  // ------------------------------------------------------------ no screen uses these at present

  static hasEvent(name: string): boolean {
    return EventCenter.events.has(name);
  }
  static removeEventWithEvevtName(name: string): void {
    EventCenter.events.delete(name);
  }

  static pauseAll(): void {
    EventCenter.pause = true;
  }
  static pauseEvent(name: string): void {
    EventCenter.pausename.set(name, 1);
  }
  static resumeEvent(name: string): void {
    EventCenter.pausename.set(name, 0);
  }

  static #chords = new Map<string, Registration>();
  static #held = new Set<string>();
  static #listening: unknown = null;
  static #chord = (codes: Iterable<string>) => [...codes].sort().join('+');

  /** Calls back when exactly these keys are held. */
  static regiskeyCodeEvent(callback: Callback, target: unknown, ...codes: string[]): void {
    const chord = EventCenter.#chord(codes);
    if (EventCenter.#chords.has(chord)) throw new Error('has keyCodeEvent ');
    EventCenter.#chords.set(chord, { function: callback, target, isOnce: false });
    if (EventCenter.#listening === app.scene) return;
    EventCenter.#listening = app.scene;
    app.events.on('key-down', EventCenter.#keyDown);
    app.events.on('key-up', (code: string) => EventCenter.#held.delete(code));
  }
  static removekeyCodeEvent(...codes: string[]): void {
    EventCenter.#chords.delete(EventCenter.#chord(codes));
  }
  static #keyDown = (code: string): void => {
    if (EventCenter.#held.has(code)) return;
    EventCenter.#held.add(code);
    const held = EventCenter.#chord(EventCenter.#held);
    const chord = EventCenter.#chords.get(held);
    guarded('key listener', () => chord?.function.call(chord.target, held));
  };
}
onClose(() => EventCenter.clear());
