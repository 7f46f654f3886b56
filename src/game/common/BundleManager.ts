import { assets, type Bundle, gameClock, type Prefab, sound, warn } from '#engine';

const missing = (path: string) => Promise.reject(new Error(`no asset "${path}"`));

/**
 * Loads what later screens need. Pictures, figures and sounds are represented by their paths: a load resolves with the
 * path once it can be used, and rejects if nothing has that name.
 */
export class BundleManager {
  static readonly Instance = new BundleManager();

  /** Rejects when there is no such bundle. */
  async loadBundle(path: string): Promise<Bundle> {
    return (await assets.load(path)) ?? Promise.reject(new Error(`no bundle "${path}"`));
  }
  loadPrefabSync(path: string): Promise<Prefab> {
    return assets.prefab(path);
  }
  async loadJsonSync<T = unknown>(path: string): Promise<T> {
    return (await assets.json<T>(path)) ?? missing(path);
  }
  async loadSpriteSync(path: string): Promise<string> {
    await assets.preload(path);
    return assets.loaded(path) && assets.picture(path) ? path : missing(path);
  }
  async loadSpineSync(path: string): Promise<string> {
    await assets.preload(path);
    return assets.loaded(path) && assets.figure(path) ? path : missing(path);
  }

  // ------------------------------------------------------------ no screen uses these at present

  preloadBundle(name: string): Promise<Bundle> {
    return this.loadBundle(name);
  }
  loadTxtSync(path: string): Promise<string> {
    return this.loadJsonSync<string>(path);
  }
  loadAtlasSpriteSync(atlas: string, frame: string): Promise<string> {
    return this.loadSpriteSync(`${atlas}/${frame}`);
  }
  async loadSoundSync(path: string): Promise<string> {
    await assets.load(path);
    return sound.has(path) ? path : missing(path);
  }
  /** All pictures and figures of a folder. */
  async loadDir(folder: string, progress?: (finished: number, total: number) => void): Promise<string[]> {
    const { name, manifest } = await this.loadBundle(folder);
    const inside = [...Object.keys(manifest.pictures), ...Object.keys(manifest.skeletons)].map(
      (key) => `${name}/${key}`,
    );
    const paths = inside.filter((path) => path.startsWith(`${folder.replace(/\/$/, '')}/`));
    let finished = 0;
    await Promise.all(paths.map((path) => assets.preload(path).then(() => progress?.(++finished, paths.length))));
    return paths;
  }
  /** The first figure of a folder. */
  async loadSpine(folder: string): Promise<string | null> {
    const { name, manifest } = await this.loadBundle(folder);
    const isFigure = (path: string) => Object.hasOwn(manifest.skeletons, path.slice(name.length + 1));
    return (await this.loadDir(folder)).find(isFigure) ?? null;
  }

  /** The prefab's code and the pictures of its bundle. */
  async preloadPrefabAsync(bundle: string, name: string): Promise<void> {
    await assets.prefab(`${bundle}/prefab/${name}`);
    await assets.preload(`${bundle}/`);
  }
  async preloadPrefabsAsync(bundles: string[], names: string[]): Promise<void> {
    checkLengths(bundles, names);
    await Promise.all(bundles.map((bundle, i) => this.#tryPreload(bundle, names[i])));
  }
  /** Loads one after another with pauses, so that the current screen doesn't stutter. */
  async preloadPrefabsStepAsync(bundles: string[], names: string[], pause: number): Promise<void> {
    checkLengths(bundles, names);
    for (const [i, bundle] of bundles.entries()) {
      await this.#tryPreload(bundle, names[i]);
      await gameClock.wait(pause);
    }
  }
  async #tryPreload(bundle: string, name: string): Promise<void> {
    await this.preloadPrefabAsync(bundle, name).catch((error) => warn(`预加载 ${name} 过程中发生错误`, error));
  }
}

function checkLengths(bundles: string[], names: string[]): void {
  if (bundles.length !== names.length) throw new Error('Bundles 和 prefabNames 的长度必须一致');
}
