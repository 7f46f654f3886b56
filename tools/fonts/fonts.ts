// The game's fonts. Whole Chinese fonts have ten megabytes; players get the characters that the game shows.
import { createReadStream } from 'node:fs';
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { FONTS } from '../../src/engine/host/fontFiles.ts';

const find = createRequire(import.meta.url).resolve;
const ALWAYS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** Every character in the code and tables. */
async function charactersIn(folder: string): Promise<string> {
  const files = await readdir(folder, { recursive: true, withFileTypes: true });
  const found = new Set(ALWAYS);
  for (const file of files) {
    if (!file.isFile() || !/\.(ts|json)$/.test(file.name) || file.name.endsWith('.test.ts')) continue;
    for (const letter of await readFile(join(file.parentPath, file.name), 'utf8')) found.add(letter);
  }
  return [...found].join('');
}

/** Writes the cut-down fonts for players. */
export async function writeFonts(folder: string, format: 'woff2' | 'sfnt' = 'woff2'): Promise<void> {
  const characters = await charactersIn('src');
  await mkdir(folder, { recursive: true });
  const write = async ([family, file]: [string, string]) => {
    const font = await subsetFont(await readFile(find(file)), characters, { targetFormat: format });
    await writeFile(join(folder, `${family}.${format === 'woff2' ? 'woff2' : 'ttf'}`), font);
  };
  await Promise.all(Object.entries(FONTS).map(write));
}

/** Developers get the whole fonts, so that a new character needs no step of its own. */
export const wholeFonts = (): Plugin => ({
  name: 'whole-fonts',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      const family = /\/assets\/fonts\/(\w+)\.woff2/.exec(request.url ?? '')?.[1];
      const file = family && Object.hasOwn(FONTS, family) && FONTS[family as keyof typeof FONTS];
      if (!file) return next();
      response.setHeader('content-type', 'font/ttf');
      createReadStream(find(file)).pipe(response);
    });
  },
});
