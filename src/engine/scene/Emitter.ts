import { guarded } from './log.ts';

export type Listener = (...args: any[]) => void;
interface Entry {
  call: Listener;
  target: unknown;
  once: boolean;
}

/** Listeners by event name. One function with one target is added once; if a listener throws, the others still run. */
export class Emitter {
  #lists = new Map<string, Entry[]>();

  on(name: string, call: Listener, target?: unknown, once = false): void {
    const list = this.#lists.get(name) ?? [];
    if (!this.#lists.has(name)) this.#lists.set(name, list);
    if (!list.some((entry) => entry.call === call && entry.target === target)) list.push({ call, target, once });
  }

  once(name: string, call: Listener, target?: unknown): void {
    this.on(name, call, target, true);
  }

  /** Without `call` removes all listeners of the target; without a target, too, all of that event. */
  off(name: string, call?: Listener, target?: unknown): void {
    const list = this.#lists.get(name);
    if (!list) return;
    const kept = list.filter(
      (entry) => (call && entry.call !== call) || (target !== undefined && entry.target !== target),
    );
    if (kept.length) this.#lists.set(name, kept);
    else this.#lists.delete(name);
  }

  offTarget(target: unknown): void {
    for (const name of [...this.#lists.keys()]) this.off(name, undefined, target);
  }

  offAll(): void {
    this.#lists.clear();
  }

  has(name: string): boolean {
    return this.#lists.has(name);
  }

  emit(name: string, ...args: unknown[]): void {
    const list = this.#lists.get(name);
    if (!list) return;
    for (const entry of [...list]) {
      if (!this.#lists.get(name)?.includes(entry)) continue; // removed by a listener before its turn
      if (entry.once) this.off(name, entry.call, entry.target);
      guarded(`listener of "${name}"`, () => entry.call.apply(entry.target, args));
    }
  }
}
