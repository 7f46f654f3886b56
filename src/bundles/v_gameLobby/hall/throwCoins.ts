import { app, type Node, type Point, tween } from '#engine';
import { Pool } from '#game/common/Pool';
import { NodeManager } from '#game/panels/NodeManager';
import { COIN_LANDED } from '#game/widgets/GlobalGold';
import { WorldNodeMgr, WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { POOLED } from '../constants.ts';

interface Throw {
  count: number;
  /** In the world. */
  from: Point;
  /** How long each coin flies. */
  seconds: number;
  /** The canvas when absent. */
  parent?: Node;
}
const APART = 0.1;
const SIZE = 0.6;
/** Above the hall and its menu, below the head bar. */
const ON_TOP = 1.5;
export const OVER_COINS = 1.6;

/** Coins fly one after another to the cash display. They are only for the eye: the cash is paid before. */
export function throwCoins({ count, from, seconds, parent = NodeManager.Instance.getCanvasNode() }: Throw): void {
  const start = parent.toLocal(from);
  const goal = parent.toLocal(WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney));
  for (let i = 0; i < count; i++) {
    const coin = Pool.take(POOLED.coin);
    if (!coin) return; // still loading
    coin.set({ opacity: 255, scale: SIZE, zIndex: ON_TOP, position: start });
    parent.addChild(coin);
    tween(coin, { clock: 'game' })
      .delay(APART * i)
      .to(seconds, goal, 'sineIn')
      .call(() => {
        Pool.put(POOLED.coin, coin);
        app.events.emit(COIN_LANDED);
      })
      .start();
  }
}
