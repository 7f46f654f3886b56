import { ClipPlayer, Component, tween } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { UIHelp } from '#game/panels/UIHelp';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { GlobalGold } from '#game/widgets/GlobalGold';
import { WorldNodeMgr, WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { SOUNDS } from '../constants.ts';

/** A chest pays as much as this many taps. */
export const CHEST_WORTH = 4;

/** A chest of cash that waits to be opened. */
export class TreasureChestsGray extends Component {
  clickTreaBoxed = false;
  callback: ((slot: number) => void) | null = null;
  curIndex = 0;

  setData(callback: (slot: number) => void, slot: number): void {
    this.callback = callback;
    this.curIndex = slot;
  }

  @clickSound()
  clickTreaBox(): void {
    if (this.clickTreaBoxed) return;
    this.clickTreaBoxed = true;
    void this.#open();
  }
  async #open(): Promise<void> {
    AudioManager.Instance.playSound('金钱宝箱', SOUNDS);
    this.node.get(ClipPlayer).play('treasureBox');
    await this.wait(0.45);
    tween(this.node).to(0.3, { opacity: 0 }, 'sineInOut').start();
    const cashDisplay = WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney);
    await this.node.get(GlobalGold).goldCoinFlying(this.node.toWorld(), cashDisplay);
    if (!this.isValid) return; // the car wash has closed: the chest is still saved
    const amount = CHEST_WORTH * PlayerFormula.getClickOnceEarnings();
    PlayerDataMgr.Instance.setGemCount(amount);
    UIHelp.showTip(`获得现金${unitConversion(amount)}元`);
    const { node, callback, curIndex } = this;
    node.removeFromParent();
    callback?.(curIndex);
    node.destroy();
  }
}
