import { afterEach, expect, test } from 'vitest';
import { Label } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import type { PlayerOptions } from '#play/Player';
import { type Playthrough, playLevel } from '../../common/testing.ts';
import type { GemLevel } from './GemLevel.ts';

const PALACE = 'guhuazhaocha_font_zhenjiuminglan_2';
const STUDY = 'guhuazhaocha_font_zhenjiuminglan';
let game: Playthrough<GemLevel>;
afterEach(() => game.player.close());

async function open(options?: PlayerOptions): Promise<GemLevel> {
  game = await playLevel(PALACE, options);
  return game.level;
}
const colors = (level: GemLevel) => level.board.grid.geziszs.flat().map(([color]) => color);

test('after a mere tap a hand shows a swap, and a label tells how many layers are left', async () => {
  const level = await open({ seed: 2 });
  const { player } = game;
  const depth = () => level.dig.child('depth').getBelow(Label).text;
  await player.tap('gezi');
  expect(level.hand.node.active).toBe(true);
  expect(depth()).toBe('再打通10层，球就掉下去！');
  await player.wait(0.2);
  const [from, to] = level.board.hint!;
  await player.drag(from, to);
  expect(level.hand.node.active).toBe(false);
  expect(Number(depth().match(/\d+/))).toBeLessThan(10);
});

test.each([PALACE, STUDY])('in %s the walls don’t close before the time is up', async (name) => {
  game = await playLevel(name);
  const { level } = game;
  await game.player.until(() => level.isStartChange);
  for (let ticks = 60 * level.timeFrm; ticks > 0; ticks--) level.changepos();
  expect(level.IsGameOver).toBe(false);
});

test('on Douyin 120 balls fall in, and the tool is missing', async () => {
  const level = await open({ host: 'TTGame' });
  await game.player.until(() => level.isStartChange);
  expect(level.heap.qius).toHaveLength(120);
  expect(level.qiuNum.text).toBe('81');
  expect(game.player.sees('button1')).toBe(false);
});

test('the tool takes out one gem at a time', async () => {
  const level = await open();
  const { player } = game;
  await player.until(() => level.isStartChange);
  for (const left of [109, 108]) {
    await player.tap('button1');
    expect(level.button1.interactable).toBe(false);
    await player.tap('gezi');
    expect(colors(level).filter((color) => color >= 0)).toHaveLength(left);
    expect(level.button1.interactable).toBe(true);
    await player.wait(0.6);
  }
});

/** Opens the level with a board on which no swap is possible. */
async function openStuck(options: PlayerOptions = {}): Promise<GemLevel> {
  await open();
  const map_3xiao_2 = Array.from({ length: 110 }, (_, id) => ((id % 11) + 2 * Math.floor(id / 11)) % 4);
  Object.assign(HanZiDataMgr.Instance, { Is_freeze_map: true, map_3xiao_2 });
  const save = game.player.saved;
  game.player.close();
  return open({ ...options, save });
}
test.each([
  ['to start anew', '重来', { host: 'TTGame' }],
  ['to use the tool, where there is one', '清除宝石', {}],
])('once no swap is left, the player is told %s, until he does it', async (_, button, options) => {
  const level = await openStuck(options);
  const { player } = game;
  await player.wait(10);
  expect(level.dig.child('depth').getBelow(Label).text).toContain(button);
  expect(player.sees('depth')).toBe(true);
});

test('once no swap is left, no more time is sold, and the level begins anew when it is up', async () => {
  const level = await openStuck({ host: 'TTGame' });
  const { player } = game;
  await player.until(() => level.isStartChange);
  await player.wait(8);
  level.timeFrm = 2.1;
  await player.wait(1);
  expect(player.sees('ChapterAddTimePopup')).toBe(false);
  await player.until(() => !level.isValid, 5);
});

test('a frozen board is the same in each game, and a damaged one is replaced', async () => {
  await open();
  const keep = async (kept: number[]) => {
    Object.assign(HanZiDataMgr.Instance, { Is_freeze_map: true, map_3xiao_2: kept });
    const save = game.player.saved;
    game.player.close();
    return colors(await open({ save }));
  };
  const board = await keep([1, 2, 3]);
  expect([...HanZiDataMgr.Instance.map_3xiao_2]).toEqual(board);
  expect(await keep(board)).toEqual(board);
  expect(await keep(board.with(5, 9))).not.toContain(9);
});
