import type { Plugin } from 'vite';

const KEPT_NAME = /static \{(\s*)(__name\(this, "\w+"\);)(\s*)\}/g;

/**
 * Phones that stopped at iOS 15 can't read `static { … }`: the whole game would not start there. The builder writes it now
 * and then to keep the name of a class; a field does the same. No class may have a field of that name already.
 */
export const olderSyntax: Plugin = {
  name: 'older-syntax',
  apply: 'build',
  // every line stays where it is, and so the source map true
  renderChunk: (code) => ({ code: code.replace(KEPT_NAME, 'static #keptName =$1$2$3'), map: null }),
  generateBundle(_, files) {
    for (const file of Object.values(files))
      if (file.type === 'chunk' && /\bstatic ?\{/.test(file.code))
        this.error(`${file.fileName} has a static block, which older phones can't read`);
  },
};
