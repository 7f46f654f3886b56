// Everything that can be bought, and the cash per second that it would bring.
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { HaremDataMgr, HIGHEST_LADY_LEVEL } from '#game/data/HaremDataMgr';
import { acquisitionIncomeAtLevel, acquisitionPrice, HIGHEST_ACQUISITION_LEVEL } from '#game/data/incomeFactors';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { LADY_BONUS_LEVEL, PlayerFormula } from '#game/data/PlayerFormula';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { RemakeConfig } from '#game/data/RemakeConfig';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversionReverse as amount } from '#game/tables/units';

export type Kind = 'level' | 'lady' | 'lady level' | 'shop' | 'industry' | 'equipment' | 'acquisition';
interface Step {
  kind: Kind;
  name: string;
  /** The level that is bought, if it has levels. */
  at?: number;
  price: number;
  buy(): void;
}
export interface Purchase extends Step {
  /** All costs until the gain begins. The price is the part to pay now. */
  total: number;
  gain: number;
  /** All costs until something new appears; absent: nothing will. */
  news?: number;
}

const level = () => PlayerDataMgr.Instance.getPlayerLv();
const costs: number[] = [];
const cost = (at: number) => (costs[at] ??= PlayerFormula.upgradeConsumptionByLv(at));
const ladyLevel = (group: number) => HaremDataMgr.Instance.getSecretaryListStateById(group);
/** A lady's incomes and prices by level. */
const ladies = new Map<number, { afk: number; coin: number }[]>();
function row(group: number, at: number): { afk: number; coin: number } {
  if (!ladies.size)
    for (const [key, rows] of ConfigMgr.Instance.Lady_AttributeByGroupList)
      ladies.set(
        key,
        rows.map(({ afk, coin }) => ({ afk: amount(afk), coin: amount(coin) })),
      );
  return ladies.get(group)![at];
}
const perSecond = () => PropertyDataMgr.Instance.getLadyTrainLevel() * PlayerFormula.houseEarnings('CPerSecAddition');

export function purchases(tapRate: number): Purchase[] {
  const taps = PlayerFormula.getClickOnceEarnings() * tapRate;
  return [
    ...levels(taps),
    ...[...ConfigMgr.Instance.LadyList.keys()].flatMap((group) => lady(group, taps)),
    ...shop(taps),
    ...assets(taps),
  ];
}

const levelUp = (): Step => ({
  kind: 'level',
  name: '主角',
  at: level() + 1,
  price: cost(level()),
  buy() {
    const price = cost(level());
    PlayerDataMgr.Instance.setPlayerLv(1);
    PlayerDataMgr.Instance.setGemCount(-price);
  },
});
function levels(taps: number): Purchase[] {
  const base = PlayerFormula.baseEarningByLv;
  return [{ ...levelUp(), total: cost(level()), gain: taps * (base(level() + 1) / base(level()) - 1) }];
}

function ladyLevelUp(group: number): Step {
  const at = ladyLevel(group);
  const price = row(group, at).coin;
  return {
    kind: at ? 'lady level' : 'lady',
    name: ConfigMgr.Instance.GetLadyDataById(group)!.name,
    at: at + 1,
    price,
    buy() {
      PlayerDataMgr.Instance.setGemCount(-price);
      HaremDataMgr.Instance.setSecretaryListState(group, at + 1);
    },
  };
}
/** A lady's next level, or the next step towards a lady who can't be hired yet. */
function lady(group: number, taps: number): Purchase[] {
  const { unlook, unlook2, overshoot } = ConfigMgr.Instance.GetLadyDataById(group)!;
  const now = ladyLevel(group);
  // the first lady comes with the story, two others with the sign-in of later days
  if (now >= HIGHEST_LADY_LEVEL || (!now && unlook === '0')) return [];

  let way = 0;
  let step = ladyLevelUp(group);
  if (!now) {
    const [friend, wanted] = unlook.split('|').map(Number);
    if (!ladyLevel(friend)) return [];
    if (level() < unlook2) step = levelUp();
    if (ladyLevel(friend) < wanted) step = ladyLevelUp(friend);
    for (let at = level(); at < unlook2; at++) way += cost(at);
    for (let at = ladyLevel(friend); at < wanted; at++) way += row(friend, at).coin;
  }
  const bonus = (taps * Number(overshoot)) / PlayerFormula.secretaryEarnings();
  const upTo = (target: number) => {
    let total = way;
    for (let at = now; at < target; at++) total += row(group, at).coin;
    const income = (row(group, target).afk - row(group, now).afk) * perSecond();
    return { total, gain: income + (now < LADY_BONUS_LEVEL && target >= LADY_BONUS_LEVEL ? bonus : 0) };
  };
  const targets = [now + 1, LADY_BONUS_LEVEL, 50, HIGHEST_LADY_LEVEL].filter((target) => target > now).map(upTo);
  const best = targets.reduce((a, b) => (b.gain / b.total > a.gain / a.total ? b : a));
  return [{ ...step, ...best, news: now ? undefined : way + row(group, 0).coin }];
}

