import { perRun, warn } from '#engine';
import { type ePlatformType, getPlatformTypeName } from '../TypeManager.ts';
import { type AdAnswer, MiniBase, NO_AD } from './MiniBase.ts';
import { PlatformConfig } from './PlatformConfig.ts';

/** Passes calls on to the adapter of the mini-game host. Without an adapter they do nothing. */
export class MiniPlatform extends MiniBase {
  static #instance = perRun(() => new MiniPlatform());
  static get Instance(): MiniPlatform {
    return MiniPlatform.#instance.get();
  }
  /** Makes the adapter of a kind of host. */
  static readonly adapters: Partial<Record<ePlatformType, () => MiniBase>> = {};

  currPlatform: MiniBase | null = null;

  override init(options: Parameters<MiniBase['init']>[0]): void {
    const { PlatformType } = PlatformConfig;
    console.log('当前平台：', getPlatformTypeName(PlatformType));
    const adapter = MiniPlatform.adapters[PlatformType]?.();
    if (!adapter) return warn('平台初始化失败');
    if (!adapter.active) return;
    this.currPlatform = adapter;
    adapter.init(options);
  }
  /** Without an adapter there are no ads, and so no rewards. */
  override play_AD(answer: AdAnswer, extra?: object): void {
    if (this.currPlatform) this.currPlatform.play_AD(answer, extra);
    else answer(NO_AD);
  }
  override addShortcut(done: Parameters<MiniBase['addShortcut']>[0]): void {
    if (this.currPlatform) this.currPlatform.addShortcut(done);
    else done(false);
  }
}

/** These are not passed on. */
const OWN = [
  ...Object.getOwnPropertyNames(MiniPlatform.prototype),
  'sendMsg',
  'logOut',
  'logOutCallBack',
  'shareCallBack',
  'onResume',
  'onPause',
  'endGame',
  'onDestroy',
];
type Calls = Record<string, (...args: unknown[]) => unknown>;
for (const name of Object.getOwnPropertyNames(MiniBase.prototype))
  if (!OWN.includes(name))
    (MiniPlatform.prototype as unknown as Calls)[name] = function (this: MiniPlatform, ...args) {
      return (this.currPlatform as unknown as Calls | null)?.[name](...args);
    };
