import { guarded } from '#engine';
import type { HostWord } from './PlatformConfig.ts';

/** What our own back end's client hangs on the host (`sdk/`). */
interface OwnServices {
  fenxapi?: any;
  fenxSendEvent?(key: string, payload?: unknown, done?: (answer: any) => void): void;
  fenxLogin?(options: object): void;
  fenxGetConfig?(): any;
  fenxRegisterHandler?(handler: (switches: unknown) => void): void;
  fenxTouch?(options: object): void;
  fenxIsAuthoried?(): boolean;
  clickedApp?(appId: string): boolean;
  addclickApp?(appId: string): void;
}
/** These take more than the published types say. */
interface Generous {
  shareAppMessage(card: object): void;
  createRewardedVideoAd(options: object): any;
  createBannerAd(options: object): any;
  createCustomAd(options: object): any;
  createGridAd(options: object): any;
}
export type HostObject = Omit<WechatMinigame.Wx, keyof Generous> & Generous & OwnServices;

/**
 * The global object through which a mini-game host offers its services. One of them publishes types, which check our
 * calls there; the others have many names of their own.
 */
export function hostObject(name: 'wx'): HostObject | undefined;
export function hostObject(name: HostWord | 'qg' | 'kwaigame'): any;
export function hostObject(name: string): any {
  return (globalThis as any)[name];
}

/** How the game was entered, where the host can tell. */
export const launchOptions = (host: any) => guarded('launch options', () => host?.getLaunchOptionsSync?.());
