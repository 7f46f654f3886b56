import { expect, test, vi } from 'vitest';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { readTables } from '#game/data/testing';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { simulate } from './simulate.ts';

test('four hours: always something to buy, and something new every while', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { log, wait, dull } = simulate(4 * 3600);
  expect(wait.seconds).toBeLessThan(300);
  // later on the prices of the equipment set the pace
  expect(dull.seconds).toBeLessThan(25 * 60);
  const news = log.filter((entry) => entry.fresh).map((entry) => entry.minute);
  const gaps = news.filter((minute) => minute < 90).map((minute, i) => minute - (news[i - 1] ?? 0));
  expect(Math.max(...gaps)).toBeLessThan(12);
});

test('two weeks with two visits of four minutes a day: something new each day', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { log } = simulate(14 * 2 * 240, 240);
  const days = new Set(log.filter((entry) => entry.fresh).map((entry) => entry.day));
  expect([...days]).toEqual(Array.from({ length: 14 }, (_, i) => i + 1));
});

test('later on each lady earns enough to reach the level that brings the next one', () => {
  readTables();
  const tables = ConfigMgr.Instance;
  const late = [...tables.LadyList.values()].filter((lady) => lady.unlook2 >= 600);
  for (const [i, lady] of late.slice(0, -1).entries()) {
    const income = Number(tables.GetLayd_AttributeInfoByIdAndLevel(lady.group, 100)!.afk);
    const next = late[i + 1];
    expect(PlayerFormula.upgradeConsumptionByLv(next.unlook2) / income, next.name).toBeLessThan(200);
  }
});
