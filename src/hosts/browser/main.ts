import '../polyfills.ts';

import { app, network } from '#engine';
import { hasBegun, state } from '#game/run/state';
import { type StartOptions, startGame } from '../startGame.ts';
import { BrowserHost } from './BrowserHost.ts';

// for the console, and for the check of the built page
Object.assign(window, { game: { app, state, hasBegun } });

declare function startFailed(tryAgain?: () => void): void;
declare function cover(text: string, tapped?: () => void): void;
declare const washing: string;

// browsers preload hidden pages: such a page must not end the one in which the player plays
if (document.hidden) await new Promise((seen) => document.addEventListener('visibilitychange', seen, { once: true }));
const host = new BrowserHost(document.querySelector<HTMLCanvasElement>('#stage')!);
host.onEnd = () => cover('游戏在另一个页面打开了，点一下回到这里', () => host.reload());
/** Until the game is visible, the page itself says that the network is lost. */
let wasDown = false;
const watch = setInterval(() => {
  if (host.ended) return;
  if (network.isDown) startFailed(network.retryNow);
  else if (wasDown) cover(washing);
  wasDown = network.isDown;
}, 2000);

const options: StartOptions = {
  onVisible() {
    clearInterval(watch);
    if (!host.ended) document.querySelector('#splash')!.className = 'done';
  },
};
// in an address that `npm start -- --panel KEY` prints
if (import.meta.env.DEV) options.panel = new URLSearchParams(location.search).get('panel') ?? undefined;
startGame(host, options).catch((error) => {
  host.end(); // the loading screen may be about to appear, and would hide the message
  startFailed();
  throw error;
});
