// Test files share the modules of the game, which are loaded once. Each begins as if the program had just been started.
import { afterAll, vi } from 'vitest';
import { app, assets, network } from '#engine';
import { forgetImages } from '#engine/assets/images';
// before the tests of mini-game hosts, whose canvases can't be painted on
import '#engine/host/nodeCanvas';

afterAll(() => {
  vi.unstubAllGlobals();
  app.close();
  network.forget();
  assets.forgetAll();
  forgetImages();
});
