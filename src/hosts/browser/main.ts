import { app } from '#engine';
import { startGame } from '#game/main';
import { BrowserHost } from './BrowserHost.ts';

const canvas = document.querySelector<HTMLCanvasElement>('#game')!;
await app.open(new BrowserHost(canvas));
app.start();
await startGame({});
document.querySelector('#splash')?.remove();
