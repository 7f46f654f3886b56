import { afterEach, expect, test } from 'vitest';
import { GameStorage } from '#game/data/GameStorage';
import { type Playthrough, playLevel } from '../common/testing.ts';
import type { level_pingtu_jia } from './level.ts';
import { HINTS } from './lines.ts';

let game: Playthrough<level_pingtu_jia>;
afterEach(() => game.player.close());

/** Drags a piece from the tray to the place of this step that still wants it. */
async function put(step: number, ...pieces: string[]) {
  const { level, player } = game;
  for (const name of pieces) {
    const free = level.moveInfo[name].filter((area) => area.name.startsWith(`${step},`));
    await player.drag(level.dragRoot.child(name), free.at(-1)!);
    await player.wait(0.3);
  }
}
const seen = (name: string) => game.level.dropRoot.child(name).opacity;
const REST: [number, ...string[]][] = [
  [1, 'xi'],
  [2, 'huo', 'ding'],
  [3, 'xi', 'hua'],
  [4, 'hong'],
  [11, 'nv', 'tu', 'tu'],
  [5, 'zao'],
  [6, 'hua', 'sheng'],
  [7, 'mu', 'tu', 'tu'],
];

test('the wine appears after the wish has played, and the level is won once', async () => {
  game = await playLevel('pingtu_jia');
  const { player, ends } = game;
  await put(10, 'nv', 'hong');
  await player.wait(3);
  expect(seen('neh')).toBe(0);
  for (const [step, ...pieces] of REST) await put(step, ...pieces);
  await player.wait(8);
  expect(seen('neh')).toBe(0);
  expect(seen('3')).toBe(255);
  expect(seen('spine')).toBe(0);
  await put(8, 'ding');
  expect(game.isSaved).toBe(true); // saved now: the player may leave
  expect(game.level.isDecided).toBe(true); // no hint is sold while the wish plays
  await player.until(() => seen('neh') === 255, 40);
  await player.until(() => ends.length, 40);
  await player.wait(6);
  expect(ends).toEqual(['level_game_win']);
});

test('without sound nothing waits for lines, and it still ends once', async () => {
  game = await playLevel('pingtu_jia');
  const { player, ends } = game;
  GameStorage.Instance.setSoundSwitchState(false);
  for (const [step, ...pieces] of [...REST, [8, 'ding'] as [number, string]]) await put(step, ...pieces);
  await put(10, 'nv', 'hong');
  await player.until(() => ends.length, 40);
  await player.wait(6);
  expect(ends).toEqual(['level_game_win']);
});

test('a piece leaves the tray when its last place is filled, and comes back from a wrong one', async () => {
  game = await playLevel('pingtu_jia');
  const { player, level } = game;
  const tray = level.dragRoot;
  const piece = tray.child('xi');
  const home = { ...piece.position };
  await player.tap(piece);
  await player.drag(piece, tray.child('nv'));
  await player.wait(0.5);
  expect(piece.position).toEqual(home);
  expect(level.node.find('xi')).toBeNull();
  expect(level.nameCountMap.xi).toBe(2);
  await put(1, 'xi');
  expect(tray.child('xi')).toBe(piece);
  await put(3, 'xi');
  expect(tray.find('xi')).toBeNull();
  expect(piece.parent!.children.at(-1)).toBe(piece); // in front of its outline
});

test('a character can also be dropped on the thing that it names', async () => {
  game = await playLevel('pingtu_jia');
  const { player, level } = game;
  const drops = { zao: '4', huo: 'deng1', ding: 'deng1', hua: 'kuang1', hong: 'x1' };
  for (const [piece, thing] of Object.entries(drops)) {
    await player.drag(level.dragRoot.child(piece), level.dropRoot.child(thing));
    await player.wait(0.3);
  }
  expect(level.stepCountMap).toMatchObject({ 2: 0, 3: 1, 4: 0, 5: 0 });
  // two outlines beside each other look alike
  await player.drag(level.dragRoot.child('nv'), level.stepInfo.get(10)!.areas[1]);
  await player.wait(0.3);
  expect(level.stepCountMap[10]).toBe(1);
});

test('characters that are already in place are not offered as a hint', async () => {
  game = await playLevel('pingtu_jia');
  await put(10, 'nv', 'hong');
  for (const [step, ...pieces] of REST) if (step !== 11) await put(step, ...pieces);
  await put(8, 'ding');
  await game.player.wait(1);
  expect(seen('neh')).toBe(0); // the wine still waits for the wish
  expect(game.level.getAnswer().str).toBe(HINTS[11]);
});
