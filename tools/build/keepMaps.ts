import { mkdir, rename, rm } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { filesIn } from './filesIn.ts';

/** Takes the source maps out of what is uploaded, into a folder beside it. Each is called like its script. */
export async function keepMaps(built: string, folder: string): Promise<void> {
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  const maps = (await filesIn(built)).filter(([path]) => path.endsWith('.map'));
  for (const [path] of maps) await rename(path, join(folder, basename(path)));
}
