import { clamp, perRun } from '#engine';
import { BaseManager } from '../BaseManager.ts';
import { ConstValue } from './ConstValue.ts';
import { StorageData } from './StorageData.ts';

type Fields<R, T> = { [K in keyof R & string]: R[K] extends T ? K : never }[keyof R & string];
type MapField<R> = Fields<R, Map<any, any>>;
type Id<M> = M extends Map<infer K, any> ? K : never;
type Entry<M> = M extends Map<any, infer V> ? V : never;

const managers = perRun(() => new Map<unknown, unknown>());

/** The manager of that class; there is none before the data manager has built it. */
export const managerOf = <T>(Class: new () => T): T => managers.get().get(Class) as T;

/**
 * Keeps one saved record: a plain object whose fields hold their defaults. Every field has a key of its own in the
 * storage and is written as soon as it changes, so that nothing is lost whenever the game ends. Most operations of a
 * manager only read or write a field: they are created by `getter`, `setter` and the others below.
 */
export class DataManagerBase<R extends object> extends BaseManager {
  data: R;
  #fresh: new () => R;
  #prefix: string;

  constructor(record: new () => R, prefix = ConstValue.GAME_NAME) {
    super();
    this.#fresh = record;
    this.#prefix = prefix;
    this.data = new record();
    managers.get().set(new.target, this);
  }

  override init(): void {
    const data = this.data as Record<string, unknown>;
    for (const name of Object.keys(data)) data[name] = StorageData.getLocalItem(this.#prefix + name, data[name]);
  }
  override reSetGame(): void {
    this.data = new this.#fresh();
    for (const [name, value] of Object.entries(this.data)) this.saveData(name, value);
  }
  saveData(name: string, value: unknown): void {
    StorageData.setLocalItem(this.#prefix + name, value);
  }

  protected store<K extends keyof R & string>(field: K, value: R[K]): void {
    this.data[field] = value;
    this.saveData(field, value);
  }
  /**
   * Changes a number by an amount, within the limits. A decrease is a price: it is saved at the end of the current
   * step, after what it buys, because the program may end in between.
   */
  protected add<K extends Fields<R, number>>(field: K, delta: number, min = -Infinity, max = Infinity): void {
    const before = this.data[field];
    this.data[field] = clamp((before as number) + delta, min, max) as R[K];
    if (this.data[field] === before) return;
    const save = () => this.saveData(field, this.data[field]);
    if (delta < 0) void Promise.resolve().then(save);
    else save();
  }
  protected storeEntry<K extends MapField<R>>(field: K, id: Id<R[K]>, value: Entry<R[K]>): void {
    const map = this.data[field] as Map<unknown, unknown>;
    map.set(id, value);
    this.saveData(field, map);
  }

  protected getter<K extends keyof R & string>(field: K): () => R[K] {
    return () => this.data[field];
  }
  protected setter<K extends keyof R & string>(field: K): (value: R[K]) => void {
    return (value) => this.store(field, value);
  }
  protected adder(field: Fields<R, number>, min?: number, max?: number): (delta: number) => void {
    return (delta) => this.add(field, delta, min, max);
  }
  protected entryGetter<K extends MapField<R>, F>(field: K, fallback: F): (id: Id<R[K]>) => Entry<R[K]> | F {
    return (id) => (this.data[field] as Map<unknown, Entry<R[K]>>).get(id) ?? fallback;
  }
  /** Changes all entries and saves them together, because each write may take a phone milliseconds. */
  protected entryChanger<K extends MapField<R>>(
    field: K,
  ): (change: (value: Entry<R[K]>, id: Id<R[K]>) => Entry<R[K]>) => void {
    return (change) => {
      const map = this.data[field] as Map<Id<R[K]>, Entry<R[K]>>;
      let isChanged = false;
      for (const [id, value] of map) {
        map.set(id, change(value, id));
        isChanged ||= map.get(id) !== value;
      }
      if (isChanged) this.saveData(field, map);
    };
  }
  protected entrySetter<K extends MapField<R>>(field: K): (id: Id<R[K]>, value: Entry<R[K]>) => void {
    return (id, value) => this.storeEntry(field, id, value);
  }

  // ------------------------------------------------------------ no screen uses these at present

  mapToJson(map: Map<unknown, unknown>): string {
    return StorageData.toText(map);
  }
}
