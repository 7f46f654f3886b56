// The built game has its picture lists together in a few files and its pictures in packs (tools/pictures/pack.ts), all
// named by their fingerprints. While somebody works on the game each file lies at its own path.
declare const __SHIPPED__: Record<string, string> | undefined;
/** In which file below the asset root something lies; the build fills it in. */
export const shipped = typeof __SHIPPED__ === 'undefined' ? null : __SHIPPED__;

/** The pack of a picture, and the picture's place in it. */
export function packOf(image: string): { file: string; index: number } | null {
  const [, name, index] = /^([0-9a-f]{12})\/(\d+)$/.exec(image) ?? [];
  return name ? { file: `packs/${name}.bin`, index: Number(index) } : null;
}
/** The files in a pack: how many there are, the size of each, then one after the other. */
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
 * Seconds: the pictures of a screen ask for their pack one after the other. Less than the patience of who asks again
 * because no answer came (`engine/assets/network.ts`).
 */
const SOON = 14;
const recent = new Map<string, Promise<unknown>>();
/** Keeps a loaded file in memory for a while. Failed ones are tried again. */
export function once<T>(file: string, load: () => Promise<T>): Promise<T> {
  let known = recent.get(file) as Promise<T> | undefined;
  if (!known) {
    known = load();
    recent.set(file, known);
    const forget = () => void recent.delete(file);
    setTimeout(forget, 1000 * SOON);
    known.catch(forget);
  }
  return known;
}

/** A list of the built game out of the file that it shares with others; null: there is none. */
export async function readList(path: string, load: (file: string) => Promise<unknown>): Promise<unknown> {
  const file = shipped?.[path];
  if (!file) return null;
  const lists = (await once(file, () => load(file))) as Record<string, unknown> | null;
  return lists?.[path] ?? null;
}
