import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { app } from '#engine';
import { Player } from '#play/Player';
import { LINES, TILES } from './mahjong.ts';
import { NUMBER_TIERS, rollMultiplier } from './odds.ts';
import { handName, handValue } from './poker.ts';
import { scratchGenData } from './scratchGenData.ts';

let player: Player;
const open = async (save: Record<string, string> = {}) => {
  player = await Player.open({ seed: 7, save, start: () => {} });
};
beforeEach(() => open());
afterEach(() => player.close());
const many = <T>(make: () => T, count = 400) => Array.from({ length: count }, make);

describe('number tickets', () => {
  const wins = ([winning, cells]: [number[], string[]], fits: (own: number, one: number) => boolean) =>
    cells.filter((cell) => winning.some((one) => fits(parseInt(cell, 10), one))).length;

  test('winning numbers differ, cells carry a multiplier, and most tickets hold the wins that they should', () => {
    const tickets = many(() => scratchGenData.genCode(2, 8));
    for (const [winning, cells] of tickets) {
      expect(new Set(winning).size).toBe(2);
      expect(cells).toHaveLength(8);
      for (const cell of cells) expect(cell).toMatch(/^[1-9]\d?,(0\.\d|1\.5|\d+)$/);
    }
    const counts = tickets.map((ticket) => wins(ticket, (own, one) => own === one));
    expect(counts.filter((count) => count === 0).length).toBeGreaterThan(counts.length * 0.35);
    expect(counts.filter(Boolean).length).toBeGreaterThan(counts.length * 0.25);
  });
  test('numbers that can never match still make a ticket, and so does an unknown relation', () => {
    const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect(wins(scratchGenData.genCode(1, 8, { max: 50, zmin: 60, zmax: 70, opt: '>=' }), (a, b) => a >= b)).toBe(0);
    expect(scratchGenData.genCode(1, 3, { opt: '<' })[1]).toHaveLength(3);
    expect(log.mock.calls.flat().join()).toContain('请支持相关操作');
  });
  test.each([
    [0.0005, true, 8888],
    [0.02, true, 8],
    [0.99, true, 1],
    [0, false, 8888],
  ])('a roll of %d, winning %s, shows at most %d times the price', (roll, won, most) => {
    // the first roll picks the tier, the last one the multiplier
    vi.spyOn(app.host, 'random').mockReturnValueOnce(roll).mockReturnValue(0.999);
    expect(rollMultiplier(NUMBER_TIERS, won)).toBe(most);
  });
});

describe('bull poker', () => {
  test.each([
    ['10 J Q 3 4', 1007, '牛7'],
    ['5 5 K 9 1', 2000, '牛牛'],
    ['1 2 3 1 K', 13, 'K'],
    ['1 1 2 3 9', 9, '9'],
    ['J Q K K J', 2000, '牛牛'],
  ])('%s is worth %d', (cards, value, name) => {
    expect(handValue(cards.split(' '))).toBe(value);
    expect(handName(value)).toBe(name);
  });

  test('two tickets in five have no winner, even if the banker has the lowest possible hand', () => {
    const counts = many(() => {
      const [[banker], players] = scratchGenData.genNiuNiu();
      expect(players.every((line) => line.split(',').length === 8)).toBe(true);
      return players.filter((line) => parseInt(line, 10) > parseInt(banker, 10)).length;
    });
    expect(counts.filter((count) => !count).length).toBeGreaterThan(counts.length * 0.4);
    expect(Math.max(...counts)).toBeGreaterThan(2);

    // two twos, two aces and a four: the lowest cards that make no bull; then target 0, then anything
    const weak = ['1', '1', '2', '2', '4'].map((face) => (Number(face) - 0.5) / 13);
    const random = vi.spyOn(app.host, 'random');
    for (const roll of [...weak, 0]) random.mockReturnValueOnce(roll);
    const [[banker], players] = scratchGenData.genNiuNiu();
    expect(banker).toBe('4,4,1,1,2,2,4');
    expect(players.every((line) => parseInt(line, 10) <= 4)).toBe(true);
  });
});

test('mahjong: lines share no tile, and the hand holds none, one or two of them', () => {
  const counts = many(() => {
    const [lines, hand] = scratchGenData.genMaJiang();
    const tiles = lines.map((line) => line.split(',').slice(0, -1));
    expect(tiles.map((line) => line.length)).toEqual(LINES.map(([count]) => count));
    expect(new Set(tiles.flat()).size).toBe(32);
    expect([...hand, ...tiles.flat()].every((tile) => TILES.includes(tile))).toBe(true);
    expect(new Set(hand).size).toBe(14);
    return tiles.filter((line) => line.every((tile) => hand.includes(tile))).length;
  });
  expect(new Set(counts)).toEqual(new Set([0, 1, 2]));
});

test('an easter egg that was found stays found; a damaged save counts as none', async () => {
  await scratchGenData.init();
  expect(scratchGenData.hasCaiDan('majiang')).toBe(0);
  scratchGenData.addCaidan('majiang');
  const saved = app.host.storage.get('guaguale_data')!;
  expect(saved).toBe('{"caidan":{"majiang":1}}');
  for (const [text, found] of [
    [saved, 1],
    ['{"caidan', 0],
    ['[7]', 0],
    ['{"caidan":null}', 0],
  ] as const) {
    player.close();
    await open({ guaguale_data: text });
    await scratchGenData.init();
    expect(scratchGenData.rawData.caidan.majiang).toBe(found);
  }
});
