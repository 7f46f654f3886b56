import { guarded } from '#engine';
import type { HostObjects, Services } from './hostServices.ts';

/** The global object through which a mini-game host offers its services; nothing where the game runs elsewhere. */
export const hostObject = <Name extends keyof HostObjects>(name: Name): HostObjects[Name] | undefined =>
  (globalThis as any)[name];

/** How the game was entered, where the host can tell. */
export const launchOptions = (host?: Services | null) =>
  guarded('launch options', () => host?.getLaunchOptionsSync?.());
