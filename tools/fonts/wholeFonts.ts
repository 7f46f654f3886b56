// Not in fonts.ts, since `npm start` doesn't install the packages that it needs.
import { createReadStream } from 'node:fs';
import { createRequire } from 'node:module';
import type { Plugin } from 'vite';
import { FONTS } from '../../src/engine/host/fontFiles.ts';

const find = createRequire(import.meta.url).resolve;

/** Serves whole fonts in development, so that new characters need no extra step. */
export const wholeFonts = (): Plugin => ({
  name: 'whole-fonts',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      const family = /\/assets\/fonts\/(\w+)(?:-\w+)?\.woff2/.exec(request.url ?? '')?.[1];
      const file = family && Object.hasOwn(FONTS, family) && FONTS[family as keyof typeof FONTS];
      if (!file) return next();
      response.setHeader('content-type', 'font/ttf');
      createReadStream(find(file)).pipe(response);
    });
  },
});
