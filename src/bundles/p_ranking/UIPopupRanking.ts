import { type Label, type Node, type Prefab, type ScrollView, Toggle } from '#engine';
import { GameUtils } from '#game/actions/GameUtils';
import { randomInt, shuffled } from '#game/common/chance';
import { eRedDotType } from '#game/data/eRedDotType';
import { claimableTier, newcomerPlace, rewardTier, rivalLevel } from '#game/data/newcomerBoard';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { RedDotManager } from '#game/data/RedDotManager';
import { ButtonFace } from '#game/kit/ButtonFace';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';
import { eRankingType, PLAYER, RankingItem } from './RankingItem.ts';

const NEWCOMERS = 1;
const VETERANS = 2;
const RIVALS = 100;
const LINE_TIME = 0.04;
const PLACE_TIME = 0.5;
const LOWEST_REWARD = 80;
const REWARD = 100;
const UNRANKED = '未上榜';

/** Two boards of rivals, with the player among them. */
export class UIPopupRanking extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  toggleOne!: Node;
  toggleTwo!: Node;
  itemPref!: Prefab;
  itemContent!: Node;
  scrollView!: ScrollView;
  userNewRanking!: Node;
  userLevelRanking!: Node;
  playerRankingLabel!: Label;
  playerRankingLabel2!: Label;
  updataTimeLabel!: Label;
  rewardBtn!: Node;
  redPoint!: Node;
  gradeTipLabel!: Label;
  purse!: Node;

  /** The player's place among the newcomers; 0 for none. */
  userRanking = 0;

  override onLoad(): void {
    super.onLoad();
    this.toggleOne.on('toggle', () => this.showBoard(eRankingType.NewcomerLeaderboard), this);
    this.toggleTwo.on('toggle', () => this.showBoard(eRankingType.LevelLeaderboard), this);
    this.toggleOne.get(Toggle).checked = true;
    const { days, hours } = GameUtils.secondsToDaysHours(PlayerDataMgr.Instance.getRanking7thState());
    this.updataTimeLabel.text = `${days}天${hours}小时`;
    this.#openReward(false);
    void this.showBoard(eRankingType.NewcomerLeaderboard);
  }

  // ------------------------------------------------------------ boards

  async showBoard(board: eRankingType): Promise<void> {
    const newcomers = board === eRankingType.NewcomerLeaderboard;
    this.userNewRanking.active = newcomers;
    this.userLevelRanking.active = !newcomers;
    this.endTimers();
    for (const line of [...this.itemContent.children]) line.destroy();
    this.scrollView.scrollToTop(0.5);
    const lines = newcomers ? this.#newcomers() : this.#veterans();
    lines.forEach((id, i) => {
      this.after(LINE_TIME * i, () => {
        const line = this.itemPref();
        this.itemContent.addChild(line);
        line.get(RankingItem).setData(id, i + 1, board);
      });
    });
    // goes on if the player turns to the other board meanwhile: the reward's button stands under both
    if (await this.closedAfter(PLACE_TIME)) return;
    if (newcomers) this.#placeNewcomer();
    else this.#placeVeteran();
  }
  /** The player takes the place of the first rival whom he has passed. */
  #withPlayer(rivals: { id: number; level: number }[]): number[] {
    const passed = rivals.findIndex(({ level }) => level < PlayerDataMgr.Instance.getPlayerLv());
    return rivals.map(({ id }, i) => (i === passed ? PLAYER : id));
  }
  #newcomers(): number[] {
    const player = PlayerDataMgr.Instance;
    if (!player.getNewRankingBoardState().size) this.#chooseRivals();
    const rivals = [...player.getNewRankingBoardState()];
    return this.#withPlayer(rivals.map(([id, base]) => ({ id, level: rivalLevel(base) })));
  }
  /** Once for the whole game. */
  #chooseRivals(): void {
    const ids = ConfigMgr.Instance.getTopInfoByType(NEWCOMERS).map(({ id }) => id);
    const bases = Array.from({ length: RIVALS }, () => randomInt(100, 299)).sort((a, b) => b - a);
    for (const [i, id] of shuffled(ids).slice(0, RIVALS).entries())
      PlayerDataMgr.Instance.setNewRankingBoardState(id, bases[i]);
  }
  #veterans(): number[] {
    return this.#withPlayer(ConfigMgr.Instance.getTopInfoByType(VETERANS));
  }

  // ------------------------------------------------------------ the player's place

  #placeNewcomer(): void {
    this.userRanking = newcomerPlace();
    const tier = rewardTier(this.userRanking);
    this.playerRankingLabel.text = this.userRanking ? String(this.userRanking) : UNRANKED;
    this.gradeTipLabel.text =
      this.userRanking === 1 ? '新人第一你真牛！' : `排名达到${Math.max(1, LOWEST_REWARD - 10 * tier)}可领取奖励`;
    this.#openReward(claimableTier() > 0);
  }
  #placeVeteran(): void {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const rivals = ConfigMgr.Instance.getTopInfoByType(VETERANS);
    const ahead = rivals.filter((rival) => rival.level >= level).length;
    this.playerRankingLabel2.text = ahead < rivals.length ? String(ahead + 1) : UNRANKED;
  }
  #openReward(open: boolean): void {
    this.rewardBtn.get(ButtonFace).isEnabled = open;
    this.redPoint.active = open;
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'reward' | 'close'): void {
    if (name === 'reward') this.#claim();
    else if (name === 'close') this.close();
  }
  #claim(): void {
    const tier = claimableTier();
    if (!tier) return;
    const amount = REWARD * PlayerFormula.getClickOnceEarnings();
    UIHelp.showTip(`获得${unitConversion(amount)}奖励`);
    PlayerDataMgr.Instance.setGemCount(amount);
    PlayerDataMgr.Instance.setRankingRewardClaimedState(tier, true);
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.Ranking);
    GameEvent.sendEvent('claim_RankingRewardCount');
    AudioManager.Instance.playSound('金币掉落', 'bundle/p_ranking/audio/');
    if (!this.isValid) return;
    this.#openReward(false);
    coinsInto(this.purse, this.rewardBtn);
  }
}
