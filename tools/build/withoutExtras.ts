import type { Plugin as MiniGamePlugin } from 'esbuild';
import type { Plugin } from 'vite';

const name = 'without-extras';
/**
 * What the graphics library brings along for pages of its own: touches, keys, page elements, picture sheets. The game
 * never lets it load them (`openRenderer`).
 */
const EXTRAS = /pixi\.js[\\/]lib[\\/](environment-\w+[\\/]\w+All|spritesheet[\\/]init)\.mjs$/;

export const withoutExtras: Plugin = { name, apply: 'build', load: (id) => (EXTRAS.test(id) ? '' : null) };
export const miniGameWithoutExtras: MiniGamePlugin = {
  name,
  setup: (build) => build.onLoad({ filter: EXTRAS }, () => ({ contents: '' })),
};
