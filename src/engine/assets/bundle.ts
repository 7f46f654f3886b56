import type { Prefab } from '../scene/build.ts';
import type { BundleManifest } from './manifest.ts';

/** What a bundle's code offers. Keys are paths inside the bundle, or just names. */
export interface BundleParts {
  name: string;
  prefabs?: Record<string, Prefab>;
  sounds?: Record<string, unknown>;
  json?: Record<string, unknown>;
  /** Folders whose pictures load when they are first shown, not with the bundle. */
  lazy?: string[];
}
export const bundle = (parts: BundleParts): BundleParts => parts;

/** The index.ts of a bundle. */
export type BundleModule = { default: BundleParts };

/** A loaded bundle. Missing names give null. */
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

/** Finds no inherited names like "toString". */
export const ownValue = <T>(entries: Record<string, T> | undefined, key: string): T | null =>
  entries && Object.hasOwn(entries, key) ? entries[key] : null;

/** Finds an entry by its whole path, else by the path's last part. */
const pick = <T>(entries: Record<string, T> | undefined, path: string): T | null =>
  ownValue(entries, path) ?? ownValue(entries, path.slice(path.lastIndexOf('/') + 1));
