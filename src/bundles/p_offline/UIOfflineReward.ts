import { type Label, type Node, progress } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

/** The offline reward: what the business earned while the player was away; a video doubles it. */
export class UIOfflineReward extends BaseUIPopup {
  rewardLabel!: Label;
  timeLabel!: Label;
  treasure!: Node;
  #paid = false;
  #shownReward = -1;

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_OFFLINE_REWARD_DUE, this.#showReward, this);
    this.#showReward();
  }
  override onDestroy(): void {
    super.onDestroy?.();
    EventCenter.removeEventWithStarget(this);
  }
  /** Called again if the player was away once more. */
  #showReward(): void {
    const games = GameDataMgr.Instance;
    const reward = games.getOfflineReward();
    if (reward === this.#shownReward) return;
    this.#shownReward = reward;
    this.timeLabel.text = DataCtrl.formatTime(games.getOfflineSeconds());
    this.rewardLabel.text = unitConversion(reward);
    void progress(
      0.9,
      (part) => {
        this.rewardLabel.text = unitConversion(reward * part);
      },
      'quadOut',
      this,
    );
  }

  @clickSound()
  override click(_event: unknown, name: 'claim' | 'doubleClaim'): void {
    if (this.#paid || videoComesFirst()) return;
    if (name === 'claim') void this.#pay(1);
    else if (name === 'doubleClaim') askForVideo('video_offlineDouble', () => void this.#pay(2));
  }
  async #pay(times: number): Promise<void> {
    this.#paid = true;
    const reward = GameDataMgr.Instance.getOfflineReward() * times;
    PlayerDataMgr.Instance.setGemCount(reward, true);
    GameDataMgr.Instance.setOfflineReward(0, 0);
    UIHelp.showTip(`恭喜获得离线奖励${unitConversion(reward)}`);
    coinsInto(null, this.treasure);
    await this.wait(0.2);
    this.close();
  }
}
