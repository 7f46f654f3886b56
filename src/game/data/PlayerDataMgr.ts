import { clamp } from '#engine';
import { random } from '../common/chance.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { eHouseStateType, eHpriceRiseFall } from '../TypeManager.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';
import { GlobalData } from './GlobalData.ts';
import { type HousePriceOverride, PlayerData } from './PlayerData.ts';

export const HIGHEST_LEVEL = 4000;
export const HIGHEST_COMBO = 40;
export const HIGHEST_QUICK_MONEY = 5;
/** Seconds that the wheel, and then each video, adds to the income multiple. */
export const MULTIPLE_TIME = 300;
/** Seconds that the robot washes for each reward. */
export const AUTO_WASH_TIME = 300;

export class PlayerDataMgr extends DataManagerBase<PlayerData> {
  static get Instance(): PlayerDataMgr {
    return managerOf(PlayerDataMgr);
  }
  constructor() {
    super(PlayerData);
  }

  override init(): void {
    super.init();
    const { data } = this;
    // costs are worked out level by level: a level from a damaged save must not keep the game from starting
    data.playerLv = clamp(Math.floor(data.playerLv), 1, HIGHEST_LEVEL);
    data.GemCount = Math.max(0, data.GemCount);
    GlobalData.QuickMoneyMultiple = clamp(data.quickMoneyMultiple, 1, HIGHEST_QUICK_MONEY);
    data.chests = Math.max(0, Math.floor(data.chests));
    data.chestTaps = Math.max(0, Math.floor(data.chestTaps));
    // the game ended while coins were flying
    if (data.cashOnItsWay > 0) {
      this.store('GemCount', clamp(data.GemCount + data.cashOnItsWay, 0, Number.MAX_VALUE));
      this.store('cashOnItsWay', 0);
    }
    if (!data.homeHouseState.size) this.setHomeHouseState(eHouseStateType.HaiBianPoWu, true);
  }

  // ------------------------------------------------------------ level and cash

  getPlayerLv = this.getter('playerLv');
  setPlayerLv(delta: number): void {
    this.store('playerLv', Math.min(this.data.playerLv + delta, HIGHEST_LEVEL));
    EventCenter.postEvent(EventController.GAME_DATA_LV_NICKNAME_UPDATE);
    // the story comes last: it closes what the new level has opened
    EventCenter.postEvent(EventController.GAME_PLOT_LV_UPDATE);
  }

  getGemCount = this.getter('GemCount');
  setGemCount(delta: number, playSound = false): void {
    if (typeof delta !== 'number' || !Number.isFinite(delta)) {
      console.error('金币输入值不是数值类型！！！');
      return;
    }
    this.add('GemCount', delta, 0, Number.MAX_VALUE);
    EventCenter.postEvent(EventController.GAME_MAIN_GEM_UPDATE);
    if (playSound) EventCenter.postEvent(EventController.GAME_CASH_REWARDED);
  }

  /**
   * Saves cash whose coins still have to fly, in case the game ends meanwhile. Call the returned function when they
   * arrive, or with false if the player doesn't get the cash after all.
   */
  sendCash(amount: number): (isTaken?: boolean) => void {
    this.store('cashOnItsWay', this.data.cashOnItsWay + amount);
    let isFlying = true;
    return (isTaken = true) => {
      if (!isFlying) return;
      isFlying = false;
      // zero if the player has reset the game meanwhile
      const arrived = Math.min(amount, this.data.cashOnItsWay);
      if (isTaken) this.setGemCount(arrived);
      this.store('cashOnItsWay', this.data.cashOnItsWay - arrived);
    };
  }

  // ------------------------------------------------------------ boosts

  getPlayerDotterEarnings = () => this.data.dotterEarnings || 1;
  setPlayerDotterEarnings(delta: number): void {
    const combo = this.data.dotterEarnings + delta;
    this.store('dotterEarnings', Math.min(combo, HIGHEST_COMBO));
    if (combo > HIGHEST_COMBO) return;
    EventCenter.postEvent(EventController.GAME_DOTTER_DATA_SYNCHRO, delta);
  }

  getPlayerMulitipleEarnings = this.getter('multipleEarnings');
  setPlayerMulitipleEarnings(multiple: number): void {
    GlobalData.RewardMultiple = multiple;
    this.store('multipleEarnings', multiple);
  }
  getPlayerMulitipleTime = this.getter('multipleTime');
  setPlayerMulitipleTime(delta: number): void {
    const left = this.data.multipleTime + delta;
    this.store('multipleTime', Math.max(0, left));
    if (left <= 0) this.setPlayerMulitipleEarnings(1);
    if (left <= 0 || delta === MULTIPLE_TIME) EventCenter.postEvent(EventController.GAME_REWARD_MULTIPLE_OVER_INFO);
  }

