import { afterEach, expect, test, vi } from 'vitest';
import { Skeleton } from '#engine';
import { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { AudioManager } from '#game/sound/AudioManager';
import { overlap } from '#game/touch/boxes';
import { linesFromNow, type Playthrough, playLevel } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_huaijiushazhu } from './level.ts';

let game: Playthrough<level_guhuazhaocha_huaijiushazhu>;
const open = async () => {
  game = await playLevel('guhuazhaocha_huaijiushazhu');
};
afterEach(() => game.player.close());

test('a disguise for each of the eight pigs wins', async () => {
  await open();
  const { player, level, ends } = game;
  await player.until(() => level.cantouch, 20);
  const said = linesFromNow(level);
  await player.drag('target/6', 'contact/1'); // straw needs the gate
  await player.wait(0.3);
  expect(level.comp_num).toBe(0);
  expect(said).toEqual(['alone']);
  await player.drag('target/5a', 'target/4');
  await player.drag('target/8a', 'target/9a');
  await player.wait(1.3);
  for (const tool of ['1', '2', '3', '5', '9', '10']) await give(game, tool);
  const [words, eagle] = ['pigTip/box', 'headdress'].map((name) => player.find(name)[0].worldBox());
  expect(overlap(words, eagle)).toBe(false);
  await give(game, '7');
  await player.wait(0.3);
  expect(level.getAnswer().str).toContain('稻草'); // it isn't the first one that is open, but nothing else is taken now
  await player.drag('target/8', 'contact/2');
  expect(said.at(-1)).toBe('halfDone'); // and the player is told so
  await player.drag('target/6', 'contact/1');
  await give(game, '8', 'contact/2');
  expect(game.isSaved).toBe(true); // the player may leave while the butcher speaks
  const decoy = level.target.child('13');
  const home = { ...decoy.position };
  await player.until(() => !player.sees('boyTip'));
  await player.drag(decoy, 'contact/1', 0.1); // too late to lose
  await player.wait(0.5);
  expect(decoy.position).toEqual(home); // nobody comes for whom it could lie ready
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_win']);
  expect(level.comp_num).toBe(8);
});
test('a decoy still loses while a disguised pig walks off', async () => {
  await open();
  const { player, level, ends } = game;
  await give(game, '1');
  const [pig] = level.root1.children;
  const { x } = pig;
  await player.until(() => pig.x < x - 100);
  await player.drag('target/13', 'contact/1', 0.1);
  await player.wait(0.3);
  expect(pig.x).toBe(x);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
test('a decoy loses before the next pig gets what lies ready for it', async () => {
  await open();
  const { player, level } = game;
  await give(game, '1');
  await player.until(() => level.root1.children[0].x < -300);
  await player.drag('target/3', 'contact/1', 0.1);
  await player.until(() => !level.root1.children[0].active);
  await player.drag('target/13', 'contact/1', 0.1);
  await player.wait(1);
  expect(level.comp_num).toBe(1);
  expect(level.isClosing).toBe(true);
});
test('a decoy loses, even right after a right tool', async () => {
  await open();
  const { player, level, ends } = game;
  await give(game, '2');
  const said = linesFromNow(level);
  await player.drag('target/11', 'contact/1');
  await player.drag('target/12', 'contact/1'); // another one changes nothing but the pig
  expect(level.root1.children[0].getBelow(Skeleton).current).toBe('fail1');
  await player.until(() => ends.length, 40);
  expect(ends).toEqual(['level_game_fail']);
  expect(said).toEqual(['3']);
});
test('who offers a veil to a pig further back is told to begin with the first one', async () => {
  await open();
  const { player, level } = game;
  await player.until(() => level.cantouch, 20);
  const heard = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  const said = linesFromNow(level);
  await player.drag('target/1', level.root1.children[1].child('pig'));
  expect(said).toEqual(['meFirst']);
  expect(heard).not.toHaveBeenCalledWith('没人要');
  await give(game, '1');
  expect(level.comp_num).toBe(1);
  expect(player.find('pigTip')[0]?.get(PrologueChatAdapt).speaker).toBe(level.root1.children[0].child('pig'));
  // what comes between two pigs lies ready for the next one
  await player.until(() => !level.root1.children[0].active);
  await player.drag('target/3', 'contact/1', 0.1);
  await player.until(() => level.comp_num === 2);
});
