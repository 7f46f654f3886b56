import '../polyfills.ts';
import './globals.ts';

import { app, guarded, reportError } from '#engine';
import { PTConfig } from '#game/platform/PTConfig';
import { hasBegun } from '#game/run/state';
import { startGame } from '../startGame.ts';
import { hostId, profile, runtime } from './globals.ts';
import { MiniGameHost } from './MiniGameHost.ts';
import { storageReady } from './storage.ts';

// for the check of the package
Object.assign(globalThis, { game: { app, hasBegun } });

async function start(): Promise<void> {
  await storageReady();
  // ads need the app's id: from the host, else from the package's edition
  const edition = PTConfig.editions.find(({ PlATFORM }) => PlATFORM === hostId);
  (globalThis as any).appId ??= guarded('own id', () => profile.appId(runtime)) ?? edition?.APPID;
  await startGame(new MiniGameHost());
}
start().catch((error) => {
  reportError('start', error);
  runtime.showModal({ title: '网络开小差了', content: '请关掉游戏，再打开一次', showCancel: false });
});
