import type { Texture } from 'pixi.js';
import { app } from '../scene/app.ts';
import type { Prefab } from '../scene/build.ts';
import { warn } from '../scene/log.ts';
import { Bundle, type BundleModule, own } from './bundle.ts';
import { freeImage, isHeld, loadImage, textureOf } from './images.ts';
import type { BundleManifest, ClipData, PictureFrame, SkeletonData } from './manifest.ts';
import { insisting } from './network.ts';
import { forgetPending, settled, tracked } from './pending.ts';

type Source = () => Promise<BundleModule>;

/** Bundles by name, loaded once and kept; what is in them by its full path: bundle, folders, name. */
class Assets {
  #sources = new Map<string, Source>();
  #loading = new Map<string, Promise<Bundle | null>>();
  #loaded = new Map<string, Bundle>();
  #clips: Promise<Record<string, ClipData> | null> | null = null;
  #missed = new Set<string>();
  /** Movements that all figures share; there once a bundle with figures is loaded. */
  clips: Record<string, ClipData> = {};

  /** Says where the code of bundles comes from. */
  register(sources: Record<string, Source>): void {
    for (const [name, source] of Object.entries(sources)) this.#sources.set(name, source);
  }

  /**
   * Loads a bundle, named by itself or by any path in it: code, picture list and pictures, so that a screen appears whole;
   * large pictures come when they are first shown. Null after one log line when there is no such bundle; without a network
   * it waits until there is one.
   */
  load(path: string): Promise<Bundle | null> {
    const [name] = split(path);
    const known = this.#loaded.get(name);
    if (known) return Promise.resolve(known);
    let loading = this.#loading.get(name);
    if (!loading) {
      loading = tracked(this.#read(name)).then((made) => {
        this.#loading.delete(name);
        if (made) this.#loaded.set(name, made);
        return made;
      });
      this.#loading.set(name, loading);
    }
    return loading;
  }
  async #read(name: string): Promise<Bundle | null> {
    const source = this.#sources.get(name);
    const code = source && insisting((tries) => app.host.fetchCode?.(name, source, tries) ?? source());
    const lists = readJson<BundleManifest>(`${name}/manifest.json`);
    const fonts = app.host.fontsFor?.(name);
    this.#clips ??= readJson<Record<string, ClipData>>('clips.json');
    const [module, manifest] = await Promise.all([code, lists]);
    const parts = module?.default;
    if (!parts && !manifest) {
      warn(`there is no bundle "${name}"`);
      return null;
    }
    if (manifest && Object.keys(manifest.skeletons ?? {}).length) this.clips = (await this.#clips) ?? {};
    const made = new Bundle(name, parts ?? { name }, { pictures: {}, skeletons: {}, images: {}, ...manifest });
    await Promise.all([soon(smallPictures(made.manifest, parts?.later).map(loadImage)), fonts]);
    return made;
  }

  /** The bundle that a path lies in, if it is there: only then its pictures can be asked for. */
  loaded(path: string): Bundle | null {
    return this.#loaded.get(split(path)[0]) ?? null;
  }
  forget(name: string): void {
    this.#loaded.delete(name);
  }
  /** All that are there. */
  bundles(): Iterable<Bundle> {
    return this.#loaded.values();
  }

  /** Loads the prefab's bundle first; rejects when either is missing. */
  async prefab(path: string): Promise<Prefab> {
    const found = (await this.load(path))?.prefab(split(path)[1]);
    if (found) return found;
    warn(`no prefab "${path}"`);
    throw new Error(`no prefab "${path}"`);
  }
  async json<T = unknown>(path: string): Promise<T | null> {
    return (await this.load(path))?.json<T>(split(path)[1]) ?? this.#miss('data', path);
  }

  /** A picture of a loaded bundle, at once. */
  picture(path: string): PictureFrame | null {
    return own(this.loaded(path)?.manifest.pictures, split(path)[1]) ?? this.#miss('picture', path);
  }
  figure(path: string): SkeletonData | null {
    return own(this.loaded(path)?.manifest.skeletons, split(path)[1]) ?? this.#miss('figure', path);
  }
  #miss(what: string, path: string): null {
    if (!this.#missed.has(path)) warn(`no ${what} "${path}"`);
    this.#missed.add(path);
    return null;
  }

  /** The texture of a picture whose image is in memory, else null. */
  texture(picture: PictureFrame, grey = false): Texture | null {
    return textureOf(picture, grey);
  }

  /**
   * Fetches images before they are shown: single pictures and figures by their paths, or all of a folder or bundle by
   * "bundle/folder/". Bundles are loaded first.
   */
  preload(...paths: string[]): Promise<void> {
    const jobs = paths.map(async (path) => {
      const bundle = await this.load(path);
      if (bundle) await Promise.all(imagesIn(bundle.manifest, split(path)[1]).map(loadImage));
    });
    return tracked(Promise.all(jobs).then(() => {}));
  }

  /** All loads that have been asked for have ended, images included. */
  settled(): Promise<void> {
    return settled();
  }

  /** Fetches a picture from an address ahead of `sprite.url`; false when it cannot be had. */
  async fetch(url: string): Promise<boolean> {
    return !!(await loadImage(url));
  }
  /** Frees a fetched picture that no sprite shows; with the last sprite it goes by itself. */
  release(url: string): void {
    if (!isHeld(url)) freeImage(url);
  }

  /** Forgets what is loaded, not where it comes from. */
  reset(): void {
    this.#loading.clear();
    this.#loaded.clear();
    this.#missed.clear();
    this.#clips = null;
    this.clips = {};
    forgetPending();
  }
  /** As before the first game. */
  forgetAll(): void {
    this.reset();
    this.#sources.clear();
  }
}
export const assets = new Assets();

