import { app, type Node } from '#engine';
import { GlobalGold } from './GlobalGold.ts';
import { WorldNodeMgr, WorldTargetName } from './WorldNodeMgr.ts';

/**
 * Lets coins fly from a node to a cash display, by default that of the head bar. This pays nothing: save the amount
 * before. The coins arrive even if their popup closes meanwhile; from a destroyed node none fly.
 */
export function coinsInto(purse: Node | null, from: Node): void {
  if (!from.isValid) return;
  const to = purse?.toWorld() ?? WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney);
  const coins = app.screen.add(new GlobalGold());
  void coins.goldCoinFlying(from.toWorld(), to).then(() => coins.destroy());
}
