import type { Label, Node, RichText, Skeleton } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { offer } from '#game/kit/offer';
import { COLOR } from '#game/kit/style';
import { TweenUtil } from '#game/motion/TweenUtil';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

const VIDEO_TIMES = 5;
const RED = `#${COLOR.red.toString(16)}`;

/** The reward of a won fight, or five times as much for a video. */
export class FightingWinPopup extends BaseUIPopup {
  /** The hero, with the weapon that he has won. */
  hero!: Skeleton;
  defeatTitle!: RichText;
  rewardLabel!: Label;
  rewardVideoLabel!: Label;
  firstVictory!: Node;
  repeatVictory!: Node;
  /** Closes the popup without the reward. */
  backBtn!: Node;

  #reward = 0;
  /** Pays the plain reward, which is saved since the win. */
  #pay: (isTaken?: boolean) => void = () => {};
  #callback: (() => void) | null = null;

  setData(
    reward: number,
    bossName: string,
    victory: 'first' | 'repeat',
    callback: () => void,
    pay = PlayerDataMgr.Instance.sendCash(reward),
  ): void {
    this.#reward = reward;
    this.#pay = pay;
    this.#callback = callback;
    TweenUtil.setRollNumber(0, reward, this.rewardLabel, 0.5);
    TweenUtil.setRollNumber(0, VIDEO_TIMES * reward, this.rewardVideoLabel, 0.5);
    this.defeatTitle.text = `恭喜挑战<color=${RED}>${bossName}</color>成功`;
    this.firstVictory.active = victory === 'first';
    this.repeatVictory.active = victory === 'repeat';
  }
  /** It comes where the player has tapped in the fight: whoever taps on would lose his reward. */
  override onShow(): void {
    super.onShow();
    void offer(this, [this.backBtn]);
  }
  override close(): void {
    EventCenter.postEvent(EventController.GAME_CHALLENGE_INFO_UPDATE);
    UIManager.Instance.closeUI(PanelDef.P_Fight);
    super.close();
  }
  /** If the story closes the popup, the plain reward is paid. */
  override beforeClose(): void {
    super.beforeClose();
    this.#pay();
  }

  @clickSound()
  override click(_event: unknown, name: 'claim' | 'claimVideo' | 'back'): void {
    if (videoComesFirst()) return;
    if (name === 'claim') this.#claim(this.#reward, this.rewardLabel.node);
    else if (name === 'claimVideo')
      askForVideo('video_quintupleClaim', () => this.#claim(VIDEO_TIMES * this.#reward, this.rewardVideoLabel.node));
    else {
      this.#pay(false);
      this.#leave();
    }
  }
  #claim(amount: number, from: Node): void {
    PlayerDataMgr.Instance.setGemCount(amount - this.#reward, true);
    this.#pay();
    UIHelp.showTip(`领取${unitConversion(amount)}`);
    // the popup may be closed by now
    if (!this.isValid) return;
    coinsInto(null, from);
    this.#leave();
  }
  #leave(): void {
    this.close();
    this.#callback?.();
  }
}
