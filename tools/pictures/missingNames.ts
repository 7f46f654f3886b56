// Finds pictures, figures and animations that the code names but nobody has drawn, also where no test comes.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { BundleManifest, SkeletonData } from '#engine/assets/manifest';
import { manifestFile } from './plan.ts';

const PATH = /'(\w+)\/((?:texture|spine|head|bust|icon|house|roleIcon|skin|ladyBg|trade|homeSpine)\/[^'$]*[^'$/])'/g;
const PLAYED = /'(\w+)\/([^'$]+)',\s*\{[^{}]*\bplay: '([^']+)'/g;

/** Also true for the beginning of a path, which code may complete. */
const isDrawn = (manifest: BundleManifest | null | undefined, name: string) =>
  [...Object.keys(manifest?.pictures ?? {}), ...Object.keys(manifest?.skeletons ?? {})].some(
    (drawn) => drawn === name || drawn.startsWith(`${name}/`),
  );

/** The missing names, each with its source file. */
export function missingNames(source = 'src'): string[] {
  const manifests = new Map<string, BundleManifest | null>();
  const manifestOf = (bundle: string) => {
    if (!manifests.has(bundle)) {
      const file = manifestFile(bundle);
      manifests.set(bundle, existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : null);
    }
    return manifests.get(bundle);
  };
  const skeletonOf = (bundle: string, name: string): SkeletonData | undefined => manifestOf(bundle)?.skeletons[name];

  const found: string[] = [];
  for (const entry of readdirSync(source, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !entry.name.endsWith('.ts') || /(\.test|^pictures)\.ts$/.test(entry.name)) continue;
    const file = join(entry.parentPath, entry.name);
    const code = readFileSync(file, 'utf8');
    for (const [, bundle, name] of code.matchAll(PATH))
      if (!isDrawn(manifestOf(bundle), name)) found.push(`${file}: nothing is drawn as ${bundle}/${name}`);
    for (const [, bundle, name, animation] of code.matchAll(PLAYED)) {
      const skeleton = skeletonOf(bundle, name);
      if (skeleton && !(animation in skeleton.animations))
        found.push(`${file}: ${bundle}/${name} has no animation ${animation}`);
    }
  }
  return found;
}
