import { Component, type Label, type Node, Sprite } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo } from '#game/actions/videos';
import { HaremDataMgr, MOST_TOKENS } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { sparkle } from '#game/kit/sparkle';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { TimeManager } from '#game/run/TimeManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { OnLine, Reward } from '#game/tables/rows';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

/** Values of `reward.type`. */
enum Kind {
  Coins = 0,
  Taps = 1,
  Seconds = 2,
  Levels = 3,
  Chests = 4,
  AutoWash = 5,
  Combo = 6,
  Lady = 7,
  Assistant = 8,
}
const BY_VIDEO = 1;
/** x of a reward that is alone on its card. */
const ALONE = -106;

/** A reward tile and what lies in it. */
export interface RewardCell {
  frame: Node;
  icon: Sprite;
  label: Label;
}

/** A reward for time played today: waiting, ready or claimed. */
export class OnlineRewardItem extends Component {
  frame!: Sprite;
  /** Light behind the next reward. */
  glow!: Node;
  titleLabel!: Label;
  /** Two; the second is hidden if there is only one reward. */
  cells: RewardCell[] = [];
  countdown!: Node;
  countdownLabel!: Label;
  claimBtn!: Node;
  videoBtn!: Node;
  claimedMark!: Node;

  declare info: OnLine;
  declare hide: () => void;

  get #rewards(): Reward[] {
    return this.info.reward.split('|').map((id) => ConfigMgr.Instance.GetRewardById(Number(id))!);
  }
  get isClaimed(): boolean {
    return PlayerDataMgr.Instance.getOnlineRewardById(this.info.id);
  }

  setData(row: OnLine, hide: () => void): void {
    this.info = row;
    this.hide = hide;
    this.titleLabel.text = row.level;
    const rewards = this.#rewards;
    this.cells[1].frame.active = rewards.length > 1;
    if (rewards.length === 1) this.cells[0].frame.x = ALONE;
    rewards.forEach(({ png }, i) => {
      if (png) this.cells[i].icon.picture = PanelDef.R_GameIcon + png;
    });
    this.refreshPerSecond();
  }
  async #describe({ type, name, value }: Reward): Promise<void> {
    const label = this.cells[type === Kind.Assistant ? 1 : 0].label;
    const amount = Number(value);
    if (type === Kind.Coins) label.text = value;
    else if (type === Kind.Taps) label.text = unitConversion(PlayerFormula.getClickOnceEarnings() * amount);
    else if (type === Kind.Seconds) label.text = unitConversion((await PlayerFormula.getPerSecondReward()) * amount);
    else label.text = type === Kind.Chests ? name : name + value;
  }

  markNext(isNext: boolean): void {
    this.glow.active = isNext;
    this.countdownLabel.size = isNext ? 33 : 30;
  }
  refreshPerSecond(): void {
    for (const reward of this.#rewards) void this.#describe(reward);
    const claimed = this.isClaimed;
    const left = this.info.time - TimeManager.Instance.OnlineTime;
    const ready = !claimed && left <= 0;
    const byVideo = this.info.type === BY_VIDEO;
    this.claimedMark.active = claimed;
    this.claimBtn.active = !claimed && !byVideo;
    this.videoBtn.active = !claimed && byVideo;
    this.countdown.active = !claimed && left > 0;
    if (this.countdown.active) this.countdownLabel.text = DataCtrl.formatMinutesAndSeconds(left);
    this.frame.picture = `communal2/texture/card${claimed ? 'Locked' : ready ? 'Chosen' : ''}`;
    for (const { icon } of this.cells) {
      icon.grey = claimed;
      icon.node.parent!.get(Sprite).picture = `communal2/texture/tile/${claimed ? 'grey' : 'blue'}`;
    }
    this.claimBtn.get(ButtonFace).isEnabled = ready;
    this.videoBtn.get(ButtonFace).isEnabled = ready;
    this.videoBtn.child('sp_lv').active = ready;
    this.videoBtn.child('Label').x = ready ? 35 : 0;
  }

  // ------------------------------------------------------------ claiming

  @clickSound()
  rewardBtn(): void {
    this.#claim();
  }
  @clickSound()
  videoReward(): void {
    askForVideo(`onlineReward_${this.info.id}`, () => this.#claim());
  }
  #claim(): void {
    if (this.isClaimed) return;
    if (this.isValid) for (const { frame } of this.cells) if (frame.active) sparkle(frame);
    for (const reward of this.#rewards) {
      this.#grant(reward);
      GameEvent.sendEvent(`onlineReward_${this.info.id}`);
    }
    // a video may end after midnight: the new day's reward is still to come
    if (TimeManager.Instance.OnlineTime >= this.info.time)
      PlayerDataMgr.Instance.setOnlineRewardState(this.info.id, true);
    // a level may have brought a story that closes every popup
    if (this.isValid) this.refreshPerSecond();
  }
  #grant({ type, value }: Reward): void {
    const player = PlayerDataMgr.Instance;
    if (type === Kind.Coins) this.#pay(unitConversionReverse(value));
    else if (type === Kind.Taps) this.#pay(PlayerFormula.getClickOnceEarnings() * Number(value));
    else if (type === Kind.Levels) player.setPlayerLv(Number(value));
    else if (type === Kind.Chests) {
      EventCenter.postEvent(EventController.GAME_DATA_FULL_SCREEN_INFORM);
      this.hide();
    } else if (type === Kind.AutoWash) EventCenter.postEvent(EventController.GAME_AUTO_WASHING_STATE);
    else if (type === Kind.Assistant) {
      const isFull = HaremDataMgr.Instance.getAssistantInterState() >= MOST_TOKENS;
      HaremDataMgr.Instance.setAssistantInterState(Number(value));
      UIHelp.showTip(`助理互动次数${isFull ? '已满' : `+${value}`}，请到约会界面查看`);
      this.hide();
    }
  }
  #pay(amount: number): void {
    PlayerDataMgr.Instance.setGemCount(amount);
    coinsInto(null, this.cells[0].frame);
  }
}
