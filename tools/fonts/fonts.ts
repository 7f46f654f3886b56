// The game's fonts. Whole Chinese fonts have ten megabytes; players get the characters that the game shows, those of
// the first screens first.
import { createHash } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { mkdir, readdir, readFile, stat, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { FONTS } from '../../src/engine/host/fontFiles.ts';
import { NEXT } from '../../src/hosts/wayIn.ts';

const find = createRequire(import.meta.url).resolve;
const ALWAYS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

const BUNDLES = 'src/bundles';
/** What the first scene may write beside what it shows at once. */
const FIRST = [
  'src/game/Global.ts',
  'src/game/platform/GameWindow.ts',
  ...['resources', 'first_scene', 'v_chapterone'].map((bundle) => join(BUNDLES, bundle)),
];
/** Tables whose words stand in the hall: its tasks, and what the player is called. */
const HALL = ['cycle', 'appellation'].map((table) => `res/json/${table}.json`);
const SOON = ['src/engine', 'src/game', 'src/hosts/browser', ...[...NEXT, ...HALL].map((one) => join(BUNDLES, one))];
/** What speaks to other hosts, and tables whose words belong to later screens. */
const LATER = /game\/(sdk|platform\/(ads|douyin|kuaishou|wechat|android))|json\/(chat|item|lady|top|hanzi_\w+)\.json$/;

/** Every character in the code and tables. */
async function charactersIn(folders: string[], skipped?: RegExp): Promise<Set<string>> {
  const found = new Set(ALWAYS);
  for (const folder of folders) {
    const isFolder = (await stat(folder)).isDirectory();
    for (const file of isFolder ? await readdir(folder, { recursive: true }) : ['']) {
      const path = join(folder, file);
      // drawings are read by the builder alone
      if (!/\.(ts|json)$/.test(path) || /(\.test|pictures)\.ts$|\Wart\W/.test(path)) continue;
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

/** Three parts: what the first scene writes, what the way into the hall writes, and the rest. */
async function parts(shown: Iterable<string>): Promise<Record<'' | '-soon' | '-more', string>> {
  const [all, first, soon, calls] = await Promise.all([
    charactersIn(['src']),
    charactersIn(FIRST),
    charactersIn(SOON, LATER),
    callsInTheHall(),
  ]);
  for (const letter of shown) first.add(letter);
  for (const letter of calls) soon.add(letter);
  const without = (letters: Set<string>, ...known: Set<string>[]) =>
    [...letters].filter((letter) => !known.some((set) => set.has(letter))).join('');
  return { '': without(first), '-soon': without(soon, first), '-more': without(all, soon, first) };
}

const cut = async (family: keyof typeof FONTS, characters: string, targetFormat: 'woff2' | 'sfnt') =>
  subsetFont(await readFile(find(FONTS[family])), characters, { targetFormat });

const FAMILIES = Object.keys(FONTS) as (keyof typeof FONTS)[];
/** Writes the cut-down fonts for players of the page; tells in which file each part of a family lies. */
export async function writeFonts(out: string, shown: Iterable<string>): Promise<Record<string, string>> {
  await mkdir(join(out, 'fonts'), { recursive: true });
  const write = async (family: keyof typeof FONTS, part: string, characters: string) => {
    const font = await cut(family, characters, 'woff2');
    const file = `fonts/${createHash('sha1').update(font).digest('hex').slice(0, 12)}.woff2`;
    await writeFile(join(out, file), font);
    return [`fonts/${family}${part}.woff2`, file];
  };
  const letters = Object.entries(await parts(shown));
  const files = (['title', 'text'] as const).flatMap((family) =>
    letters.map(([part, characters]) => write(family, part, characters)),
  );
  // digits, letters and signs are few: they come in one piece
  files.push(write('latin', '', letters.map(([, characters]) => characters).join('')));
  return Object.fromEntries(await Promise.all(files));
}
/** One plain file each, for hosts that read no others. */
export async function writeWholeFonts(folder: string): Promise<void> {
  const all = [...(await charactersIn(['src']))].join('');
  await mkdir(folder, { recursive: true });
  await Promise.all(
    FAMILIES.map(async (family) => writeFile(join(folder, `${family}.ttf`), await cut(family, all, 'sfnt'))),
  );
}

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
