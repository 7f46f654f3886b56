// Cuts the fonts down to the characters that the game shows, as whole Chinese fonts have ten megabytes. Those of the
// first screens come first.
import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, stat, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { FontName } from '#engine/view/text/measure';
import { FONTS } from '../../src/engine/host/fontFiles.ts';
import { NEXT } from '../../src/hosts/firstBundles.ts';

const find = createRequire(import.meta.url).resolve;
const ALWAYS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

const BUNDLES = 'src/bundles';
/** Files with texts of the loading screen, which are in the title's font. */
const CAPTIONS = ['src/game/run/Global.ts', 'src/game/run/GameWindow.ts', join(BUNDLES, 'first_scene')];
/** Tables with texts in the hall: its tasks, and the player's titles. */
const HALL = ['cycle', 'appellation'].map((table) => `res/json/${table}.json`);
const SOON = [
  ...['src/engine', 'src/game', 'src/hosts/browser'],
  ...['v_chapterone', ...NEXT, ...HALL].map((path) => join(BUNDLES, path)),
];
/** Left out of the second part: code for other hosts, and tables of later screens. */
const LATER = /game\/adapters|json\/(chat|item|lady|top|hanzi_\w+)\.json$/;

/** The file itself, or all in a folder. */
async function filesIn(path: string): Promise<string[]> {
  if (!(await stat(path)).isDirectory()) return [path];
  return (await readdir(path, { recursive: true })).map((file) => join(path, file));
}
/** Every character in the code and tables. */
async function charactersIn(paths: string[], skipped?: RegExp): Promise<Set<string>> {
  const found = new Set(ALWAYS);
  for (const file of (await Promise.all(paths.map(filesIn))).flat()) {
    // drawings aren't part of the game
    if (!/\.(ts|json)$/.test(file) || /(\.test|pictures)\.ts$|\Wart\W/.test(file)) continue;
    if (skipped?.test(file.replaceAll('\\', '/'))) continue;
    for (const letter of await readFile(file, 'utf8')) found.add(letter);
  }
  return found;
}
/** Lines of the ladies in the hall. */
async function linesInTheHall(): Promise<string> {
  const ladies: Record<string, string>[] = JSON.parse(await readFile(join(BUNDLES, 'res/json/lady.json'), 'utf8'));
  return ladies.map(({ name, taici11 = '' }) => name + taici11).join('');
}

const PARTS = ['', '-soon', '-more'] as const;
type Letters = Record<(typeof PARTS)[number], string>;
/** Splits the characters of each font: the first scene, those until the hall, and the rest. */
async function parts(shown: Record<FontName, Set<string>>): Promise<Record<FontName, Letters>> {
  const [all, captions, soon, calls] = await Promise.all([
    charactersIn(['src']),
    charactersIn(CAPTIONS),
    charactersIn(SOON, LATER),
    linesInTheHall(),
  ]);
  for (const letter of calls) soon.add(letter);
  const inParts = (first: Set<string>, elsewhere = new Set<string>()): Letters => {
    const without = (letters: Set<string>, ...known: Set<string>[]) =>
      [...letters].filter((letter) => ![elsewhere, ...known].some((set) => set.has(letter))).join('');
    return { '': without(first), '-soon': without(soon, first), '-more': without(all, soon, first) };
  };
  return {
    // its digits, letters and signs come from the latin font
    title: inParts(new Set([...shown.title, ...captions]), new Set(ALWAYS)),
    text: inParts(shown.text),
  };
}

const cut = async (family: keyof typeof FONTS, characters: string, targetFormat: 'woff2' | 'sfnt') =>
  subsetFont(await readFile(find(FONTS[family])), characters, { targetFormat });

const FAMILIES = Object.keys(FONTS) as (keyof typeof FONTS)[];
/** Writes the fonts for the page; returns the file of each part. */
export async function writeFonts(out: string, shown: Record<FontName, Set<string>>): Promise<Record<string, string>> {
  await mkdir(join(out, 'fonts'), { recursive: true });
  const write = async (family: keyof typeof FONTS, part: string, characters: string) => {
    const font = await cut(family, characters, 'woff2');
    const file = `fonts/${createHash('sha1').update(font).digest('hex').slice(0, 12)}.woff2`;
    await writeFile(join(out, file), font);
    return [`fonts/${family}${part}.woff2`, file];
  };
  const letters = await parts(shown);
  const files = (['title', 'text'] as const).flatMap((family) =>
    PARTS.map((part) => write(family, part, letters[family][part])),
  );
  // the latin font is small, and not split
  files.push(write('latin', '', Object.values(letters.text).join('')));
  return Object.fromEntries(await Promise.all(files));
}
/** Writes each font as one TTF file, for mini-game hosts. */
export async function writeWholeFonts(folder: string): Promise<void> {
  const all = [...(await charactersIn(['src']))].join('');
  await mkdir(folder, { recursive: true });
  await Promise.all(
    FAMILIES.map(async (family) => writeFile(join(folder, `${family}.ttf`), await cut(family, all, 'sfnt'))),
  );
}
