import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { levels } from '#chapters/index';
import type { BundleParts } from '#engine';
import { bundles } from './index.ts';

const SOUNDS = /\bplay(?:Sound|CommunalSound|SoundAsyncDuration|Bgm)\(\s*'([^']+)'/g;
const PREFABS = /'(\w+\/prefab\/\w+)'/g;
const last = (path: string) => path.slice(path.lastIndexOf('/') + 1);

// missing names fail every test that meets them; this one also finds those in code that no test runs
test('the code names only sounds and prefabs that exist', { tags: 'long' }, async () => {
  const known = new Set<string>();
  for (const [name, load] of Object.entries({ ...bundles, ...levels })) {
    const module = await load();
    const parts: BundleParts = module.default;
    for (const path of Object.keys(parts.sounds ?? {})) known.add(`sound ${last(path)}`);
    for (const path of Object.keys(parts.prefabs ?? {})) known.add(`prefab ${name}/prefab/${last(path)}`);
  }
  // nothing opens those panels of `PanelDef` that have no prefab
  const isCode = (file: string) => /(?<!\.test|PanelDef)\.ts$/.test(file);
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(isCode);
  const missing = files.flatMap((file) => {
    const code = readFileSync(join('src', file), 'utf8');
    const sounds = [...code.matchAll(SOUNDS)].map(([, name]) => `sound ${last(name)}`);
    const prefabs = [...code.matchAll(PREFABS)].map(([, path]) => `prefab ${path}`);
    return [...sounds, ...prefabs].filter((name) => !known.has(name)).map((name) => `${file}: ${name}`);
  });
  expect(missing).toEqual([]);
});
