import { app, type Node, type Point, tween } from '#engine';
import { COIN_LANDED } from '#game/common/GlobalGold';
import { Pool } from '#game/common/Pool';
import { WorldNodeMgr, WorldTargetName } from '#game/common/WorldNodeMgr';
import { NodeManager } from '#game/panels/NodeManager';
import { POOLED } from '../constants.ts';

interface Throw {
  count: number;
  /** In the world. */
  from: Point;
  /** One coin's way to the purse. */
  seconds: number;
  /** The canvas when absent. */
  parent?: Node;
}
const APART = 0.1;
const SIZE = 0.6;
/** Above the hall and its menu, below the head bar. */
const ON_TOP = 1.5;
export const OVER_COINS = 1.6;

/**
 * Coins fly one after another to the cash display. `then` runs once they are on their way: at once, except for the very
 * first coins of a game, and never when there are none to be had.
 */
export function throwCoins(options: Throw, then: () => void): void {
  const spare = Pool.take(POOLED.coin);
  if (!spare) return void fetchAndThrow(options, then);
  const coins = [spare];
  while (coins.length < options.count) coins.push(Pool.take(POOLED.coin)!);
  fly(coins, options);
  then();
}

async function fetchAndThrow(options: Throw, then: () => void): Promise<void> {
  const coins: Node[] = [];
  while (coins.length < options.count) {
    const coin = await Pool.get(POOLED.coin).catch(() => null);
    if (!coin) return;
    coins.push(coin);
  }
  fly(coins, options);
  then();
}

function fly(coins: Node[], { from, seconds, parent = NodeManager.Instance.getCanvasNode() }: Throw): void {
  const start = parent.toLocal(from);
  const goal = parent.toLocal(WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney));
  coins.forEach((coin, i) => {
    coin.opacity = 255;
    coin.scale = SIZE;
    coin.zIndex = ON_TOP;
    coin.position = start;
    parent.addChild(coin);
    tween(coin, { clock: 'game' })
      .delay(APART * i)
      .to(seconds, goal, 'sineIn')
      .call(() => {
        Pool.put(POOLED.coin, coin);
        app.events.emit(COIN_LANDED);
      })
      .start();
  });
}
