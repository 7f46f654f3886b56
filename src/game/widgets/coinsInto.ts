import { app, type Node } from '#engine';
import { GlobalGold } from '../common/GlobalGold.ts';
import { WorldNodeMgr, WorldTargetName } from '../common/WorldNodeMgr.ts';

/**
 * Coins fly from a node into a purse, without one into the head bar's. Only for the eye: whoever calls has credited the
 * amount. They arrive even if the popup that they come from closes meanwhile; none come from one that is gone.
 */
export function coinsInto(purse: Node | null, from: Node): void {
  if (!from.isValid) return;
  const to = purse?.toWorld() ?? WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney);
  const coins = app.canvas.add(new GlobalGold());
  void coins.goldCoinFlying(from.toWorld(), to).then(() => coins.destroy());
}
