import { assets, type Bundle, gameTime, type Prefab, warn } from '#engine';

/** Fetches what later screens need before the player goes there. */
export class BundleManager {
  static readonly Instance = new BundleManager();

  /** Rejects when there is no such bundle. */
  async loadBundle(name: string): Promise<Bundle> {
    return (await assets.load(name)) ?? Promise.reject(new Error(`no bundle "${name}"`));
  }
  loadPrefabSync(path: string): Promise<Prefab> {
    return assets.prefab(path);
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
  /** One after another with a pause, so that the running screen doesn't feel it. */
  async preloadPrefabsStepAsync(bundles: string[], names: string[], pause: number): Promise<void> {
    checkLengths(bundles, names);
    for (const [i, bundle] of bundles.entries()) {
      await this.#tryPreload(bundle, names[i]);
      await gameTime(pause);
    }
  }
  async #tryPreload(bundle: string, name: string): Promise<void> {
    await this.preloadPrefabAsync(bundle, name).catch((error) => warn(`预加载 ${name} 过程中发生错误`, error));
  }
}

function checkLengths(bundles: string[], names: string[]): void {
  if (bundles.length !== names.length) throw new Error('Bundles 和 prefabNames 的长度必须一致');
}
