// The game's fonts. Whole Chinese fonts have ten megabytes; players get the characters that the game shows, those of
// the first screens first.
import { createReadStream } from 'node:fs';
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { FONTS } from '../../src/engine/host/fontFiles.ts';
import { WAY_IN } from '../../src/hosts/browser/wayIn.ts';

const find = createRequire(import.meta.url).resolve;
const ALWAYS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

const BUNDLES = 'src/bundles';
const FIRST = ['src/engine', 'src/game', 'src/hosts/browser', ...WAY_IN.map((bundle) => join(BUNDLES, bundle))];
/** What speaks to other hosts, and tables whose words belong to later screens. */
const LATER = /game\/(sdk|platform\/(ads|douyin|kuaishou|wechat|android))|json\/(chat|item|lady|top|hanzi_\w+)\.json$/;

/** Every character in the code and tables. */
async function charactersIn(folders: string[], skipped?: RegExp): Promise<Set<string>> {
  const found = new Set(ALWAYS);
  for (const folder of folders) {
    const files = await readdir(folder, { recursive: true, withFileTypes: true }).catch(() => []);
    for (const file of files) {
      const path = join(file.parentPath, file.name);
      // drawings are read by the builder alone
      if (!file.isFile() || !/\.(ts|json)$/.test(path) || /(\.test|pictures)\.ts$|\Wart\W/.test(path)) continue;
      if (skipped?.test(path.replaceAll('\\', '/'))) continue;
      for (const letter of await readFile(path, 'utf8')) found.add(letter);
    }
  }
  return found;
}
/** What ladies call out in the hall. */
async function callsInTheHall(): Promise<string> {
  const ladies: Record<string, string>[] = JSON.parse(await readFile(join(BUNDLES, 'res/json/lady.json'), 'utf8'));
  return ladies.map(({ name, taici11 = '' }) => name + taici11).join('');
}

/** Two parts: what the first screens write, and the rest. */
async function parts(): Promise<{ first: string; more: string }> {
  const [all, first, calls] = await Promise.all([charactersIn(['src']), charactersIn(FIRST, LATER), callsInTheHall()]);
  for (const letter of calls) first.add(letter);
  return { first: [...first].join(''), more: [...all].filter((letter) => !first.has(letter)).join('') };
}

async function writeFont(family: keyof typeof FONTS, characters: string, file: string): Promise<void> {
  const targetFormat = file.endsWith('.woff2') ? 'woff2' : 'sfnt';
  await writeFile(file, await subsetFont(await readFile(find(FONTS[family])), characters, { targetFormat }));
}

/** Writes the cut-down fonts for players of the page: latin.woff2, and FAMILY.woff2 and FAMILY-more.woff2 of the others. */
export async function writeFonts(folder: string): Promise<void> {
  const { first, more } = await parts();
  await mkdir(folder, { recursive: true });
  await Promise.all([
    writeFont('latin', first + more, join(folder, 'latin.woff2')),
    ...(['title', 'text'] as const).flatMap((family) => [
      writeFont(family, first, join(folder, `${family}.woff2`)),
      writeFont(family, more, join(folder, `${family}-more.woff2`)),
    ]),
  ]);
}
/** One plain file each, for hosts that read no others. */
export async function writeWholeFonts(folder: string): Promise<void> {
  const all = [...(await charactersIn(['src']))].join('');
  await mkdir(folder, { recursive: true });
  const families = Object.keys(FONTS) as (keyof typeof FONTS)[];
  await Promise.all(families.map((family) => writeFont(family, all, join(folder, `${family}.ttf`))));
}

/** Developers get the whole fonts, so that a new character needs no step of its own. */
export const wholeFonts = (): Plugin => ({
  name: 'whole-fonts',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      const family = /\/assets\/fonts\/(\w+)(?:-more)?\.woff2/.exec(request.url ?? '')?.[1];
      const file = family && Object.hasOwn(FONTS, family) && FONTS[family as keyof typeof FONTS];
      if (!file) return next();
      response.setHeader('content-type', 'font/ttf');
      createReadStream(find(file)).pipe(response);
    });
  },
});
