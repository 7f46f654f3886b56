import { readdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { FONTS } from '../../src/engine/host/fontFiles.ts';

const find = createRequire(import.meta.url).resolve;
/** Matches the package's folder in the path of a file. */
const PACKAGE = /.*node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/;
/** First words of a licence's terms, after its title and copyright. */
const TERMS = /^\s*(?:Permission|Redistribution|This Font Software)\b/m;
const LINE = `\n\n${'-'.repeat(80)}\n\n`;

/**
 * Writes `licences.txt` with the notices of all packages in the game, which must come with every copy. `code`: the
 * source files in the build.
 */
export async function writeLicences(folder: string, code: string[]): Promise<void> {
  const files = [...code, ...Object.values(FONTS).map((font) => find(font))];
  const packages = new Set(files.flatMap((file) => PACKAGE.exec(file)?.[0] ?? []));
  const notices = await readFile('NOTICES.md', 'utf8');
  /** Many packages have the same terms, which are written once, below their names. */
  const licences = new Map<string, { owners: string[]; terms: string }>();
  for (const path of [...packages].sort()) {
    const { name, version } = JSON.parse(await readFile(join(path, 'package.json'), 'utf8'));
    const files = (await readdir(path)).filter((file) => /^licen[cs]e/i.test(file));
    if (!files.length && !notices.includes(name)) throw new Error(`${name} has no licence file: add it to NOTICES.md`);
    for (const file of files) {
      const text = await readFile(join(path, file), 'utf8');
      const begin = Math.max(0, text.search(TERMS));
      const terms = text.slice(begin).trim();
      const words = terms.replace(/https?:\S+|\W+/g, ' ').trim();
      const licence = licences.get(words) ?? { owners: [], terms };
      licences.set(words, licence);
      licence.owners.push(`${name} ${version}\n${text.slice(0, begin).trim()}`);
    }
  }
  const texts = [...licences.values()].map(({ owners, terms }) => [...owners, terms].join('\n\n'));
  await writeFile(join(folder, 'licences.txt'), [notices.trim(), ...texts].join(LINE));
}
