import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_b_shuijintaosheng } from './level.ts';

let game: Playthrough<level_guhuazhaocha_b_shuijintaosheng>;
const open = async () => {
  game = await playLevel('guhuazhaocha_b_shuijintaosheng');
};
afterEach(() => game.player.close());
const breatheNineTimes = async () => {
  const { player, level } = game;
  await give(game, '11', 'target/10');
  await player.until(() => level.is_do11);
  for (const tool of ['10', '1', '2', '3', '4', '5', '6', '7', '9']) {
    await give(game, tool);
  }
  await player.until(() => player.sees('drag_down'), 40);
};

test('nine breaths and a swipe down in time win', async () => {
  await open();
  const { player, ends, level } = game;
  await player.until(() => level.cantouch, 20);
  await player.drag(onScene(397, 553), onScene(357, 593)); // a finger that slips on the phone gives it to nobody
  await breatheNineTimes();
  await player.slide('drag_down', 0, 280);
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
});
test.each([
  ['a phone', async () => give(game, '8')],
  ['a balloon without a hole', async () => give(game, '10')],
  ['waiting too long', breatheNineTimes],
])('%s loses', async (_, play) => {
  await open();
  const { player, ends, level } = game;
  await player.until(() => level.cantouch, 20);
  await play();
  await player.until(() => player.sees('xiongshou_4'), 40);
  await player.until(() => player.sees('yin'), 40);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
