import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { assets, ClipPlayer, Skeleton } from '#engine';
import { openPanel } from '#game/panels/testing';
import { levels } from './index.ts';
import { ChoiceLevel } from './kinds/choice/ChoiceLevel.ts';

/** How levels name what is in their scene. `find` isn't here: it is for what may be missing. */
const NAMED = {
  node: /(?:\b(?:at|child|isOn|settles|view_(?!slot)\w+)\((?:\w+, )?|\.name === )'([^']+)'/g,
  slot: /\b(?:setSlot|view_slot)\((?:[\w.]+, )?'([^']+)'/g,
  animation: /\b(?:play|loop)\((?:[^,;]+, )?'([^']+)'/g,
};

test('levels name only nodes, slots and animations that they have', async () => {
  const player = await openPanel('P_Setting');
  const missing: string[] = [];
  for (const level of Object.keys(levels)) {
    const scene = (await assets.prefab(`${level}/${level}`))();
    const figures = scene.getAllBelow(Skeleton);
    const has = {
      node: (path: string) => path.split('/').every((name) => scene.findDeep(name)),
      slot: (name: string) => figures.some((figure) => figure.slot(name) !== null),
      animation: (name: string) => [...figures, ...scene.getAllBelow(ClipPlayer)].some((one) => one.has(name)),
    };
    // what tools change is in tables, "all" stands for everything
    const looks = (scene.get(ChoiceLevel)?.girl_conf ?? []).flatMap((turn) => Object.values(turn).flat());
    for (const slot of looks.flatMap(({ hide, view }) => [...hide, ...view]))
      if (slot !== 'all' && !has.slot(slot)) missing.push(`${level}: slot ${slot}`);
    for (const file of readdirSync(`src/chapters/${level}`)) {
      if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
      const code = readFileSync(`src/chapters/${level}/${file}`, 'utf8');
      for (const kind of ['node', 'slot', 'animation'] as const)
        for (const [, name] of code.matchAll(NAMED[kind]))
          if (!has[kind](name)) missing.push(`${level}/${file}: ${kind} ${name}`);
    }
    scene.destroy();
  }
  player.close();
  expect(missing).toEqual([]);
});
