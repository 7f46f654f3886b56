import type { Prefab } from '../scene/build.ts';
import type { BundleManifest } from './manifest.ts';

/** What a bundle's code offers by name. Keys are paths inside the bundle or, where that is enough, plain names. */
export interface BundleParts {
  name: string;
  prefabs?: Record<string, Prefab>;
  sounds?: Record<string, unknown>;
  json?: Record<string, unknown>;
  /** Folders whose pictures are seldom seen: they come when they are first shown, not with the bundle. */
  later?: string[];
}
export const bundle = (parts: BundleParts): BundleParts => parts;

/** A module whose default export says what is in it. */
export type BundleModule = { default: BundleParts };

/** A loaded bundle. Names are exact; what is not there reads as null. */
export class Bundle {
  readonly name: string;
  readonly manifest: BundleManifest;
  readonly #parts: BundleParts;

  constructor(name: string, parts: BundleParts, manifest: BundleManifest) {
    this.name = name;
    this.#parts = parts;
    this.manifest = manifest;
  }

  prefab(path: string): Prefab | null {
    return pick(this.#parts.prefabs, path);
  }
  json<T = unknown>(path: string): T | null {
    return pick(this.#parts.json, path) as T | null;
  }
  sound<T = unknown>(path: string): T | null {
    return pick(this.#parts.sounds, path) as T | null;
  }
  get sounds(): unknown[] {
    return Object.values(this.#parts.sounds ?? {});
  }
}

/** Names are exact: "toString" is none. */
export const own = <T>(entries: Record<string, T> | undefined, key: string): T | null =>
  entries && Object.hasOwn(entries, key) ? entries[key] : null;

/** By the whole path, else by its last part. */
const pick = <T>(entries: Record<string, T> | undefined, path: string): T | null =>
  own(entries, path) ?? own(entries, path.slice(path.lastIndexOf('/') + 1));
