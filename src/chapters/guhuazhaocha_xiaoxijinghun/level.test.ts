import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import { linesFromNow, onScene, type Playthrough, playLevel } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_xiaoxijinghun } from './level.ts';

let game: Playthrough<level_guhuazhaocha_xiaoxijinghun>;
const open = async () => {
  game = await playLevel('guhuazhaocha_xiaoxijinghun');
};
afterEach(() => game.player.close());
const sounds = () => vi.spyOn(AudioManager.Instance, 'playSoundHanzi');

test('a thing to breathe from for each of the eight girls wins', async () => {
  await open();
  const { player, level, ends } = game;
  const heard = sounds();
  await give(game, '1'); // before anybody has spoken
  await give(game, '2');
  await player.until(() => level.spine2.node.opacity === 255, 30);
  await player.drag('target/3', 'contact/1'); // the next girl isn't there yet
  expect(heard).not.toHaveBeenCalledWith('没人要');
  expect(player.sees('target/3')).toBe(true);
  await player.until(() => player.sees('target/3a'), 5); // she takes it as she comes
  await player.until(() => level.cantouch, 60);
  await player.drag('target/4', 'contact/1', 0.1); // the next girl is still on her way
  expect(player.sees('target/4')).toBe(false);
  expect(player.sees('target/4a')).toBe(false);
  for (const tool of ['5', '6']) await give(game, tool);
  await player.until(() => level.cantouch, 60);
  await player.wait(0.6);
  await player.drag('target/13', onScene(300, 400)); // he thinks of it there
  await player.wait(1);
  await give(game, '7');
  await player.until(() => level.cantouch, 60);
  await player.tapQuickly(onScene(108, 491), 2); // where the map unfolds
  await player.wait(0.4);
  await player.tap('target/14b');
  await player.drag('target/9', 'contact/3');
  expect(level.can_do_9).toBe(false);
  await player.drag('target/10', 'target/12');
  await player.wait(0.3);
  await player.drag('target/10', 'contact/3');
  await player.wait(1.2);
  await player.drag('target/9', 'contact/3');
  await player.wait(0.2);
  await give(game, '8');
  expect(game.isSaved).toBe(true); // saved before she has swum off
  await player.until(() => ends.length, 60);
  expect(ends).toEqual(['level_game_win']);
});
test.each([
  ['a sweet potato', '13', 'contact/1'],
  ['a pump', '12', 'contact/4'],
])('%s loses', async (_, thing, zone) => {
  await open();
  const { player, level, ends } = game;
  const heard = sounds();
  await give(game, thing, zone);
  await player.drag('target/2', 'contact/1'); // too late
  await player.until(() => level.single.opacity === 255);
  await expect(player.tap('target/2')).rejects.toThrow('single'); // nothing can be taken out of the dark
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_fail']);
  expect(heard).not.toHaveBeenCalledWith('没人要');
});
test('if goggles are offered to a girl further back, the first one says that she is out of breath', async () => {
  await open();
  const { player, level } = game;
  const heard = sounds();
  await player.wait(12);
  const said = linesFromNow(level);
  await player.drag('target/1', level.spine_girl[2].node);
  expect(said).toEqual(['2']);
  expect(heard).not.toHaveBeenCalledWith('没人要');
});
