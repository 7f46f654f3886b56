import { defineConfig } from 'vite';
import { codeFiles } from './tools/build/codeFiles.ts';
import { olderSyntax } from './tools/build/olderSyntax.ts';
import { withoutExtras } from './tools/build/withoutExtras.ts';
import { wholeFonts } from './tools/fonts/wholeFonts.ts';
import { startAt } from './tools/play/startAt.ts';

/** What speaks to mini-game hosts and the Android shell is fetched there alone. */
const HOST_SERVICES = /src\/game\/adapters/;
/** Physics, and what is built with it: most screens do without. */
const PHYSICS = /src\/(engine\/physics|game\/gems)/;
const isEverywhere = (file: string) =>
  /src\/(engine\/|game\/|(bundles|chapters)\/index)/.test(file) && !HOST_SERVICES.test(file) && !PHYSICS.test(file);

export default defineConfig({
  base: './',
  // pictures and fonts lie in assets/; the build packs them by itself
  publicDir: false,
  plugins: [wholeFonts(), startAt(), codeFiles(), withoutExtras, olderSyntax],
  build: {
    target: 'es2022',
    assetsDir: 'code',
    chunkSizeWarningLimit: 2000,
    // the page asks for its own files at once; those of a bundle are fetched by `BrowserHost`
    modulePreload: { resolveDependencies: (_, files, { hostType }) => (hostType === 'html' ? files : []) },
    rolldownOptions: {
      // what it only warns of, such as a module of Node, would fail on players' phones
      onwarn: ({ message }) => {
        throw new Error(message);
      },
      output: {
        // panels and scenes are found by the names of their classes
        keepNames: true,
        // one file with all that it needs in place of fifty small ones: each is a way to the server
        codeSplitting: { groups: [{ name: 'game', test: isEverywhere }] },
      },
    },
  },
});
