import { afterEach, test } from 'vitest';
import table from '../bundles/res/json/hanzi_levelconfig.json';
import type { levelbase } from './common/levelbase.ts';
import { checkTools, type Playthrough, playLevel } from './common/testing.ts';
import { isBuilt } from './index.ts';

let game: Playthrough<levelbase>;
afterEach(() => game.player.close());

const zones = (...names: number[]) => names.map((name) => `contact/${name}`);
/** Where one tool has many goals. */
const GOALS: Record<string, Record<string, string[]>> = {
  guhuazhaocha_huaijiuchuanyue: { 'target/drag_1': zones(1, 2, 3, 4, 5, 6, 7, 8, 9, 12) },
  guhuazhaocha_zhongjiucuofu: { 'target/drag_1': zones(1, 2, 3, 4, 5, 6, 7, 8, 10, 12) },
};

const names = table.map(({ prefab }) => prefab).filter(isBuilt);
test.each(names)('a mere tap uses up no tool in %s', { tags: 'long' }, async (name) => {
  game = await playLevel(name);
  await checkTools(game, GOALS[name]);
});
