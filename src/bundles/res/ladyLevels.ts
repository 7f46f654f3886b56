// The table of the ladies' levels: what each earns a second at a level, and what the next level costs. It is calculated,
// since it would be larger than all other tables together. After a change look at the log of `npm run economy`.
import { PlayerFormula } from '#game/data/PlayerFormula';
import { digitsOf } from '#game/tables/units';

interface Lady {
  /** Price of hiring her, and of her second level. */
  hire: number;
  second: number;
  /** Income at levels 1, 20, 50 and 100; between them it grows evenly. */
  afk: [number, number, number, number];
  /** Seconds in which a new level earns what it cost, from her first level to her last. */
  payback: [number, number];
}
const HIGHEST = 100;
const MARKS = [1, 20, 50, HIGHEST];
/** Prices rise at least by this, also where incomes hardly grow. */
const MIN_RISE = 1.01;

export const LADIES: Lady[] = [
  { hire: 0, second: 5, afk: [100, 5200, 22465, 4e5], payback: [15, 3000] },
  { hire: 500, second: 94057, afk: [420, 8550, 79500, 1.1e6], payback: [50, 5000] },
  { hire: 1e5, second: 123140, afk: [1000, 92400, 596400, 3746400], payback: [50, 5000] },
  { hire: 5e5, second: 615700, afk: [2500, 231000, 1491000, 9366000], payback: [50, 5000] },
  { hire: 1e6, second: 1148550, afk: [5000, 392700, 2534700, 1.887e7], payback: [50, 5000] },
  { hire: 5e6, second: 7e6, afk: [50000, 2.5e6, 4e7, 3e8], payback: [60, 4000] },
  { hire: 1e7, second: 4e7, afk: [400000, 1.5e7, 1.8e8, 2e9], payback: [60, 2000] },
  { hire: 1.25e8, second: 2.5e8, afk: [2e6, 6e7, 4.8e8, 6e9], payback: [60, 1200] },
  { hire: 1e9, second: 1202818230, afk: [4.2e6, 7.8e7, 5.1e8, 6.3e9], payback: [300, 1500] },
  { hire: 5e9, second: 6111913210, afk: [3e6, 7.2e8, 3.6e9, 3e14], payback: [400, 300] },
];
/** Player levels at which the later ladies come. Each earns enough to reach the level of the next. */
const LATER_LEVELS = [700, 800, 900, 1000, 1200, 1500, 2000, 3000];
/** Seconds in which the player's income is to pay his next level. */
const LEVEL_TIME = 100;
function laterLady(from: number, to: number): Lady {
  const income = (level: number) => PlayerFormula.upgradeConsumptionByLv(level) / LEVEL_TIME;
  const [start, end] = [income(from) / 4, income(to)];
  const afk = MARKS.map((mark) => round(start * (end / start) ** (mark / HIGHEST))) as Lady['afk'];
  return { hire: round(start * 300), second: round(start * 300), afk, payback: [200, 300] };
}
const twice = ({ hire, second, afk, payback }: Lady): Lady => ({
  hire: round(hire * 2),
  second: round(second * 2),
  afk: afk.map((income) => round(income * 2)) as Lady['afk'],
  payback,
});
const laterLadies = LATER_LEVELS.slice(1).map((to, i) => laterLady(LATER_LEVELS[i], to));
// these two prices are fixed
laterLadies[0].hire = 1e16;
laterLadies[2].hire = 1e20;
/** The lady of the second sign-in day. Her income at high levels decides what offline time is worth before lady 10. */
const secondDay: Lady = { ...twice(LADIES[4]), afk: [1e4, 785000, 2e7, 1e13] };
// the two ladies of the sign-in are numbered among the later ones
LADIES.push(...laterLadies.slice(0, 4), secondDay, twice(LADIES[8]), ...laterLadies.slice(4));

/** To three digits. */
function round(value: number): number {
  return Number(value.toPrecision(3));
}
function income({ afk }: Lady, level: number): number {
  if (level === 0) return 0;
  const mark = Math.max(
    1,
    MARKS.findIndex((at) => level <= at),
  );
  const part = (level - MARKS[mark - 1]) / (MARKS[mark] - MARKS[mark - 1]);
  return Math.round(afk[mark - 1] * (afk[mark] / afk[mark - 1]) ** part);
}
function prices(lady: Lady): number[] {
  const list = [lady.hire, lady.second];
  for (let level = 2; level <= HIGHEST; level++) {
    const [first, last] = lady.payback;
    const payback = first * (last / first) ** (level / HIGHEST);
    const worth = (income(lady, Math.min(level + 1, HIGHEST)) - income(lady, level)) * payback;
    list.push(Math.ceil(Math.max(list[level - 1] * MIN_RISE, worth)));
  }
  return list;
}

export const lady_attribute = LADIES.flatMap((lady, i) =>
  prices(lady).map((coin, level) => ({
    id: (HIGHEST + 1) * i + level + 1,
    group: i + 1,
    level,
    afk: digitsOf(income(lady, level)),
    coin: digitsOf(coin),
  })),
);
// no level follows the last, so its price is never paid; the first lady has a fixed one
lady_attribute[HIGHEST].coin = '100000000';
