import { app, guarded, warn } from '#engine';
import type { Carried } from './Payloads.ts';

type Callback = (payload?: any) => unknown;
type Answer<Name extends string> = (...carried: Carried<Name>) => unknown;
interface Registration {
  target: unknown;
  function: Callback;
  isOnce: boolean;
}

/**
 * The one bus on which all parts of the game tell each other what has changed. A name carries at most one value.
 * Who listens removes its listeners before it goes.
 */
export class EventCenter {
  /** A removed listener leaves an empty slot, so that a dispatch under way keeps its place. */
  static events = new Map<string, (Registration | null)[]>();
  /** Values of waiting posts that nobody has heard yet. */
  static waitList = new Map<string, unknown[]>();
  static pause = false;
  static pausename = new Map<string, 0 | 1>();

  static hasEvent(name: string): boolean {
    return EventCenter.events.has(name);
  }

  static regisEvent<Name extends string>(name: Name, callback: Answer<Name>, target: unknown, isOnce = false): void {
    if (name == null || !callback || target == null) throw new Error('regis event erro');
    const slots = EventCenter.events.get(name) ?? [];
    EventCenter.events.set(name, slots);
    slots.push({ target, function: callback as Callback, isOnce });
    const waiting = EventCenter.waitList.get(name);
    while (waiting?.length) EventCenter.#dispatch(name, waiting.shift());
  }
  /** The listener goes after its first call that does not fail. */
  static regisEventOnce<Name extends string>(name: Name, callback: Answer<Name>, target: unknown): void {
    EventCenter.regisEvent(name, callback, target, true);
  }

  /** To the listeners of this moment; without any it is lost. */
  static postEvent<Name extends string>(name: Name, ...[payload]: Carried<Name>): void {
    EventCenter.#dispatch(name, payload);
  }
  /** Kept for the first listener when the name has never had one. */
  static postWaitEvent<Name extends string>(name: Name, ...[payload]: Carried<Name>): void {
    if (EventCenter.#dispatch(name, payload)) return;
    const waiting = EventCenter.waitList.get(name) ?? [];
    EventCenter.waitList.set(name, waiting);
    waiting.push(payload);
  }

  static removeEvent<Name extends string>(name: Name, callback: Answer<Name>, target: unknown): void {
    const slots = EventCenter.events.get(name);
    if (!slots) return;
    let all = true;
    slots.forEach((slot, i) => {
      if (slot?.function === callback && slot.target === target) slots[i] = null;
      else all = false;
    });
    if (all) EventCenter.events.delete(name);
  }
  /** All listeners of one object. */
  static removeEventWithStarget(target: unknown): void {
    for (const slots of EventCenter.events.values())
      slots.forEach((slot, i) => {
        if (slot?.target !== target) return;
        slots[i] = null;
        EventCenter.#hasGaps = true;
      });
    EventCenter.#closeGaps();
  }
  static removeEventWithEvevtName(name: string): void {
    EventCenter.events.delete(name);
  }

  static pauseAll(): void {
    EventCenter.pause = true;
  }
  static resumeAll(): void {
    EventCenter.pause = false;
    EventCenter.pausename.clear();
  }
  static pauseEvent(name: string): void {
    EventCenter.pausename.set(name, 1);
  }
  static resumeEvent(name: string): void {
    EventCenter.pausename.set(name, 0);
  }

  /** For a new start of the game in the same program. */
  static clear(): void {
    EventCenter.events.clear();
    EventCenter.waitList.clear();
    EventCenter.resumeAll();
    EventCenter.#chords.clear();
    EventCenter.#held.clear();
  }

  /** Posts under way; one may lead to another. */
  static #posts = 0;
  static #hasGaps = false;
  /** Not during a post: it would pass over the next listener. */
  static #closeGaps(): void {
    if (EventCenter.#posts || !EventCenter.#hasGaps) return;
    EventCenter.#hasGaps = false;
    for (const [name, slots] of EventCenter.events) EventCenter.events.set(name, slots.filter(Boolean));
  }
  static #paused = (name: string) => EventCenter.pause || EventCenter.pausename.get(name) === 1;

  /** False when nobody ever listened to the name, so that a waiting post keeps its value. */
  static #dispatch(name: string, payload: unknown): boolean {
    if (EventCenter.#paused(name)) return true;
    const slots = EventCenter.events.get(name);
    if (!slots) return false;
    EventCenter.#posts++;
    // listeners added meanwhile are called too
    for (let i = 0; i < slots.length; i++) {
      const slot = slots[i];
      if (!slot) continue;
      try {
        slot.function.call(slot.target, payload);
        if (slot.isOnce && slots[i] === slot) {
          slots[i] = null;
          EventCenter.#hasGaps = true;
        }
      } catch (error) {
        warn(`listener of "${name}" failed`, error);
      }
    }
    EventCenter.#posts--;
    EventCenter.#closeGaps();
    return true;
  }

  // ------------------------------------------------------------ keyboard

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
