// Resets the engine after each test file, since all files share its modules.
import { afterAll, beforeAll, vi } from 'vitest';
import { app, assets } from '#engine';
// before tests of mini-game hosts define canvases that can't be painted on
import '#engine/host/nodeCanvas';

afterAll(() => {
  vi.unstubAllGlobals();
  app.close();
});
// not in `afterAll`: a game that is still loading a bundle then would keep it without its code
beforeAll(() => assets.forgetAll());
