import { GameUtils } from '../actions/GameUtils.ts';
import { hostObject } from './hostObject.ts';

const APPS = ['Douyin', 'douyin_lite'];
/** Versions of the app from which on it can do this. */
export const SHORTCUT_SINCE = '2.46.0';
export const SIDEBAR_SINCE = '2.92.0.0';

/** Whether the game runs in this app and not in another one of the same host, and the app is new enough. */
export function inDouyin(since: string): boolean {
  const { appName = '', version = '0' } = hostObject('tt')?.getSystemInfoSync?.() ?? {};
  return APPS.includes(appName) && GameUtils.compareVersions(version, since) >= 0;
}
