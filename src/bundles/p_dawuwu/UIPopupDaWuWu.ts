import type { Label, Node } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

const LEVELS = 5;
const MIN_REWARD = 100000;
const COOLDOWN = 30;

/** For a video a lucky cat pays the price of five levels. */
export class UIPopupDaWuWu extends BaseUIPopup {
  rewardLabel!: Label;
  treasure!: Node;
  reward = 0;
  callback: (closedWithoutClaim: boolean) => void = () => {};

  override onLoad(): void {
    super.onLoad();
    this.initDaWuWuReward();
  }
  setData(callback: (closedWithoutClaim: boolean) => void): void {
    this.callback = callback;
    this.initDaWuWuReward();
  }
  initDaWuWuReward(): void {
    const levels = LEVELS * PlayerFormula.upgradeConsumptionByLv(PlayerDataMgr.Instance.getPlayerLv());
    this.reward = Math.max(MIN_REWARD, levels);
    this.rewardLabel.text = unitConversion(this.reward);
  }

  @clickSound()
  override click(_event: unknown, name: 'claim' | 'close'): void {
    if (videoComesFirst()) return;
    if (name === 'claim') this.#claim();
    else if (name === 'close') this.#leave(true);
  }
  #claim(): void {
    askForVideo('video_dawuwuReward', () => {
      PlayerDataMgr.Instance.setGemCount(this.reward, true);
      UIHelp.showTip(`恭喜获得奖励：${unitConversion(this.reward)}`);
      PlayerDataMgr.Instance.setDawuwuCd(COOLDOWN);
      coinsInto(null, this.treasure);
      this.#leave(false);
    });
  }
  #leave(withoutClaim: boolean): void {
    this.callback(withoutClaim);
    this.close();
  }
}
