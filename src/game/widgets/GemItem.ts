import { app, Label, type Node, node, Widget } from '#engine';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventController } from '../events/EventController.ts';
import { cashPill } from '../kit/panelParts.ts';
import type { NodeOptions } from '../kit/style.ts';
import { pulse } from '../motion/pulse.ts';
import { unitConversion } from '../tables/units.ts';
import { COIN_LANDED } from './GlobalGold.ts';
import { LiveWidget } from './LiveWidget.ts';
import { SetWorldPos } from './SetWorldPos.ts';
import type { WorldTargetName } from './WorldNodeMgr.ts';

/** Seconds between two steps of the rolling number, and how much of the way each one goes. */
const STEP = 0.04;
const SHARE = 0.3;

/** The amount of cash, which rolls to its new value and pulses with each change. */
export class GemItem extends LiveWidget {
  gemCount!: Label;
  /** Jumps when flying coins land. */
  coin: Node | null = null;
  #shown = 0;
  #waited = 0;

  protected listeners() {
    return { [EventController.GAME_MAIN_GEM_UPDATE]: this.updateGemCount };
  }
  override onLoad(): void {
    super.onLoad();
    app.events.on(COIN_LANDED, this.#landed, this);
  }
  override onEnable(): void {
    this.#show(PlayerDataMgr.Instance.getGemCount());
  }
  override onDestroy(): void {
    super.onDestroy();
    app.events.offTarget(this);
  }

  updateGemCount(): void {
    if (this.running) pulse(this.node, 1.1);
  }
  #landed(): void {
    if (this.running && this.coin) pulse(this.coin, 1.14, 0.07);
  }

  override update(dt: number): void {
    const cash = PlayerDataMgr.Instance.getGemCount();
    if (cash === this.#shown) return;
    this.#waited += dt;
    if (this.#waited < STEP) return;
    this.#waited = 0;
    const rest = cash - this.#shown;
    const near = Math.abs(rest) < Math.max(2, Math.abs(cash) * 1e-4);
    this.#show(near ? cash : this.#shown + rest * SHARE);
  }
  #show(amount: number): void {
    this.#shown = amount;
    this.gemCount.text = unitConversion(amount);
  }
}

/**
 * The cash display for popups that take or pay cash, as a child of their root: in the same place as the lobby's, but
 * above the mask.
 */
export function popupCash(purse: Node = cashCounter('gold')): Node {
  purse.setPosition(36, -48);
  return node('top', { w: 750, h: 130, z: -0.5, anchor: [0.5, 1], use: [new Widget({ top: 0 })] }, [purse]);
}
/** Coin and cash on a dark pill; with a target name flying coins aim at it. */
export function cashCounter(name: string, options: NodeOptions & { target?: WorldTargetName } = {}): Node {
  const { target, ...place } = options;
  const made = cashPill(name, '', place);
  const coin = made.child('coin');
  made.add(new GemItem().fillWith({ gemCount: made.child('count').get(Label), coin }));
  if (target !== undefined) coin.add(new SetWorldPos().set({ targetName: target }));
  return made;
}
