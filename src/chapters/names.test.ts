import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { assets, ClipPlayer, Skeleton } from '#engine';
import { openPanel } from '#game/panels/testing';
import { levelbase } from './common/levelbase.ts';
import { levels } from './index.ts';
import { ChoiceLevel } from './kinds/choice/ChoiceLevel.ts';

/** How levels name what is in their scene. `find` isn't here: it is for what may be missing. */
const NAMED = {
  thing: /\bthis\.(?:at|isOn|settles|view_target)\((?:\w+, )?'([^']+)'/g,
  node: /(?:\b(?:child|view_(?:contact|root\d))\(|\.name === )'([^']+)'/g,
  slot: /(?:\b(?:setSlot|view_slot)\((?:[\w.]+, )?|(?<=\.wear\([^()]*))'([^']+)'/g,
  animation: /\b(?:play|loop)\((?:[^,;]+, )?'([^']+)'/g,
};
/** They are heard, but have no speech bubble. */
const UNSEEN = ['news', 'monster', 'hen'];

/** Tests of levels fail, too, where a name leads nowhere. This one also knows the branches that they don't play. */
test('levels name only nodes, slots, animations, speakers and lines that they have', async () => {
  const player = await openPanel('P_Setting');
  const missing: string[] = [];
  for (const name of Object.keys(levels)) {
    const scene = (await assets.prefab(`${name}/${name}`))();
    const level = scene.get(levelbase);
    const figures = scene.getAllBelow(Skeleton);
    const has = {
      thing: (path: string) => !!(level as any).holder.find(path),
      node: (path: string) => path.split('/').every((part) => scene.findDeep(part)),
      slot: (slot: string) => figures.some((figure) => figure.slot(slot) !== null),
      animation: (motion: string) => [...figures, ...scene.getAllBelow(ClipPlayer)].some((one) => one.has(motion)),
      speaker: (who: string) => who in level.speakers || UNSEEN.includes(who),
      line: (voice: string) => voice in level.lines,
    };
    const check = (kind: keyof typeof has, names: string[]) => {
      for (const one of names) if (!has[kind](one)) missing.push(`${name}: ${kind} "${one}"`);
    };
    const speakers = Object.values(level.lines).map(([who]) => who);
    check('speaker', speakers);
    if (level instanceof ChoiceLevel) {
      const changes = level.girl_conf.flatMap((turn) => Object.values(turn).flat());
      const slots = changes.flatMap(({ hide, view }) => [...hide, ...view]);
      const named = slots.filter((slot) => slot !== 'all'); // that one stands for each of them
      check('slot', named);
      const said = changes.map(({ taici }) => taici).filter(Boolean);
      check('line', said);
    }
    for (const file of readdirSync(`src/chapters/${name}`)) {
      if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
      const code = readFileSync(`src/chapters/${name}/${file}`, 'utf8');
      for (const kind of ['thing', 'node', 'slot', 'animation'] as const)
        check(
          kind,
          Array.from(code.matchAll(NAMED[kind]), ([, one]) => one),
        );
    }
    scene.destroy();
  }
  player.close();
  expect(missing).toEqual([]);
});
