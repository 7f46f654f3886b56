import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

type Packages = Record<string, { dev?: boolean; version: string }>;

/** The first words of a licence's terms. Before them come its title and the copyright. */
const TERMS = /^\s*(?:Permission|Redistribution|This Font Software)\b/m;
const LINE = `\n\n${'-'.repeat(80)}\n\n`;

/** Writes `licences.txt`: every copy of the game must hold the notices of all packages that are part of it. */
export async function writeLicences(folder: string): Promise<void> {
  const { packages }: { packages: Packages } = JSON.parse(await readFile('package-lock.json', 'utf8'));
  const notices = await readFile('NOTICES.md', 'utf8');
  /** Most packages have the same terms: these are written once, below the names. */
  const licences = new Map<string, { owners: string[]; terms: string }>();
  for (const [path, { dev, version }] of Object.entries(packages)) {
    if (!path || dev) continue; // the game itself, and tools
    const name = path.replace(/^.*node_modules\//, '');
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
