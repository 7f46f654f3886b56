import { afterEach, expect, test } from 'vitest';
import { type Playthrough, playLevel } from '../common/testing.ts';
import type { level_Funny_OfficeWear2179 } from './level.ts';

let game: Playthrough<level_Funny_OfficeWear2179>;
afterEach(() => game.player.close());

/** Chooses for six turns, the wrong thing in one of them. */
async function dress(wrong?: number) {
  game = await playLevel('Funny_OfficeWear2179', { seed: 5 });
  const { player, level } = game;
  for (const [turn, { right, hint }] of level.slotAndOtherArr.entries()) {
    await player.until(() => level.cantouch);
    await player.drag('leftBtn', 'rightBtn'); // the finger slips off the button: no choice
    expect(level.getAnswer().str).toMatch(new RegExp(`${hint}$`));
    expect(level.cantouch).toBe(true);
    const side = (turn === wrong ? !right : right) ? 'rightBtn' : 'leftBtn';
    await player.tap(turn % 2 ? side : `${side}/held`); // what he holds up, or its button
    expect(game.isSaved).toBe(turn === 5 && wrong === undefined); // saved at once, before the closing scene
    await player.tapQuickly('leftBtn', 17); // too late, then too early: the next things are only coming up
  }
  await player.until(() => game.ends.length);
  return level.chooseGirlSlot;
}

test('six right choices win, and the shoes come last', async () => {
  const worn = await dress();
  expect(worn.at(-1)).toBe('6a');
  expect([...worn].sort()).toEqual(['1a', '2b', '3b', '4a', '5b', '6a']);
  expect(game.ends).toEqual(['level_game_win']);
});

test('one wrong choice loses at the end', async () => {
  await dress(2);
  expect(game.ends).toEqual(['level_game_fail']);
});
