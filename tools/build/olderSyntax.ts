import type { Plugin } from 'vite';

const KEPT_NAME = /static \{(\s*)(__name\(this, "\w+"\);)(\s*)\}/g;

/**
 * Replaces `static { … }`, which iOS 15 can't read, and with it the whole game. The build uses it to keep the name of a
 * class; a static field does the same. No class may have such a field already.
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
