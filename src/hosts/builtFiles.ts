// In the built game, picture lists lie together in a few files and pictures in packs (tools/pictures/pack.ts), all
// named by a hash of their content. In development each file has its own path.
declare const __BUILT_FILES__: Record<string, string> | undefined;
/** The built file for each original path, written by the build; null in development. */
export const builtFiles = typeof __BUILT_FILES__ === 'undefined' ? null : __BUILT_FILES__;

/** The pack of a picture, and the picture's index in it. */
export function packOf(image: string): { file: string; index: number } | null {
  const [, name, index] = /^([0-9a-f]{12})\/(\d+)$/.exec(image) ?? [];
  return name ? { file: `packs/${name}.bin`, index: Number(index) } : null;
}
/** Splits a pack: number of files, size of each, then their bytes. */
export function partsOf(pack: ArrayBuffer): Uint8Array<ArrayBuffer>[] {
  const head = new DataView(pack);
  const count = head.getUint32(0, true);
  let at = 4 + 4 * count;
  return Array.from({ length: count }, (_, i) => {
    const size = head.getUint32(4 + 4 * i, true);
    at += size;
    return new Uint8Array(pack, at - size, size);
  });
}

/**
 * Time in which the pictures of a screen request their pack. Shorter than ANSWER_TIMEOUT in `engine/assets/network.ts`,
 * or a retry would get the same promise.
 */
const CACHE_SECONDS = 14;
const recent = new Map<string, Promise<unknown>>();
/** Loads a file once, and keeps it for some seconds. Failures aren't kept. */
export function cached<T>(file: string, load: () => Promise<T>): Promise<T> {
  let known = recent.get(file) as Promise<T> | undefined;
  if (!known) {
    known = load();
    recent.set(file, known);
    const forget = () => void recent.delete(file);
    setTimeout(forget, 1000 * CACHE_SECONDS);
    known.catch(forget);
  }
  return known;
}

/** Reads a JSON file of the built game, which lies with others in one file; null: there is none. */
export async function readList(path: string, load: (file: string) => Promise<unknown>): Promise<unknown> {
  const file = builtFiles?.[path];
  if (!file) return null;
  const lists = (await cached(file, () => load(file))) as Record<string, unknown> | null;
  return lists?.[path] ?? null;
}
