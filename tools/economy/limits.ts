// Limits for waiting times, which prices must not break. `npm run economy` and its test check them.
import { PlayerFormula } from '#game/data/PlayerFormula';
import { readTables } from '#game/data/testing';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { type Report, simulate } from './simulate.ts';

/** Reports a waiting time above its limit, in minutes. */
function tooLong({ seconds, minute }: Report['wait'], limit: number, what: string): string[] {
  if (seconds < limit * 60) return [];
  return [`${what} for ${(seconds / 60).toFixed(1)} minutes, until minute ${minute.toFixed(0)}; the limit is ${limit}`];
}

/** Each limit, and what breaks it at present. */
export const LIMITS: Record<string, () => string[]> = {
  'four hours: always something to buy, and something new every while'() {
    const { log, wait, withoutNews } = simulate(4 * 3600);
    const news = log.filter((entry) => entry.fresh && entry.minute < 90).map((entry) => entry.minute);
    const gaps = news.map((minute, i) => ({ seconds: 60 * (minute - (news[i - 1] ?? 0)), minute }));
    return [
      ...tooLong(wait, 5, 'nothing can be bought'),
      ...gaps.flatMap((gap) => tooLong(gap, 12, 'nothing new comes')),
      // later, prices of equipment make the waits longer
      ...tooLong(withoutNews, 25, 'nothing new comes'),
    ];
  },
  'two weeks with two visits of four minutes a day: something new each day'() {
    const { log } = simulate(14 * 2 * 240, 240);
    const days = new Set(log.filter((entry) => entry.fresh).map((entry) => entry.day));
    const dull = Array.from({ length: 14 }, (_, i) => i + 1).filter((day) => !days.has(day));
    return dull.map((day) => `nothing new comes on day ${day}`);
  },
  'later on each lady earns enough to reach the level that brings the next one'() {
    readTables();
    const tables = ConfigMgr.Instance;
    const late = [...tables.LadyList.values()].filter((lady) => lady.unlook2 >= 600);
    return late.slice(1).flatMap(({ name, unlook2 }, i) => {
      const income = Number(tables.GetLayd_AttributeInfoByIdAndLevel(late[i].group, 100)!.afk);
      const seconds = PlayerFormula.upgradeConsumptionByLv(unlook2) / income;
      if (seconds < 200) return [];
      return `${late[i].name} takes ${seconds.toFixed(0)} s to earn the level that brings ${name}; the limit is 200`;
    });
  },
};
