import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

type Packages = Record<string, { dev?: boolean; version: string }>;

/** Writes `licences.txt`: every copy of the game must hold the notices of all packages that are part of it. */
export async function writeLicences(folder: string): Promise<void> {
  const { packages }: { packages: Packages } = JSON.parse(await readFile('package-lock.json', 'utf8'));
  const notices = await readFile('NOTICES.md', 'utf8');
  const texts = [notices];
  for (const [path, { dev, version }] of Object.entries(packages)) {
    if (!path || dev) continue; // the game itself, and tools
    const name = path.replace(/^.*node_modules\//, '');
    const files = (await readdir(path)).filter((file) => /^licen[cs]e/i.test(file));
    if (!files.length && !notices.includes(name)) throw new Error(`${name} has no licence file: add it to NOTICES.md`);
    for (const file of files) texts.push(`${name} ${version}\n\n${await readFile(join(path, file), 'utf8')}`);
  }
  await writeFile(join(folder, 'licences.txt'), texts.map((text) => text.trim()).join(`\n\n${'-'.repeat(80)}\n\n`));
}
