import { clamp, tween } from '#engine';
import { oneOf } from '#game/common/chance';
import { Pool } from '#game/common/Pool';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { POOLED } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';

const LADIES = [1, 2, 3, 4];
/** Further out the menu's buttons would cover the amount. */
const FURTHEST = 170;

/** Shows each second's income from the ladies above one of them. */
export class IncomeTips {
  /** One tip at a time: tweens stand still in a hidden page, where hundreds of tips would pile up. */
  #isRising = false;

  constructor(readonly lobby: Lobby<'washHall'>) {}

  syncLadyPerSecRewardTip(): void {
    const hired = LADIES.filter((id) => HaremDataMgr.Instance.getSecretaryListStateById(id) > 0);
    if (this.#isRising || !hired.length) return;
    const tip = Pool.take(POOLED.income);
    if (!tip) return; // still loading
    const girl = this.lobby.washHall.child(`girl${oneOf(hired)}`);
    const x = (clamp(girl.x, -FURTHEST, FURTHEST) - girl.x) / girl.scaleX;
    tip.set({ x, y: 0, opacity: 255, scale: 1.2 });
    girl.addChild(tip);
    this.#isRising = true;
    tween(tip)
      .to(0.2, { y: 200 }, 'sineInOut')
      .delay(0.2)
      .to(0.1, { opacity: 0 }, 'sineInOut')
      .call(() => {
        Pool.put(POOLED.income, tip);
        this.#isRising = false;
      })
      .start();
  }
}
