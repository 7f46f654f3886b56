import type { Skeleton } from '#engine';
import { SpineUtils } from './SpineUtils.ts';

const WEAPONS = ['wuqi01', 'wuqi02', 'wuqi03', 'wuqi04', 'wuqi05', 'wuqi06'];
const LOOKS = [
  { skin: 'skin1', hidden: ['wuqi02', 'wuqi03'] },
  { skin: 'skin1', hidden: ['wuqi01', 'wuqi03'] },
  { skin: 'skin1', hidden: ['wuqi01', 'wuqi02'] },
  { skin: 'skin2', hidden: ['wuqi01', 'wuqi02'] },
];
/** Hidden in the quick attack: only one weapon and its twin stay. */
const QUICK = [
  ['wuqi02', 'wuqi03', 'wuqi05', 'wuqi06'],
  ['wuqi01', 'wuqi03', 'wuqi04', 'wuqi06'],
  ['wuqi01', 'wuqi02', 'wuqi04', 'wuqi05'],
];
const nth = <T>(list: T[], number: number): T => list[number - 1] ?? list[list.length - 1];

/** What the hero wears and carries; he is better equipped against each of the first rivals. */
export function wearLook(player: Skeleton, look: number): void {
  const { skin, hidden } = nth(LOOKS, look);
  for (const one of ['skin1', 'skin2']) player.setSlot(one, one === skin ? 1 : 0);
  SpineUtils.showSlots(player, WEAPONS);
  SpineUtils.hideSlots(player, hidden);
}
export const takeTwins = (player: Skeleton, bossId: number): void => SpineUtils.hideSlots(player, nth(QUICK, bossId));
