import { afterEach, expect, test } from 'vitest';
import { app } from '#engine';
import { linesFromNow, onScene, type Playthrough } from '../common/testing.ts';
import { playRun, runPerfectly } from '../kinds/runner/testing.ts';
import type { level_guhuazhaocha_ceMiaoShouHui2574 } from './level.ts';

let game: Playthrough<level_guhuazhaocha_ceMiaoShouHui2574>;
const AWAY = onScene(120, 1150);
const open = async () => {
  game = await playRun('guhuazhaocha_ceMiaoShouHui2574');
};
afterEach(() => game.player.close());

test('a full treatment and a bandage that was thrown away win', async () => {
  await open();
  const { player, level, ends } = game;
  const scores: number[] = [];
  app.screen.on('level_save_win', () => scores.push(level.gongJin_num), scores);
  await runPerfectly(game, {
    meanwhile: async (turn) => {
      if (turn === 3) await player.drag('bengDaiDrag', AWAY);
    },
  });
  expect(level.gongJin_num).toBe(15);
  expect(level.hasThrowBengDaiFlag).toBe(true);
  expect(scores[0]).toBe(14); // won with the last choice: the player may leave before it has worked
  expect(level.looks()).toEqual(['suit_strong', 'lian2']);
  await player.until(() => ends.length, 60);
  expect(ends).toEqual(['level_game_win']);
});

test('the last thing of a turn counts, however late it is caught', async () => {
  await open();
  const { player, level } = game;
  await player.until(() => level.movePaiZi.moving);
  level.currLunWuPinNum = 1;
  await player.wait(1);
  level.caught(level.items[0]);
  await player.wait(0.5);
  expect(level.gongJin_num).toBe(2);
});

test('one hand can throw the bandage away while the other one steers', async () => {
  await open();
  const { player, level } = game;
  player.press(onScene(600, 1240), 1);
  await player.drag('bengDaiDrag', AWAY);
  expect(level.hasThrowBengDaiFlag).toBe(true);
});

test('the second bandage is a trap: after it nothing wins', async () => {
  await open();
  const { player, level, ends } = game;
  await player.drag('bengDaiDrag', 'neiQuanSc');
  expect(level.looks()).toEqual(['old', 'sore', 'bd']); // dropped on him it stays
  await player.drag('bengDaiDrag', AWAY);
  expect(level.looks()).toEqual(['old', 'sore']);
  await player.drag('waibengDai', 'neiQuanSc');
  expect(level.looks()).toEqual(['old', 'wrap']);
  expect(level.hasThrowBengDaiFlag).toBe(false);
  expect(level.bengDaiDrag.active).toBe(false);
  expect(level.getAnswer().str).toContain('请重新开始');
  level.startToMoveWuPinFlag = false;
  level.gongJin_num = 15;
  level.huaBanMoveIndex = 7;
  level.firstStartInitEachAndHuaBanLoc();
  await player.until(() => ends.length, 60);
  expect(ends).toEqual(['level_game_fail']);
});

test('a bandage that is left on loses, however good the treatment', async () => {
  await open();
  const { player, level, ends } = game;
  level.startToMoveWuPinFlag = false;
  level.gongJin_num = 15;
  level.huaBanMoveIndex = 7;
  level.firstStartInitEachAndHuaBanLoc();
  await player.until(() => ends.length, 60);
  expect(ends).toEqual(['level_game_fail']);
  expect(level.looks()).toEqual(['young', 'wrap']);
});

test('he asks for help with his bandage as the last turn begins, when there is still time for it', async () => {
  await open();
  const { level } = game;
  level.startToMoveWuPinFlag = false;
  level.gongJin_num = 13;
  level.complete_itemArr[4] = 'girl10';
  level.huaBanMoveIndex = 6;
  const said = linesFromNow(level);
  level.firstStartInitEachAndHuaBanLoc();
  expect(said).toEqual(['itches']);
});

test('the choice to drift makes everything faster', async () => {
  await open();
  const { player, level } = game;
  level.startToMoveWuPinFlag = false;
  for (const factor of [1.5, 1.95]) {
    void level.updateShuZhiChange(1);
    await player.wait(3);
    expect(level.jianSuScale).toBeCloseTo(factor);
  }
  expect(level.gongJin_num).toBe(0);
  expect(level.looks()).toEqual(['old_pale', 'sore', 'bd']);
});
