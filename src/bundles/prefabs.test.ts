import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { expect, test } from 'vitest';
import { levels } from '#chapters/index';
import { Component, type Prefab } from '#engine';
import { openPanel } from '#game/panels/testing';
import { bundles } from './index.ts';

async function* prefabs(): AsyncGenerator<Prefab> {
  for (const load of Object.values({ ...bundles, ...levels })) {
    const module = await load();
    yield* Object.values(module.default.prefabs ?? {});
  }
  // rows and cards, which a panel makes by itself
  for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.prefab.ts')) continue;
    const parts: unknown[] = Object.values(await import(resolve('src', file)));
    for (const part of parts) if (typeof part === 'function' && !part.length) yield part as Prefab;
  }
}

/**
 * A field that is declared as `name!: Type` is a prefab's to fill. What comes later, in `onLoad` or `setData`, is written
 * `declare name: Type`.
 */
test('prefabs fill every field of their components', { tags: 'long' }, async () => {
  const player = await openPanel('P_Setting');
  const empty = new Set<string>();
  for await (const prefab of prefabs()) {
    const root = prefab();
    for (const component of root.getAllBelow(Component))
      for (const part of [component, ...Object.values(component)])
        for (const [name, value] of Object.entries(part ?? {}))
          if (value === undefined) empty.add(`${component.constructor.name}: ${part.constructor.name}.${name}`);
    root.destroy();
  }
  player.close();
  expect([...empty]).toEqual([]);
});
