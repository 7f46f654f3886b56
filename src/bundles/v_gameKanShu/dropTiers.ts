import { random } from '#game/common/chance';

/** How good the wood is that falls. */
export enum eKanshuDropType {
  LowEnd = 0,
  MidRange = 1,
  HighEnd = 2,
}
const { LowEnd, MidRange, HighEnd } = eKanshuDropType;

interface Tier {
  /** Its item, which the drop carries as its tag. */
  item: number;
  picture: string;
  /** Cash on a tree that was never levelled up, and for each level of one that was. */
  first: number;
  later: number;
}
export const TIERS: Record<eKanshuDropType, Tier> = {
  [LowEnd]: { item: 16, picture: 'mu1', first: 100, later: 1000 },
  [MidRange]: { item: 17, picture: 'mu2', first: 200, later: 2000 },
  [HighEnd]: { item: 18, picture: 'mu4', first: 500, later: 5000 },
};
export const CHEST_ITEM = 19;

export const cashFor = (tier: eKanshuDropType, level: number): number =>
  level > 0 ? TIERS[tier].later * level : TIERS[tier].first;

/** Bounds of the two lower tiers, in percent. */
type Odds = [low: number, middle: number];
export const ODDS = { plain: [80, 95], tools: [60, 85] } satisfies Record<string, Odds>;

export function rollTier([low, middle]: Odds): eKanshuDropType {
  const rolled = random(0, 100);
  return rolled <= low ? LowEnd : rolled <= middle ? MidRange : HighEnd;
}
