import { bundles } from '#bundles/index';
import { app, assets } from '#engine';
import { startGame } from '#game/main';
import { state } from '#game/state';
import { BrowserHost } from './BrowserHost.ts';

// for the console, and for the check of the built page
Object.assign(window, { game: { app, state } });

const canvas = document.querySelector<HTMLCanvasElement>('#stage')!;
const opened = app.open(new BrowserHost(canvas));
// the game asks for these one after the other: on a phone's network they had better be on their way together
assets.register(bundles);
void assets.load('resources').then(() => {
  for (const name of ['first_scene', 'res', 'communal2']) void assets.load(name);
});
await opened;
app.start();
await startGame();
document.querySelector('#splash')?.remove();
