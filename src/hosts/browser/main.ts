import { app } from '#engine';
import { startGame } from '#game/main';
import { state } from '#game/state';
import { BrowserHost } from './BrowserHost.ts';

// for the console, and for the check of the built page
Object.assign(window, { game: { app, state } });

const canvas = document.querySelector<HTMLCanvasElement>('#stage')!;
await app.open(new BrowserHost(canvas));
app.start();
await startGame();
document.querySelector('#splash')?.remove();