function shop(taps: number): Purchase[] {
  const reached = BuildDataMgr.Instance.getRemakeType();
  const { price } = RemakeConfig[reached];
  if (price === '-1' || reached === RemakeConfig.length - 1) return [];
  const income = (kind: string) => PlayerFormula.houseEarnings(kind);
  const before = [income('CAddition'), income('CPerSecAddition')];
  BuildDataMgr.Instance.data.remakeType = reached + 1;
  const after = [income('CAddition'), income('CPerSecAddition')];
  BuildDataMgr.Instance.data.remakeType = reached;
  const ladies = ladyIncome();
  return [
    {
      kind: 'shop',
      name: RemakeConfig[reached + 1].name,
      price: amount(price),
      total: amount(price),
      news: amount(price),
      gain: taps * (after[0] / before[0] - 1) + ladies * (after[1] / before[1] - 1),
      buy() {
        PlayerDataMgr.Instance.setGemCount(-amount(price));
        BuildDataMgr.Instance.setRemakeType(reached + 1);
      },
    },
  ];
}
export function ladyIncome(): number {
  let sum = 0;
  for (const group of ConfigMgr.Instance.LadyList.keys()) {
    const at = ladyLevel(group);
    if (at) sum += row(group, at).afk;
  }
  return sum * perSecond();
}

/** The first asset of each kind that is not owned yet; for acquisitions also their next levels. */
function assets(taps: number): Purchase[] {
  const property = PropertyDataMgr.Instance;
  const tables = ConfigMgr.Instance;
  const made: Purchase[] = [];
  const add = (kind: Kind, name: string, price: number, gain: number, buy: () => void, at?: number) => {
    const pay = () => {
      PlayerDataMgr.Instance.setGemCount(-price);
      buy();
    };
    made.push({ kind, name, at, price, total: price, gain, buy: pay, news: at && at > 1 ? undefined : price });
  };
  for (const { id, name, value, income } of tables.IndustryList.values())
    if (!property.getIndustryListStateById(id)?.lock)
      add('industry', name, amount(value), amount(income), () =>
        property.setIndustryListState(id, { lock: true, income: amount(income) }),
      );
  for (const { id, name, value, income, overshoot } of tables.InvestList.values())
    if (!property.getInvestListStateById(id)?.lock)
      add(
        'equipment',
        name,
        amount(value),
        amount(income) + (taps * Number(overshoot)) / PlayerFormula.investEarnings(),
        () => property.setInvestListState(id, { lock: true, income: amount(income) }),
      );
  for (const { id, name, value, income } of tables.TakeoverList.values()) {
    const at = property.getAcquisitionListLevelById(id);
    const earned = (level: number) => (level ? acquisitionIncomeAtLevel(amount(income), level) : 0);
    if (at < HIGHEST_ACQUISITION_LEVEL)
      add(
        'acquisition',
        name,
        acquisitionPrice(amount(value), at),
        (earned(at + 1) - earned(at)) * PlayerFormula.houseEarnings('CPerSecAddition'),
        () => property.setAcquisitionListLevel(id, at + 1),
        at + 1,
      );
  }
  return made;
}
