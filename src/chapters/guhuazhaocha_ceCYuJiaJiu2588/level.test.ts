import { afterEach, expect, test } from 'vitest';
import { onScene, type Playthrough } from '../common/testing.ts';
import { playRun, runPerfectly } from '../kinds/runner/testing.ts';
import type { level_guhuazhaocha_ceCYuJiaJiu2588 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_ceCYuJiaJiu2588>;
const AWAY = onScene(120, 1150);
const open = async () => {
  game = await playRun('guhuazhaocha_ceCYuJiaJiu2588');
};
/** Plays the last board with this score. */
const lastBoard = async (score: number, clothes: -1 | 1) => {
  const { level, player } = game;
  level.startToMoveWuPinFlag = false;
  level.huaBanMoveIndex = 7;
  level.gongJin_num = score;
  await player.wait(1);
  level.firstStartInitEachAndHuaBanLoc();
  level.startRun();
  await runPerfectly(game, { side: () => clothes });
};
afterEach(() => game.player.close());

test('a full score and a splint that was thrown away win', async () => {
  await open();
  const { player, level, ends } = game;
  await runPerfectly(game, {
    meanwhile: async (turn) => {
      if (turn !== 5) return;
      await player.drag('jiaBanDrag', 'jiaBanWai'); // dropped on her arm it stays
      expect(level.hasThrowBJiaBanFlag).toBe(false);
      expect(level.arm).toBe('jiaban');
      await player.drag('jiaBanDrag', AWAY);
    },
  });
  expect(level.gongJin_num).toBe(16);
  expect(level.hasThrowBJiaBanFlag).toBe(true);
  expect(level.hasCuoWuFlag).toBe(false);
  await player.until(() => ends.length);
  expect(ends).toEqual(['level_game_win']);
});

test('a patient who can’t stand gets no clothes, and a full score with the splint on loses', async () => {
  await open();
  await lastBoard(9, -1);
  // the turn's bonus, less the choice
  expect(game.level.complete_itemArr[7]).toBe('');
  expect(game.level.gongJin_num).toBe(9);
  game.player.close();
  await open();
  await lastBoard(14, -1);
  expect(game.level.complete_itemArr[7]).toBe('girl15');
  expect(game.level.gongJin_num).toBe(16);
  await game.player.until(() => game.ends.length);
  expect(game.ends).toEqual(['level_game_fail']);
});

test('the scalpel is a trap from the fifth turn on', async () => {
  await open();
  const { player, level } = game;
  await player.drag('shouDaoDrag', 'jiaBanWai');
  expect(level.hasDragShouShuDao).toBe(false);
  level.huaBanMoveIndex = 4;
  level.hasThrowBJiaBanFlag = true;
  await player.drag('shouDaoDrag', 'jiaBanWai');
  await player.wait(2);
  expect(level.hasDragShouShuDao).toBe(true);
  expect(level.hasThrowBJiaBanFlag).toBe(false);
  expect(level.arm).toBe('jiezhi');
});
