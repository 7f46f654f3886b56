import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';

type Sized = [path: string, bytes: number];

/** All files below a folder, the largest first. */
export async function filesIn(folder: string): Promise<Sized[]> {
  const files = (await readdir(folder, { recursive: true, withFileTypes: true })).filter((file) => file.isFile());
  const sizes = files.map(async (file): Promise<Sized> => {
    const path = join(file.parentPath, file.name);
    return [path, (await stat(path)).size];
  });
  return (await Promise.all(sizes)).sort((a, b) => b[1] - a[1]);
}
export const total = (files: Sized[]): number => files.reduce((sum, [, bytes]) => sum + bytes, 0);
