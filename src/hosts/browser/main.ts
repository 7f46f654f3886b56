import { bundles } from '#bundles/index';
import { app, assets, network } from '#engine';
import { startGame } from '#game/main';
import { hasBegun, state } from '#game/state';
import { fetchRest } from '../fetchRest.ts';
import { openServices } from '../services.ts';
import { BrowserHost } from './BrowserHost.ts';

// for the console, and for the check of the built page
Object.assign(window, { game: { app, state, hasBegun } });

declare function startFailed(tryAgain?: () => void): void;
declare function cover(text: string, tapped: () => void): void;

/** What no game begins without. The game asks for it piece by piece; on a phone's network it had better come together. */
const FIRST = ['first_scene', 'Script', 'res', 'communal1', 'communal2', 'hanzi_script', 'l_loading'];
async function fetchFirst(): Promise<void> {
  assets.register(bundles);
  const there = await assets.load('resources');
  const rest = await Promise.all(FIRST.map((name) => there && assets.load(name)));
  if (!rest.every(Boolean)) startFailed();
}

/** Until the game shows itself, the page says that the network is away. */
const watch = setInterval(() => network.isDown && startFailed(network.tryAgain), 2000);

const host = new BrowserHost(document.querySelector<HTMLCanvasElement>('#stage')!);
host.onEnd = () => cover('游戏在另一个页面打开了，点一下回到这里', () => host.reload());
const opened = app.open(host);
void fetchFirst();
try {
  await opened;
  await openServices();
  app.start();
  await startGame();
  if (!host.ended) document.querySelector('#splash')!.className = 'done';
  void fetchRest(() => host.fonts.more());
} catch (error) {
  startFailed();
  throw error;
} finally {
  clearInterval(watch);
}
