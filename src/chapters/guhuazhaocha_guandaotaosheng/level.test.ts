import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import type { PlayerOptions } from '#play/Player';
import { linesFromNow, onScene, type Playthrough, playLevel, readHint } from '../common/testing.ts';
import { give } from '../kinds/tool/testing.ts';
import type { level_guhuazhaocha_guandaotaosheng } from './level.ts';

let game: Playthrough<level_guhuazhaocha_guandaotaosheng>;
const open = async (options?: PlayerOptions) => {
  game = await playLevel('guhuazhaocha_guandaotaosheng', options);
};
afterEach(() => game.player.close());

test('a right tool for each of the eight sisters wins, in any order', async () => {
  await open();
  const { player, level, ends } = game;
  await player.tap('men2');
  await player.tap('gui2');
  for (const tool of ['8', '3', '1', '2', '4', '5', '6', '7']) {
    await give(game, tool);
    if (tool === '8') {
      await player.until(() => player.sees('drag_up'));
      await player.drag('target/1', 'spine_boss'); // nothing else is accepted now
      expect(level.comp_num).toBe(1);
      expect(level.getAnswer().str).toContain('往上推');
      await readHint(game); // meanwhile the time for the push stands still
      await player.slide('drag_up', 0, -270);
    }
    await player.until(() => level.spine_girl.node.y > -60, 20);
  }
  await player.until(() => level.spine_boss.current === 'cry');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});
test('who offers a tool to a sister further back is told who is first', async () => {
  await open();
  const { player, level } = game;
  await player.until(() => level.cantouch, 20);
  const heard = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  const said = linesFromNow(level);
  await player.drag('target/2', level.root1.child('2/body'));
  expect(said).toEqual(['meFirst']);
  expect(heard).not.toHaveBeenCalledWith('没人要');
  await give(game, '2');
  await player.until(() => level.spine_girl.node.y > -60, 20);
  await player.drag('target/3', level.root1.child('2/body')); // while the first one still flies
  await player.until(() => level.comp_num === 2, 6);
});
test('one push is enough, from her feet and while she still asks for it', async () => {
  await open();
  const { player, level } = game;
  await player.tap('gui2');
  await give(game, '8');
  await player.wait(2);
  await player.tap(onScene(535, 900));
  await player.wait(0.2);
  expect(player.sees('girlTip')).toBe(true); // she still asks
  await player.drag(onScene(535, 1080), onScene(535, 780));
  await player.until(() => level.comp_num === 1 && level.spine_girl.current === 'go3', 1);
  await player.until(() => level.curr_lv === 1 && level.cantouch, 10);
  await player.wait(5); // the time for a push never began
  expect(level.isClosing).toBe(false);
});
test('a slow push counts, even if the finger is still down when the time is over', async () => {
  await open();
  const { player, level } = game;
  await player.tap('gui2');
  await give(game, '8');
  await player.until(() => player.sees('drag_up'));
  await player.slide('drag_up', 0, -370, 4);
  expect(level.spine_girl.current).toBe('go3');
});
test('without a push the girl is eaten, even if the player has closed the video for a hint', async () => {
  await open({ ad: 'closed' });
  const { player, ends } = game;
  await player.tap('tipBtn');
  await player.tap('gui2');
  await give(game, '8');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
test.each([
  ['something that smells good', async () => give(game, '9')],
  [
    'a burger without a push',
    async () => {
      await game.player.tap('gui2');
      await give(game, '8');
    },
  ],
])('%s loses', async (_, play) => {
  await open();
  const { player, level, ends } = game;
  await play();
  await player.until(() => level.spine_boss.current === 'eat');
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_fail']);
});
