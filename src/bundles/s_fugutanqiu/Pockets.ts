import { type Node, sprite, stopTweens, tween } from '#engine';
import { GameUtils } from '#game/actions/GameUtils';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { jackpot } from '#game/kit/jackpot';
import { sparkle } from '#game/kit/sparkle';
import { shake } from '#game/motion/shake';
import { UIHelp } from '#game/panels/UIHelp';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { art, PRICE } from './board.ts';
import type { Table } from './FuGuTanQiu.ts';

/** The six pockets, numbered from 1: each gives or takes cash, and its price shows what it did. */
export class Pockets {
  transRewards: number[] = [];

  constructor(readonly table: Table<'rewardList' | 'isLastBall' | 'playSound' | 'close'>) {}

  get #pockets(): Node[] {
    return [...this.table.rewardList.children];
  }
  /** The prizes, spelt with number pictures. */
  syncTrenchReward(): void {
    this.#pockets.forEach((pocket, i) => {
      const glyphs = ConfigMgr.Instance.getMarblesDescribeById(i + 1);
      const price = pocket.child('price');
      for (const glyph of glyphs) price.addChild(sprite('glyph', art(`numerical/${glyph}`)));
    });
  }
  syncTransRewardList(): void {
    this.transRewards = this.#pockets.map((_, i) => ConfigMgr.Instance.getMarblesTransPriceById(i + 1));
  }

  /** Pays or fines for a ball. Resolves when the coins of a prize have landed. */
  async settle(number: number): Promise<void> {
    const pocket = this.#pockets[number - 1];
    const price = ConfigMgr.Instance.getMarblesPriceById(number);
    const prize = this.transRewards[number - 1];
    this.#animatePrice(pocket, prize);
    if (prize <= 0) return this.#fine(-prize, price);
    const from = pocket.child('xyuanbao');
    const landed = GameUtils.goldFlyEffect(from, prize, WorldTargetName.UITopBarMoney);
    UIHelp.showTip(`获得银两+ ${price}`);
    sparkle(from);
    await landed;
  }
  #fine(fine: number, price: string): void {
    const cash = PlayerDataMgr.Instance.getGemCount();
    PlayerDataMgr.Instance.setGemCount(-Math.min(fine, cash));
    if (fine <= cash) return UIHelp.showTip(`扣除银两${price}`);
    if (!this.table.isLastBall) return UIHelp.showTip('银钱耗尽，后面要加油咯！');
    UIHelp.showTip('银钱耗尽，快去赚钱吧');
    // the player may buy balls meanwhile
    this.table.after(1, () => this.table.isLastBall && this.table.close());
  }
  /** Animates the price: a prize jumps, a fine shakes. So does the highest prize when a ball has just missed it. */
  #animatePrice(pocket: Node, prize: number): void {
    const { table } = this;
    const sum = pocket.child('price');
    stopTweens(sum);
    sum.angle = 0; // it may have been shaking
    if (prize > 0) {
      tween(sum)
        .to(0.14, { y: PRICE + 90, scale: 1.7 }, 'quadOut')
        .delay(0.5)
        .to(0.3, { y: PRICE, scale: 1 }, 'bounceOut')
        .start();
    } else {
      // after the girl's cheer
      table.after(0.6, () => void table.playSound('扣钱'));
      shake(sum);
    }
    const pockets = this.#pockets;
    const best = this.transRewards.indexOf(Math.max(...this.transRewards));
    const isNear = pocket === pockets[best - 1] || pocket === pockets[best + 1];
    if (pocket === pockets[best]) jackpot(table.node, pocket);
    else if (isNear) shake(pockets[best].child('price'));
  }
}
