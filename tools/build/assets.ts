import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { cp, mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { pack } from '../pictures/pack.ts';
import { manifestFile } from '../pictures/plan.ts';
import { type FirstSights, firstSights } from './firstSights.ts';

const KEPT = '.cache/packed';

export interface Packed {
  /** In which file each picture list lies. */
  lists: Record<string, string>;
  letters: string[];
}

/** Whatever the packs are made from: the pictures' names are their fingerprints. */
async function keyOf({ files }: FirstSights): Promise<string> {
  const hash = createHash('sha1').update(JSON.stringify(files.map((set) => [...set].sort())));
  for (const bundle of (await readdir('assets')).sort())
    if (existsSync(manifestFile(bundle))) hash.update(await readFile(manifestFile(bundle)));
  for (const file of ['assets/clips.json', 'tools/pictures/pack.ts']) hash.update(await readFile(file));
  return hash.digest('hex').slice(0, 12);
}

/** Pictures and their lists as players get them, the same for all hosts: packing them takes longer than all the rest. */
export async function writePictures(out: string): Promise<Packed> {
  const sights = await firstSights();
  const folder = join(KEPT, await keyOf(sights));
  if (!existsSync(folder)) {
    await rm(KEPT, { recursive: true, force: true });
    const unfinished = `${folder}-${process.pid}`;
    const lists = await pack(unfinished, sights.files);
    await writeFile(join(unfinished, 'lists.json'), JSON.stringify(lists));
    await rename(unfinished, folder);
  }
  await mkdir(out, { recursive: true });
  for (const part of ['packs', 'lists']) await cp(join(folder, part), join(out, part), { recursive: true });
  return { lists: JSON.parse(await readFile(join(folder, 'lists.json'), 'utf8')), letters: [...sights.letters] };
}
