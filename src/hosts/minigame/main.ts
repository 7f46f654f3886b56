import './globals.ts';

import { app } from '#engine';
import { startGame } from '#game/main';
import { connectHost } from '#game/platform/adapters';
import { runtime } from './globals.ts';
import { MiniGameHost } from './MiniGameHost.ts';

/** Each host tells the game's own id in its way. */
function ownId(): string | undefined {
  const { microapp, miniProgram } = { ...runtime.getEnvInfoSync?.(), ...runtime.getAccountInfoSync?.() };
  return microapp?.appId ?? miniProgram?.appId;
}

async function start(): Promise<void> {
  (globalThis as any).appId ??= ownId();
  await app.open(new MiniGameHost());
  connectHost();
  app.start();
  await startGame();
}
start().catch((error) => {
  console.error(error);
  runtime.showModal?.({ title: '网络开小差了', content: '请关掉游戏，再打开一次', showCancel: false });
});