  setQuickMoneyMultiple(multiple: number): void {
    GlobalData.QuickMoneyMultiple = multiple;
    this.store('quickMoneyMultiple', multiple);
  }

  getPlayerAutoClickTime = this.getter('autoClickTime');
  setPlayerAutoClickTime(delta: number): void {
    this.add('autoClickTime', delta, 0);
    GlobalData.AutoClicking = this.data.autoClickTime > 0;
    if (!GlobalData.AutoClicking) EventCenter.postEvent(EventController.GAME_AUTO_MACHINE_ITEM_OVER);
  }

  getAcIncomeCdState = this.getter('setAcIncomeCd');
  setAcIncomeCdState(delta: number): void {
    this.add('setAcIncomeCd', delta, 0);
    if (!this.data.setAcIncomeCd) GlobalData.AcIncomeMultiple = 1;
  }
  setEmployUpgradeTimeDalte(delta: number): void {
    const left = this.data.employUpgradeTime + delta;
    this.store('employUpgradeTime', clamp(left, 0, GlobalData.EmployUpgradeTime));
    if (left < 0) EventCenter.postEvent(EventController.GAME_LADY_EMPLOY_UPGRADE_STATE);
    if (left >= GlobalData.EmployUpgradeTime) console.log('重置最大时间间隔');
  }

  // ------------------------------------------------------------ sign-in, online time, popups

  getSignDaysState = this.getter('signDays');
  setSignDaysState = this.adder('signDays');
  getSignInCountStateByDay = this.entryGetter('signInCount', 0);
  setSignInCountState = this.entrySetter('signInCount');
  getPlayerFreeLotteryUsed = this.getter('freeLotteryUsed');
  setPlayerFreeLotteryUsed = this.setter('freeLotteryUsed');
  getOnlineTime = this.getter('onlineTime');
  setOnlineTime = this.setter('onlineTime');
  getOnlineRewardById = this.entryGetter('onlineReward', false);
  setOnlineRewardState = this.entrySetter('onlineReward');
  clearOnlineReward(): void {
    this.data.onlineReward.clear();
    this.store('onlineReward', this.data.onlineReward);
    this.store('onlineTime', 0);
  }
  getPlayerPopupStateById = this.entryGetter('playerPopupState', false);
  setPlayerPopupState = this.entrySetter('playerPopupState');
  getPlayerUpgradeRewardLv = this.getter('playerUpgradeRewardLv');
  setPlayerUpgradeRewardLv = () => this.store('playerUpgradeRewardLv', this.data.playerUpgradeRewardLv + 1);

  // ------------------------------------------------------------ guides and first times

  getGuideClickState = this.getter('hasGuideClickBoss');
  setGuideClickState = this.setter('hasGuideClickBoss');
  getFirstPlotLadyCompleted = this.getter('firstPlotLadyCompleted');
  setFirstPlotLadyCompleted = this.setter('firstPlotLadyCompleted');
  getSyncLobbyGuideStateByStep = this.entryGetter('playerLobbyGuideState', false);
  setSyncLobbyGuideState = this.entrySetter('playerLobbyGuideState');
  getFinishLRUIState = this.getter('finishShowLeftRightUI');
  setFinishLRUIState = this.setter('finishShowLeftRightUI');
  getTaskOneTipFinished = this.getter('taskOneTipFinished');
  setTaskOneTipFinished = this.setter('taskOneTipFinished');
  getZhaHuoPuShouZhiState = this.getter('zhaHuoPuShouZhiState');
  setZhaHuoPuShouZhiState = this.setter('zhaHuoPuShouZhiState');

  // ------------------------------------------------------------ rankings

  getNewRankingBoardState = this.getter('newRankingBoardList');
  getNewRankingBoardById = this.entryGetter('newRankingBoardList', undefined);
  setNewRankingBoardState = this.entrySetter('newRankingBoardList');
  getNewRankOrderWorship = this.entryGetter('newRankOrderWorship', undefined);
  setNewRankOrderWorship = this.entrySetter('newRankOrderWorship');
  getLevelRankOrderWorship = this.entryGetter('levelRankOrderWorship', undefined);
  setLevelRankOrderWorship = this.entrySetter('levelRankOrderWorship');
  getRankingRewardClaimedByLevel = this.entryGetter('rankingRewardClaimed', false);
  setRankingRewardClaimedState = this.entrySetter('rankingRewardClaimed');
  getRankingNewHeadState = this.entryGetter('rankingNewHeads', -1);
  setRankingNewHeadState = this.entrySetter('rankingNewHeads');
  getRanking7thState = this.getter('ranking7thCd');
  setRanking7thState = this.adder('ranking7thCd', 0);

