// The newcomers' ranking: generated rivals who grow with the player, and the rewards for passing them.
import { PlayerDataMgr } from './PlayerDataMgr.ts';

const FIRST_TIER = 9;

/** A fifth of the player's level comes on top of what the rival began with. */
export const rivalLevel = (base: number): number => Math.ceil(base + PlayerDataMgr.Instance.getPlayerLv() / 5);

/** The player's rank; 0 as long as he is below all rivals, or none have been drawn. */
export function newcomerPlace(): number {
  const level = PlayerDataMgr.Instance.getPlayerLv();
  const rivals = [...PlayerDataMgr.Instance.getNewRankingBoardState().values()].map(rivalLevel);
  const ahead = rivals.filter((rival) => rival >= level).length;
  return ahead < rivals.length ? ahead + 1 : 0;
}
/** 9 for the first place, one less for every ten places, 0 beyond the eightieth. */
export function rewardTier(place: number): number {
  if (place <= 1) return place === 1 ? FIRST_TIER : 0;
  return Math.max(0, FIRST_TIER - Math.ceil(place / 10));
}
/** The tier whose reward can be claimed, or 0. */
export function claimableTier(): number {
  const tier = rewardTier(newcomerPlace());
  return PlayerDataMgr.Instance.getRankingRewardClaimedByLevel(tier) ? 0 : tier;
}
