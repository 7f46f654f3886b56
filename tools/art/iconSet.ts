// The icon package is one file of 100 MB. Reading it takes seconds, so every picture is kept in a small file of its own.
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const packed = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');
export const { version: iconEdition }: { version: string } = JSON.parse(
  readFileSync(join(packed, '../package.json'), 'utf8'),
);
const folder = join(fileURLToPath(new URL('../../.cache/', import.meta.url)), `icons-${iconEdition}`);

function unpack(): void {
  const unfinished = `${folder}.${process.pid}`;
  mkdirSync(unfinished, { recursive: true });
  const { icons } = JSON.parse(readFileSync(packed, 'utf8')) as { icons: Record<string, { body: string }> };
  for (const [name, { body }] of Object.entries(icons)) writeFileSync(join(unfinished, name), body);
  try {
    renameSync(unfinished, folder);
  } catch {
    rmSync(unfinished, { recursive: true }); // another process was faster
  }
}
if (!existsSync(folder)) unpack();

export const iconNames = (): string[] => readdirSync(folder).sort();
/** Content of a 32 x 32 picture. */
export const iconBody = (name: string): string => readFileSync(join(folder, name), 'utf8');
