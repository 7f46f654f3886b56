import { clamp, tween } from '#engine';
import { oneOf } from '#game/common/chance';
import { fromPool } from '#game/common/fromPool';
import { Pool } from '#game/common/Pool';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { POOLED } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';

const LADIES = [1, 2, 3, 4];
/** Further out the menu's buttons would cover the amount. */
const FURTHEST = 170;

/** Shows each second's income from the ladies above one of them. */
export class IncomeTips {
  constructor(readonly lobby: GameLobby) {}

  async syncLadyPerSecRewardTip(): Promise<void> {
    const hired = LADIES.filter((id) => HaremDataMgr.Instance.getSecretaryListStateById(id) > 0);
    if (!hired.length) return;
    const lady = oneOf(hired);
    const girl = this.lobby.washHall.child(`girl${lady}`)!;
    // hidden amounts would pile up and rise all at once later
    if (!girl.activeInHierarchy) return;
    const tip = await fromPool(POOLED.income);
    if (!tip || this.lobby.cancelPromise) return;
    const x = (clamp(girl.x, -FURTHEST, FURTHEST) - girl.x) / girl.scaleX;
    Object.assign(tip, { x, y: 0, opacity: 255, scale: 1.2 });
    girl.addChild(tip);
    tween(tip)
      .to(0.2, { y: 200 }, 'sineInOut')
      .delay(0.2)
      .to(0.1, { opacity: 0 }, 'sineInOut')
      .call(() => Pool.put(POOLED.income, tip))
      .start();
  }
}