const readJson = <T>(path: string) => insisting(() => app.host.readJson(path) as Promise<T | null>);

/** Images that come with their bundle take no more than this, in square design units: a backdrop and what stands before it. */
const PICTURE_BUDGET = 2.5e6;
function smallPictures({ pictures }: BundleManifest, later: string[] = []): string[] {
  const wanted = Object.entries(pictures).filter(([name]) => !later.some((folder) => name.startsWith(folder)));
  const sizes = new Map<string, number>();
  // the shipped game has many pictures in a file
  for (const [, { image, w, h }] of wanted) sizes.set(image, (sizes.get(image) ?? 0) + w * h);
  let left = PICTURE_BUDGET;
  return [...sizes]
    .sort(([, a], [, b]) => a - b)
    .filter(([, size]) => (left -= size) >= 0)
    .map(([image]) => image);
}

/** Images of a picture or figure, or of all in a folder that is named with its "/"; '' is the whole bundle. */
function imagesIn({ pictures, skeletons, images }: BundleManifest, path: string): string[] {
  const wanted = <T>(all: Record<string, T>): T[] =>
    Object.entries(all)
      .filter(([name]) => name === path || path === '' || (path.endsWith('/') && name.startsWith(path)))
      .map(([, one]) => one);
  const parts = wanted(skeletons).flatMap(({ slots }) => slots.flatMap((slot) => Object.values(slot.pictures)));
  const frames = [...wanted(pictures), ...parts.map(({ image }) => images[image]).filter(Boolean)];
  return [...new Set(frames.map(({ image }) => image))];
}

/** A slow network must not keep a screen closed for its pictures. */
const PATIENCE = 1.5;
async function soon(work: Promise<unknown>[]): Promise<void> {
  if (!work.length) return;
  const { host } = app;
  let timer = 0;
  const enough = new Promise<void>((resolve) => (timer = host.setTimer(resolve, PATIENCE)));
  await Promise.race([Promise.all(work), enough]);
  host.clearTimer(timer);
}

function split(path: string): [bundle: string, inner: string] {
  const at = path.indexOf('/');
  return at < 0 ? [path, ''] : [path.slice(0, at), path.slice(at + 1)];
}
