// Maps and lists of the saved records. A saved game may be old, truncated or edited by hand: each collection keeps an
// example of its entries, and entries of another type are dropped when it is loaded.

const examples = new WeakMap<object, unknown>();

/** An empty map from ids to values like the example. Without an example any value goes. */
export function mapOf<V>(example?: V): Map<number, Widen<V>> {
  const map = new Map<number, Widen<V>>();
  examples.set(map, example);
  return map;
}
export function listOf<V>(example: V, start: Widen<V>[] = []): Widen<V>[] {
  examples.set(start, example);
  return start;
}
type Widen<V> = V extends boolean ? boolean : V extends number ? number : V extends string ? string : V;

/** The loaded value without entries of the wrong type; undefined if it isn't even the same kind of collection. */
export function sanitized(value: unknown, initial: object): object | undefined {
  const example = examples.get(initial);
  if (initial instanceof Map) {
    if (!(value instanceof Map)) return undefined;
    for (const [key, entry] of value) {
      const fit = sanitizeEntry(entry, example);
      if (fit === undefined) value.delete(key);
      else value.set(key, fit);
    }
    return value;
  }
  if (Array.isArray(initial)) {
    if (!Array.isArray(value)) return undefined;
    return value.map((entry) => sanitizeEntry(entry, example)).filter((entry) => entry !== undefined);
  }
  return isPlain(value) ? value : undefined;
}

function sanitizeEntry(entry: unknown, example: unknown): unknown {
  if (entry === null) return undefined;
  if (example === undefined) return entry;
  if (Array.isArray(example)) return Array.isArray(entry) ? entry : undefined;
  if (!isPlain(example)) return typeof entry === typeof example ? entry : undefined;
  if (!isPlain(entry)) return undefined;
  // a damaged member gets its default, so that the player keeps the entry
  for (const [name, member] of Object.entries(example))
    entry[name] =
      (Object.hasOwn(entry, name) ? sanitizeEntry(entry[name], member) : undefined) ??
      (Array.isArray(member) ? [] : member);
  return entry;
}

export const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Map);

const UNSAFE = ['__proto__', 'constructor', 'prototype'];
/** Members of an object from the network, without names that could change its prototype. */
export const safeEntries = (object: object): [string, unknown][] =>
  Object.entries(object).filter(([name]) => !UNSAFE.includes(name));
export const safeCopy = (object: object) => Object.fromEntries(safeEntries(object));
