// Phones that are no longer renewed, and some hosts, lack what the language has learned since 2021.

function add(to: object, words: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(words))
    if (!(name in to)) Object.defineProperty(to, name, { value, configurable: true, writable: true });
}

type List = ArrayLike<unknown>;
function at(this: List, index: number): unknown {
  return this[index < 0 ? this.length + index : index];
}
type Test = (value: unknown, index: number, list: List) => unknown;
function findLastIndex(this: List, test: Test): number {
  let index = this.length - 1;
  while (index >= 0 && !test(this[index], index, this)) index--;
  return index;
}
function findLast(this: List, test: Test): unknown {
  return this[findLastIndex.call(this, test)];
}

add(Object, { hasOwn: (object: object, name: PropertyKey) => !!Object.getOwnPropertyDescriptor(object, name) });
add(Array.prototype, { at, findLast, findLastIndex });
add(String.prototype, { at });
add(Object.getPrototypeOf(Uint8Array.prototype), { at });
