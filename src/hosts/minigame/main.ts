import '../olderPhones.ts';
import './globals.ts';

import { app, guarded, warn } from '#engine';
import { connectHost } from '#game/platform/adapters';
import { PTConfig } from '#game/platform/PTConfig';
import { hasBegun } from '#game/state';
import { fetchFirst, fetchRest } from '../fetching.ts';
import { startGame } from '../startGame.ts';
import { place, runtime, word } from './globals.ts';
import { MiniGameHost } from './MiniGameHost.ts';

// for the check of the package
Object.assign(globalThis, { game: { app, hasBegun } });

const SAVED = 'KOWLgameStep';
/** A storage that cannot be read yet, or seems empty, would let the game begin anew, over the player's save. */
async function storageAnswers(tries = 50): Promise<void> {
  try {
    const isHidden = () => runtime.getStorageInfoSync().keys.includes(SAVED);
    if (!runtime.getStorageSync(SAVED) && guarded('saved keys', isHidden)) throw new Error('the save is not told');
  } catch (error) {
    if (!tries) return warn('the storage cannot be read', error);
    await new Promise((resolve) => setTimeout(resolve, 100));
    await storageAnswers(tries - 1);
  }
}

async function start(): Promise<void> {
  await storageAnswers();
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
