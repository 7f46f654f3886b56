// Newer functions of JavaScript for older phones and some mini-game hosts.
type Test = (value: unknown, index: number) => unknown;

function at(this: ArrayLike<unknown>, index: number): unknown {
  return this[index < 0 ? this.length + index : index];
}
function findLastIndex(this: ArrayLike<unknown>, test: Test): number {
  let index = this.length - 1;
  while (index >= 0 && !test(this[index], index)) index--;
  return index;
}
function findLast(this: ArrayLike<unknown>, test: Test): unknown {
  return this[findLastIndex.call(this, test)];
}
function replaceAll(this: string, part: string | RegExp, by: string): string {
  return typeof part === 'string' ? this.split(part).join(by) : this.replace(part, by);
}
const hasOwn = (owner: object, key: PropertyKey) => !!Object.getOwnPropertyDescriptor(owner, key);

function polyfill(owner: object, words: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(words))
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
}
polyfill(Array.prototype, { at, findLast, findLastIndex });
polyfill(String.prototype, { at, replaceAll });
polyfill(Object, { hasOwn });
