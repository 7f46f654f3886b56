import {
  app,
  assets,
  type Box,
  type Bundle,
  ClipPlayer,
  type Component,
  gameClock,
  Node,
  nextFrame,
  stopTweens,
  stopTweensByTag,
  type Tween,
  tween,
  warn,
} from '#engine';
import { BundleManager } from '../common/BundleManager.ts';

/** What is loaded; pictures, figures and sounds come as paths that can be shown or heard. */
const LOADERS = {
  picture: (path: string): Promise<unknown> => BundleManager.Instance.loadSpriteSync(path),
  figure: (path: string): Promise<unknown> => BundleManager.Instance.loadSpineSync(path),
  sound: (path: string): Promise<unknown> => BundleManager.Instance.loadSoundSync(path),
  prefab: (path: string): Promise<unknown> => BundleManager.Instance.loadPrefabSync(path),
  json: (path: string): Promise<unknown> => BundleManager.Instance.loadJsonSync(path),
};
type Kind = keyof typeof LOADERS;
type Done = (asset: unknown) => void;
type Progress = (completed: number, total: number, item: unknown) => void;

export class LoadProgress {
  completedCount = 0;
  totalCount = 0;
  item: unknown = null;
  cb: Progress | null = null;
}

/** Motions, waits and loads to await. A load that fails is one log line and gives null. */
export class EngineHelper {
  static loadProgress = new LoadProgress();
  /** Who waits for a load that is under way. */
  static _loadingMap = new Map<string, Done[]>();

  // ------------------------------------------------------------ motions and waits

  static callInNextTick(): Promise<void> {
    return new Promise((resolve) => nextFrame(() => resolve()));
  }
  static runTweenSync<T extends object>(target: T, ...steps: Tween<T>[]): Promise<void> {
    return inTurn(target, steps).start().done;
  }
  /** Below 0: for ever; then it never resolves. */
  static async runRepeatTweenSync<T extends object>(target: T, times: number, ...steps: Tween<T>[]): Promise<true> {
    const chain = inTurn(target, steps);
    await (times < 0 ? chain.forever() : chain.repeat(times)).start().done;
    return true;
  }
  stopTween(target: object): void {
    stopTweens(target);
  }
  stopTweenByTag(tag: number): void {
    stopTweensByTag(tag);
  }
  /** As long as a clip of the node takes; it isn't started. */
  static async runAnimSync(node: Node, clip: string | number = 0): Promise<void> {
    const seconds = node.tryGet(ClipPlayer)?.length(clip);
    if (seconds) await EngineHelper.sleepSync(seconds);
  }
  static async sleepSync(seconds: number): Promise<true> {
    await gameClock.wait(seconds);
    return true;
  }

  // ------------------------------------------------------------ nodes

  /** The node itself or the first below it. */
  static findChildInNode(name: string, node: Node): Node | null {
    return node.name === name ? node : node.findDeep(name);
  }
  static getComponentName(component: Component): string {
    return component.constructor.name;
  }
  /** RGBA, four bytes a pixel, of the screen or a part of it in the world. */
  static captureScreen(area: Node | Box = { x: 0, y: 0, width: app.visibleWidth, height: app.visibleHeight }) {
    const { x, y, width, height } = area instanceof Node ? area.worldBox() : area;
    const frame = Object.assign(app.stage.getBounds().rectangle, { x, y, width, height });
    return app.renderer!.extract.pixels({ target: app.stage, frame, resolution: 1 }).pixels;
  }

  // ------------------------------------------------------------ loads

  /** From the built-in resources. */
  static async loadResSync(path: string, kind: Kind, progress: Progress = EngineHelper._onProgress): Promise<unknown> {
    const asset = await orNull(LOADERS[kind](`resources/${path}`));
    if (asset === null) warn(`${path} [资源加载] 错误`);
    else progress(1, 1, asset);
    return asset;
  }
  /** Requests for a path that is being loaded join that load. */
  static loadRes(path: string, kind: Kind, done: Done): void {
    const waiting = EngineHelper._loadingMap.get(path);
    if (waiting) {
      waiting.push(done);
      return;
    }
    const all = [done];
    EngineHelper._loadingMap.set(path, all);
    void EngineHelper.loadResSync(path, kind).then((asset) => {
      EngineHelper._loadingMap.delete(path);
      for (const tell of all) tell(asset);
    });
  }
  static _onProgress(completed: number, total: number, item: unknown): void {
    Object.assign(EngineHelper.loadProgress, { completedCount: completed, totalCount: total, item });
    EngineHelper.loadProgress.cb?.(completed, total, item);
  }
  /** From the built-in resources, with a reference of its own. */
  static async loadAssetSync(path: string, kind: Kind): Promise<unknown> {
    const asset = await orNull(LOADERS[kind](`resources/${path}`));
    if (asset === null) warn(`加载asset失败, url:${path}`);
    else EngineHelper.addRef(asset);
    return asset;
  }
  static loadResThrowErrorSync(_path?: string, _kind?: Kind, _progress?: Progress): null {
    return null;
  }
  static #references = new Map<unknown, number>();
  static addRef(asset: unknown): void {
    for (const one of [asset].flat()) EngineHelper.#count(one, 1);
  }
  static decRes(asset: unknown): void {
    for (const one of [asset].flat()) EngineHelper.#count(one, -1);
  }
  static releaseAsset(asset: unknown): void {
    EngineHelper.decRes(asset);
  }
  /** Pictures of bundles go by themselves when nobody shows them; fetched ones with their last reference. */
  static #count(asset: unknown, change: number): void {
    const left = (EngineHelper.#references.get(asset) ?? 0) + change;
    if (left > 0) EngineHelper.#references.set(asset, left);
    else EngineHelper.#references.delete(asset);
    if (left <= 0 && typeof asset === 'string') assets.release(asset);
  }
  static loadBundleSync(name: string): Promise<Bundle | null> {
    return assets.load(name);
  }
  static async loadAssetFromBundleSync(bundle: string, path: string, kind: Kind): Promise<unknown> {
    if (assets.loaded(bundle)) return orNull(LOADERS[kind](`${bundle}/${path}`));
    warn(`加载bundle中的资源失败, 未找到bundle, bundleUrl:${bundle}`);
    return null;
  }
}

const orNull = (load: Promise<unknown>) => load.catch(() => null);
function inTurn<T extends object>(target: T, steps: Tween<T>[]): Tween<T> {
  const chain = tween(target);
  for (const step of steps) chain.together(step);
  return chain;
}