  // ------------------------------------------------------------ name, heads, homes

  /** Every player has the first head. */
  getProtagonistHeadById = (id: number) => id === 1 || (this.data.protagonistHead.get(id)?.unlocked ?? false);
  setProtagonistHeadById = (id: number, flag: boolean) =>
    this.storeEntry('protagonistHead', id, { unlocked: flag, using: flag });
  getProtagonistUsingHeadById(id: number): boolean {
    const heads = this.data.protagonistHead;
    return heads.size ? (heads.get(id)?.using ?? false) : id === 1;
  }
  setProtagonistUsingHeadById(id: number): void {
    const heads = this.data.protagonistHead;
    for (const [other, head] of heads) heads.set(other, { unlocked: head.unlocked, using: other === id });
    this.store('protagonistHead', heads);
    EventCenter.postEvent(EventController.GAME_UI_PROTAGONIST_HEAD_UPDATE);
  }
  getProtagonistUsingHeadId(): number {
    return [...this.data.protagonistHead].filter(([, head]) => head.using).at(-1)?.[0] ?? 1;
  }
  setHomeHouseState = this.entrySetter('homeHouseState');

  // ------------------------------------------------------------ house prices

  setIsGMHousePrice = this.setter('isGmHousePriceType');
  setHousePriceRatio(kind = eHpriceRiseFall.dailyClaimed): void {
    const chance = random();
    const forced: Record<HousePriceOverride, number | null> = {
      none: null,
      rising: 0.4 + 0.1 * chance,
      decline: -(0.4 + 0.1 * chance),
    };
    const free = kind === eHpriceRiseFall.dailyClaimed ? 0.4 * chance - 0.2 : chance - 0.5;
    const ratio = forced[this.data.isGmHousePriceType] ?? free;
    if (this.data.isGmHousePriceType !== 'none') this.setIsGMHousePrice('none');
    this.store('ratio', Math.round(ratio * 100) / 100);
  }

  // ------------------------------------------------------------ passes, trees and the rest

  getTJGWeeklyGiftBagState = this.getter('receiveTJGWeeklyGiftBag');
  setTJGWeeklyGiftBagState = this.setter('receiveTJGWeeklyGiftBag');
  setTJGDailyGiftBagState = this.setter('receiveTJGDailyGiftBag');
  getWeeklyPassUnlockState = () => this.data.tjgWeeklyUnlockState ?? false;
  setTJGWeekyRemainingDays(days = 1): void {
    this.store('tjgWeeklyRemainingDays', days === 7 ? 7 : Math.max(0, this.data.tjgWeeklyRemainingDays - 1));
  }
  getChests = this.getter('chests');
  setChests = this.adder('chests', 0);
  getChestTaps = this.getter('chestTaps');
  setChestTaps = this.setter('chestTaps');
  getCutTreeCount = this.getter('cutTreeCount');
  setCutTreeCount = this.adder('cutTreeCount', 0);
  getCutTreeLevel = this.getter('cutTreeLevel');
  setCutTreeLevel = this.adder('cutTreeLevel', 0);
  setDawuwuCd = this.adder('dawuwuCd', 0);

  // ------------------------------------------------------------ no screen uses these at present

  getEmployUpgradeTimeDalte = this.getter('employUpgradeTime');
  getPrologueSoundState = this.getter('prologueStartPlaySound');
  setPrologueSoundState = this.setter('prologueStartPlaySound');

  getPlayerName = this.getter('playerName');
  setPlayerName = this.setter('playerName');

  getHomeHouseState = this.getter('homeHouseState');
  getHomeHouseUnlockedById = this.entryGetter('homeHouseState', false);
  getHomeHouseUsing = this.getter('homeHouseUsing');
  setHomeHouseUsing = this.setter('homeHouseUsing');

  getIsGMHousePrice = this.getter('isGmHousePriceType');
  getHousePriceRatio = this.getter('ratio');
  getTJGDailyGiftBagState = this.getter('receiveTJGDailyGiftBag');
  getDawuwuCd = this.getter('dawuwuCd');
  getGameTargetTime = this.getter('gameTargetTime');
  setGameTargetTime = this.setter('gameTargetTime');
  getPlayerCombatStrength = this.getter('combatStrength');
  setPlayerCombatStrength(strength: number): void {
    this.store('combatStrength', strength);
    EventCenter.postEvent(EventController.PLAYER_COMBAT_STRENGTH);
  }
}
