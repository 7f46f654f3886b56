import { bundles } from '#bundles/index';
import { app, assets, network } from '#engine';
import { startGame } from '#game/main';
import { state } from '#game/state';
import { openServices } from '../services.ts';
import { BrowserHost } from './BrowserHost.ts';

// for the console, and for the check of the built page
Object.assign(window, { game: { app, state } });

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

/** Once the player has something to see, the network is free for what many later screens show. */
const SOON = ['r_gameHead/head/', 'r_gameHead/icon/'];
/** Even without a network there are words for it, and the story goes on talking. */
const VOICES = ['tp_tip', 'p_plotInteract'];
const QUIET = 4000;
async function fetchRest(): Promise<void> {
  const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  while (!state().panels.length) await wait(500);
  await Promise.all(VOICES.map((name) => assets.load(name)));
  await wait(QUIET);
  await assets.settled();
  await host.fonts.more();
  await assets.preload(...SOON);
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
  void fetchRest();
} catch (error) {
  startFailed();
  throw error;
} finally {
  clearInterval(watch);
}
