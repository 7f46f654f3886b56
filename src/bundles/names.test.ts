import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { levels } from '#chapters/index';
import type { BundleParts } from '#engine';
import { bundles } from './index.ts';

const SOUNDS = /\bplay(?:Sound|CommunalSound|SoundAsyncDuration|Bgm)\(\s*'([^']+)'/g;
const PREFABS = /'(\w+\/prefab\/\w+)'/g;
const last = (path: string) => path.slice(path.lastIndexOf('/') + 1);

test('the code names only sounds and prefabs that exist', async () => {
  const sounds = new Set<string>();
  const prefabs = new Set<string>();
  for (const [name, load] of Object.entries({ ...bundles, ...levels })) {
    const module = await load();
    const parts: BundleParts = module.default;
    for (const path of Object.keys(parts.sounds ?? {})) sounds.add(last(path));
    for (const path of Object.keys(parts.prefabs ?? {})) prefabs.add(`${name}/prefab/${last(path)}`);
  }
  const missing: string[] = [];
  for (const entry of readdirSync('src', { recursive: true, withFileTypes: true })) {
    // panels that are still to be built open a stand-in
    if (!entry.isFile() || !entry.name.endsWith('.ts') || /\.test\.ts$|^PanelDef\.ts$/.test(entry.name)) continue;
    const file = join(entry.parentPath, entry.name);
    const code = readFileSync(file, 'utf8');
    for (const [, name] of code.matchAll(SOUNDS)) if (!sounds.has(last(name))) missing.push(`${file}: sound ${name}`);
    for (const [, path] of code.matchAll(PREFABS)) if (!prefabs.has(path)) missing.push(`${file}: prefab ${path}`);
  }
  expect(missing).toEqual([]);
});
