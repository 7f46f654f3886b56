import { assets, type Label, type Node, type Skeleton, Sprite, stopTweens } from '#engine';
import { BundleDef } from '#game/BundleDef';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Challenge } from '#game/tables/rows';
import { unitConversion } from '#game/tables/units';
import { flinch } from './hits.ts';
import { wearLook } from './looks.ts';
import { SIDES, type Side } from './sides.ts';

const FIGURES = `${BundleDef.P_Fight}/spine/figure/`;
const BAR = 300;
/** Below this share of health the number pulses. */
const WEAK = 0.3;
/** How far a fighter's head moves while the opponent loses all health, and where it starts. */
const RUN = { length: 596, start: -298 };

/** The two sides of a fight: who they are, and how much health each has left. */
export abstract class Arena extends BaseUIPopup {
  playerSpine!: Skeleton;
  bossSpine!: Skeleton;
  bossAttackSpine!: Skeleton;
  playerHead!: Node;
  bossHead!: Node;
  playerHpBar!: Node;
  bossHpBar!: Node;
  playerBloodVolume!: Label;
  bossBloodVolume!: Label;
  bossName!: Label;

  bossId = 1;
  playerFullHp = 1;
  playerRemHp = 1;
  bossFullHp = 1;
  bossRemHp = 1;
  /** Resolves when the rival's pictures have loaded. */
  protected pictures = Promise.resolve();

  protected get boss(): Challenge {
    return ConfigMgr.Instance.GetChallengeDataById(this.bossId)!;
  }
  protected figureOf(side: Side): Skeleton {
    return side === 'player' ? this.playerSpine : this.bossSpine;
  }
  /** Puts both fighters in their places, with full health. */
  protected lineUp(): void {
    this.#showBoss();
    this.playerRemHp = this.playerFullHp;
    this.bossRemHp = this.bossFullHp;
    for (const side of ['player', 'boss'] as const) {
      const figure = this.figureOf(side);
      stopTweens(figure.node);
      figure.node.set(SIDES[side].rest);
      figure.play('idle');
      this.#drawHealth(side);
    }
    wearLook(this.playerSpine, this.bossId);
  }
  #showBoss(): void {
    const { spine, png, name } = this.boss;
    const figure = FIGURES + spine;
    const throws = `${FIGURES}${spine}_efx`;
    this.pictures = assets.preload(figure, throws);
    // a rival may lack a figure of his own
    if (assets.figure(figure)) this.bossSpine.figure = figure;
    if (assets.figure(throws)) this.bossAttackSpine.figure = throws;
    this.bossHead.child('hero').get(Sprite).picture = PanelDef.R_GameHead + (png === 'mei_z' ? 'boss1' : png);
    this.bossName.text = name;
  }
  protected hurt(side: Side, harm: number): void {
    if (side === 'player') this.playerRemHp = Math.max(0, this.playerRemHp - harm);
    else this.bossRemHp = Math.max(0, this.bossRemHp - harm);
    flinch(this.figureOf(side).node, side);
    this.#drawHealth(side);
  }
  #drawHealth(side: Side): void {
    const [left, full, amount, bar, opponent] =
      side === 'player'
        ? ([this.playerRemHp, this.playerFullHp, this.playerBloodVolume, this.playerHpBar, this.bossHead] as const)
        : ([this.bossRemHp, this.bossFullHp, this.bossBloodVolume, this.bossHpBar, this.playerHead] as const);
    amount.text = `${unitConversion(left)}/${unitConversion(full)}`;
    bar.width = (BAR * left) / full;
    opponent.x = RUN.length * (1 - left / full) + RUN.start;
    const isWeak = left < WEAK * full;
    amount.node.color = isWeak ? 0xffc04a : 0xffffff;
    if (isWeak && left > 0) pulse(amount.node, 1.3);
  }
}
