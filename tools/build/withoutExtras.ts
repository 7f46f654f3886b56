import type { Plugin as MiniGamePlugin } from 'esbuild';
import type { Plugin } from 'vite';

const name = 'without-extras';
/** Parts of PixiJS that the game never loads (`openRenderer`): events, accessibility, DOM elements, sprite sheets. */
const EXTRAS = /pixi\.js[\\/]lib[\\/](environment-\w+[\\/]\w+All|spritesheet[\\/]init)\.mjs$/;

export const withoutExtras: Plugin = { name, apply: 'build', load: (id) => (EXTRAS.test(id) ? '' : null) };
export const miniGameWithoutExtras: MiniGamePlugin = {
  name,
  setup: (build) => build.onLoad({ filter: EXTRAS }, () => ({ contents: '' })),
};
