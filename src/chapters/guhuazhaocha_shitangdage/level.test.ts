import { afterEach, expect, test } from 'vitest';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import type { level_guhuazhaocha_shitangdage } from './level.ts';

let game: Playthrough<level_guhuazhaocha_shitangdage>;
afterEach(() => game.player.close());

test('the level is won when the whole canteen has joined the dance', async () => {
  game = await playLevel('guhuazhaocha_shitangdage');
  const { player, level, ends } = game;
  const free = () => player.until(() => level.cantouch);
  const lineUp = () => level.spine_n.map(({ node }) => Math.round(node.x + level.canteen.x));
  await player.until(() => player.sees('tip1'));

  // the clock goes back to the sleeping hand, unless it comes to his ear
  await player.drag('target/3', onScene(100, 900));
  expect(level.target.child('3').opacity).toBe(0);
  await player.wait(0.2);

  // one after another walks over, however quickly they are freed
  await player.drag('target/1', 'person1');
  await player.drag('target/2', 'person2');
  await player.drag('target/3', onScene(440, 600));
  expect([level.comp_num, level.spine_n[3].slot('5')]).toEqual([0, 0]);
  await player.until(() => level.comp_num === 3);
  await free();
  expect([level.canteen.x, ...lineUp().slice(0, 4)]).toEqual([-800, 252, 252, 72, 72]);

  await player.wait(0.3); // the drum comes with the drummer
  await player.drag('target/4', 'person4');
  await free();
  expect(level.spine_n[1].current).toBe('idle2');
  await player.drag('target/5', 'person5');
  await free();
  expect(level.canteen.x).toBe(-1600);
  expect(level.comp_num).toBe(5);

  await player.drag('target/yinxiang', 'root/png6');
  const said = linesFromNow(level);
  await player.drag('root/6', onScene(620, 900));
  expect(said).toEqual(['C']); // among the dancers she hears about the tree
  await player.wait(0.2);
  await player.drag('root/6', 'root/tree');
  await free();
  expect(level.comp_num).toBe(6);
  await player.drag('root/7', 'person7');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});
