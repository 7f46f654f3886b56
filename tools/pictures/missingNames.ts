// Finds pictures, figures and animations that the code names but nobody has drawn, also where no test comes.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { BundleManifest } from '#engine/assets/manifest';
import { drawnManifests } from './plan.ts';

const PATH = /'(\w+)\/((?:texture|spine|head|bust|icon|house|roleIcon|skin|ladyBg|trade|homeSpine)\/[^'$]*[^'$/])'/g;
const PLAYED = /'(\w+)\/([^'$]+)',\s*\{[^{}]*\bplay: '([^']+)'/g;

/** Also true for the beginning of a path, which code may complete. */
const isDrawn = (manifest: BundleManifest | undefined, name: string) =>
  [...Object.keys(manifest?.pictures ?? {}), ...Object.keys(manifest?.skeletons ?? {})].some(
    (drawn) => drawn === name || drawn.startsWith(`${name}/`),
  );

/** The missing names, each with its source file. */
export function missingNames(source = 'src'): string[] {
  const manifests = drawnManifests();

  const found: string[] = [];
  for (const entry of readdirSync(source, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !entry.name.endsWith('.ts') || /(\.test|^pictures)\.ts$/.test(entry.name)) continue;
    const file = join(entry.parentPath, entry.name);
    const code = readFileSync(file, 'utf8');
    for (const [, bundle, name] of code.matchAll(PATH))
      if (!isDrawn(manifests.get(bundle), name)) found.push(`${file}: nothing is drawn as ${bundle}/${name}`);
    for (const [, bundle, name, animation] of code.matchAll(PLAYED)) {
      const skeleton = manifests.get(bundle)?.skeletons[name];
      if (skeleton && !(animation in skeleton.animations))
        found.push(`${file}: ${bundle}/${name} has no animation ${animation}`);
    }
  }
  return found;
}
