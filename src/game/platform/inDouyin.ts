import { hostObject } from './hostObject.ts';

const APPS = ['Douyin', 'douyin_lite'];
/** Versions of the app from which on it can do this. */
export const SHORTCUT_SINCE = '2.46.0';
export const SIDEBAR_SINCE = '2.92.0.0';

/** Dotted versions: -1, 0 or 1. */
export function compareVersions(a: string, b: string): number {
  const [left, right] = [a, b].map((version) => version.split('.').map(Number));
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference) return Math.sign(difference);
  }
  return 0;
}

/** Whether the game runs in this app and not in another one of the same host, and the app is new enough. */
export function inDouyin(since: string): boolean {
  const { appName = '', version = '0' } = hostObject('tt')?.getSystemInfoSync?.() ?? {};
  return APPS.includes(appName) && compareVersions(version, since) >= 0;
}
