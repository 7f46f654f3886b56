import '../olderPhones.ts';
import './globals.ts';

import { app, guarded } from '#engine';
import { connectHost } from '#game/platform/adapters';
import { PTConfig } from '#game/platform/PTConfig';
import { hasBegun } from '#game/state';
import { fetchFirst, fetchRest } from '../fetching.ts';
import { startGame } from '../startGame.ts';
import { place, runtime, word } from './globals.ts';
import { MiniGameHost } from './MiniGameHost.ts';
import { storageAwake } from './storage.ts';

// for the check of the package
Object.assign(globalThis, { game: { app, hasBegun } });

async function start(): Promise<void> {
  await storageAwake();
  // a host that cannot tell it runs the edition that its package was made for, or no video would ever be found
  const edition = PTConfig.editions.find(({ PlATFORM }) => PlATFORM === word);
  (globalThis as any).appId ??= guarded('own id', () => place.id(runtime)) ?? edition?.APPID;
  const opened = app.open(new MiniGameHost());
  void fetchFirst();
  await opened;
  connectHost();
  app.start();
  await startGame();
  void fetchRest();
}
start().catch((error) => {
  console.error(error);
  runtime.showModal({ title: '网络开小差了', content: '请关掉游戏，再打开一次', showCancel: false });
});
