import { app, assets, type Prefab, warn } from '#engine';
import { BundleManager } from '../common/BundleManager.ts';
import { murl } from '../platform/murl.ts';

const MEGABYTE = 1048576;

/** Loads with callbacks. Pictures and figures are passed as paths, once they can be shown. */
export class GameLoads {
  /** Size of the saved game in megabytes. */
  static getStorageSize(): number {
    const { storage } = app.host;
    const letters = storage.keys().reduce((sum, key) => sum + key.length + (storage.get(key)?.length ?? 0), 0);
    const size = (letters * 2) / MEGABYTE;
    murl.log(`本地存储：${size.toFixed(4)}MB`);
    return size;
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Calls `done` without a path if there is no such picture. */
  static async loadResourcesImage(path: string, done: (picture?: string) => void): Promise<void> {
    done(await BundleManager.Instance.loadSpriteSync(`resources/${path}`).catch(() => undefined));
  }
  /** This and the following loads don't call `done` when they fail. */
  static async loadBundleImage(bundle: string, path: string, done: (picture: string) => void): Promise<void> {
    await BundleManager.Instance.loadSpriteSync(`${bundle}/${path}`).then(done, () =>
      warn('获取bundle图片：load资源失败！'),
    );
  }
  static loadBundleAtlasImage(
    bundle: string,
    path: string,
    frame: string,
    done: (picture: string) => void,
  ): Promise<void> {
    return GameLoads.loadBundleImage(bundle, `${path}/${frame}`, done);
  }
  static async loadBundleSpine(bundle: string, path: string, done: (figure: string) => void): Promise<void> {
    await BundleManager.Instance.loadSpineSync(`${bundle}/${path}`).then(done, () => warn('spine加载失败：'));
  }
  /** Passes no prefab unless its bundle is already loaded. */
  static loadBundlePrefab(path: string, done: (prefab?: Prefab) => void): void {
    done(assets.loaded(path)?.prefab(path.slice(path.indexOf('/') + 1)) ?? undefined);
  }

  /** Frees a bundle. Its pictures leave the memory once no node shows them. */
  static releaseBundle(name: string): void {
    assets.forget(name);
  }
  /** Awaits `process` for one entry after another. */
  static async processMapSequentially<K, V>(
    map: ReadonlyMap<K, V>,
    process: (value: V, key: K) => unknown,
  ): Promise<void> {
    for (const [key, value] of map) await process(value, key);
  }
}
