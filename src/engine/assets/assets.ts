import type { Texture } from 'pixi.js';
import { app } from '../scene/app.ts';
import type { Prefab } from '../scene/build.ts';
import { reportError, reportMissing } from '../scene/log.ts';
import { onClose } from '../scene/perRun.ts';
import { wallClock } from '../scene/wallClock.ts';
import { Bundle, type BundleModule, ownValue } from './bundle.ts';
import { freeImage, isHeld, loadImage, textureOf } from './images.ts';
import type { BundleManifest, ClipData, PictureFrame, SkeletonData } from './manifest.ts';
import { retry } from './network.ts';
import { settled, tracked } from './pending.ts';

type Source = () => Promise<BundleModule>;

/** Loads bundles once and keeps them. What is in them has full paths: bundle, folders, name. */
class Assets {
  #sources = new Map<string, Source>();
  #loading = new Map<string, Promise<Bundle | null>>();
  #loaded = new Map<string, Bundle>();
  #clips: Promise<Record<string, ClipData> | null> | null = null;
  /** Animations that all figures share. They load with the first bundle that has figures. */
  clips: Record<string, ClipData> = {};

  /** Registers the code of bundles. */
  register(sources: Record<string, Source>): void {
    for (const [name, source] of Object.entries(sources)) this.#sources.set(name, source);
  }

  /**
   * Loads a bundle, given its name or any path in it: code, picture list and small pictures. Large pictures load when
   * they are first shown. Null if there is no such bundle or its code throws. Without a network the promise waits until
   * there is one.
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
    const code = source && retry((tries) => app.host.fetchCode?.(name, source, tries) ?? run(name, source));
    const lists = readJson<BundleManifest>(`${name}/manifest.json`);
    const fonts = app.host.fontsFor?.(name);
    this.#clips ??= readJson<Record<string, ClipData>>('clips.json');
    const [module, manifest] = await Promise.all([code, lists]);
    if (module === null) return null;
    const parts = module?.default;
    if (!parts && !manifest) {
      reportMissing(`there is no bundle "${name}"`);
      return null;
    }
    if (manifest && Object.keys(manifest.skeletons ?? {}).length) this.clips = (await this.#clips) ?? {};
    const made = new Bundle(name, parts ?? { name }, { pictures: {}, skeletons: {}, images: {}, ...manifest });
    await Promise.all([withTimeout(smallPictures(made.manifest, parts?.lazy).map(loadImage)), fonts]);
    return made;
  }

  /** The bundle of a path, or null while it isn't loaded: its pictures can't be looked up before. */
  loaded(path: string): Bundle | null {
    return this.#loaded.get(split(path)[0]) ?? null;
  }
  forget(name: string): void {
    this.#loaded.delete(name);
  }
  /** All loaded bundles. */
  bundles(): Iterable<Bundle> {
    return this.#loaded.values();
  }

  /** Loads the bundle first. Rejects if the bundle or the prefab is missing. */
  async prefab(path: string): Promise<Prefab> {
    const found = (await this.load(path))?.prefab(split(path)[1]);
    if (found) return found;
    reportMissing(`no prefab "${path}"`);
    throw new Error(`no prefab "${path}"`);
  }
  async json<T = unknown>(path: string): Promise<T | null> {
    return (await this.load(path))?.json<T>(split(path)[1]) ?? this.#miss('data', path);
  }

  /** Looks up a picture of a loaded bundle. */
  picture(path: string): PictureFrame | null {
    return ownValue(this.loaded(path)?.manifest.pictures, split(path)[1]) ?? this.#miss('picture', path);
  }
  figure(path: string): SkeletonData | null {
    return ownValue(this.loaded(path)?.manifest.skeletons, split(path)[1]) ?? this.#miss('figure', path);
  }
  #miss(what: string, path: string): null {
    reportMissing(`no ${what} "${path}"`);
    return null;
  }

  /** The picture's texture, or null while its image isn't loaded. */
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

  /** Resolves when all loads have ended, images included. */
  settled(): Promise<void> {
    return settled();
  }

  /** Loads a picture from an address before `sprite.url` needs it. False if that fails. */
  async fetch(url: string): Promise<boolean> {
    return !!(await loadImage(url));
  }
  /** Frees a picture that `fetch` has loaded for nothing. Sprites free those that they show. */
  release(url: string): void {
    if (!isHeld(url)) freeImage(url);
  }

  /** Forgets loaded bundles, but not the registered code. */
  reset(): void {
    this.#loading.clear();
    this.#loaded.clear();
    this.#clips = null;
    this.clips = {};
  }
  /** Forgets the registered code, too. */
  forgetAll(): void {
    this.reset();
    this.#sources.clear();
  }
}
export const assets = new Assets();
onClose(() => assets.reset());

/** Runs code that needn't be fetched: what it throws would come again at each retry. */
const run = (name: string, source: Source) =>
  source().catch((error) => {
    reportError(`the code of "${name}"`, error);
    return null;
  });
const readJson = <T>(path: string) => retry(() => app.host.readJson(path) as Promise<T | null>);

/** Largest area of images that load with their bundle, in square design units: a backdrop and the things before it. */
const PICTURE_BUDGET = 2.5e6;
function smallPictures({ pictures }: BundleManifest, later: string[] = []): string[] {
  const wanted = Object.entries(pictures).filter(([name]) => !later.some((folder) => name.startsWith(folder)));
  const sizes = new Map<string, number>();
  // in the built game one file holds many pictures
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

/** Seconds after which a screen opens even if its pictures are still loading. */
const PICTURE_TIMEOUT = 1.5;
async function withTimeout(work: Promise<unknown>[]): Promise<void> {
  if (work.length) await Promise.race([Promise.all(work), wallClock.wait(PICTURE_TIMEOUT)]);
}

function split(path: string): [bundle: string, inner: string] {
  const at = path.indexOf('/');
  return at < 0 ? [path, ''] : [path.slice(0, at), path.slice(at + 1)];
}
