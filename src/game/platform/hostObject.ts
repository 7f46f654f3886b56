import { guarded } from '#engine';
import type { HostGlobals, Services } from './hostServices.ts';

// biome-ignore lint/style/noRestrictedGlobals: all others use the two functions below
const globals = globalThis as Partial<HostGlobals>;
/** A global object of the host, mostly the one that offers its services; nothing where the game runs elsewhere. */
export const hostObject = <Name extends keyof HostGlobals>(name: Name): HostGlobals[Name] | undefined => globals[name];
/** Makes objects global, so that scripts of the host or a partner find them by their names. */
export const showToHost = (objects: Record<string, unknown>) => Object.assign(globals, objects);

/** A host runs the game for its testers. */
export function isTestBuild(): boolean {
  if (hostObject('wx')) return hostObject('__wxConfig')?.envVersion === 'trial';
  const type = guarded('kind of build', () => hostObject('tt')?.getEnvInfoSync?.().microapp.envType);
  if (type === undefined) return false;
  console.log('抖音开发版本测试：', type);
  return type !== 'production';
}

/** How the game was entered, where the host can tell. */
export const launchOptions = (host?: Services | null) =>
  guarded('launch options', () => host?.getLaunchOptionsSync?.());
