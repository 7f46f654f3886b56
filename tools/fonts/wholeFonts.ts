// Apart from fonts.ts, whose tools somebody who only plays hasn't got.
import { createReadStream } from 'node:fs';
import { createRequire } from 'node:module';
import type { Plugin } from 'vite';
import { FONTS } from '../../src/engine/host/fontFiles.ts';

const find = createRequire(import.meta.url).resolve;

/** Developers get the whole fonts, so that a new character needs no step of its own. */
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
