import { listOf, mapOf } from '../common/collections.ts';
import { eBedType, eHouseStateType, eHouseType } from '../TypeManager.ts';

export enum ePlayerTitle {
  ShenWuFenWen = 0,
  BaiShouQiJia = 1,
  CaiDaQiCu = 2,
  YaoChanWanGuan = 3,
  HuiJinRuTu = 4,
  HongYunHengTong = 5,
  FeiHuangTengDa = 6,
  FuJiaTianXia = 7,
}
export type HousePriceOverride = 'none' | 'rising' | 'decline';
export type eUnlocked = Partial<Record<number, boolean>>;

/** Everything about the player that is saved. Times are seconds left unless said otherwise. */
export class PlayerData {
  playerLv = 1;
  /** The combo by which a tap's income is multiplied; 0 counts as 1. */
  dotterEarnings = 0;
  multipleEarnings = 1;
  multipleTime = 0;
  autoClickTime = 0;
  /** Multiplier of the next quick money, raised by videos. */
  quickMoneyMultiple = 1;
  signDays = 1;
  /** By sign-in day: 1 signed, 2 signed again after a video. */
  signInCount = mapOf(0);
  freeLotteryUsed = false;
  onlineReward = mapOf(false);
  /** Seconds played today. */
  onlineTime = 0;
  /** Chests of cash that wait to be opened, and taps towards the next one. */
  chests = 0;
  chestTaps = 0;
  cutTreeCount = 0;
  cutTreeLevel = 0;
  hasGuideClickBoss = false;
  /** True while the lobby still runs its first visit. */
  firstPlotLadyCompleted = true;
  playerLobbyGuideState = mapOf(false);
  playerUpgradeRewardLv = 1;
  dawuwuCd = 0;
  /** Popups that open by themselves: 1 lottery wheel, 2 sidebar, 3 desktop. */
  playerPopupState = mapOf(false);
  /** Rivals of the newcomer board in its order, with their base levels. */
  newRankingBoardList = mapOf(0);
  newRankOrderWorship = mapOf(false);
  levelRankOrderWorship = mapOf(false);
  ranking7thCd = 604800;
  rankingRewardClaimed = mapOf(false);
  rankingNewHeads = mapOf(0);
  employUpgradeTime = 180;
  taskOneTipFinished = false;
  setAcIncomeCd = 0;
  playerName = '阿杰';
  /** The cash. */
  GemCount = 0;
  /** Cash that is won, but whose coins are still flying. */
  cashOnItsWay = 0;
  cashList = mapOf(0);
  npcList = mapOf({ cd: 86400, unlocked: false, revenueMultiple: 2, revenue: 100 });
  playerTitle = ePlayerTitle.ShenWuFenWen as number;
  unlockHouse: eUnlocked = {};
  usingHouse = eHouseType.caowu as number;
  unlockBed: eUnlocked = {};
  usingBed = eBedType.liangxi as number;
  dropProbabilityMultiple = 1;
  gongdeState = 0;
  receiveTJGWeeklyGiftBag = false;
  tjgWeeklyRemainingDays = 7;
  receiveTJGDailyGiftBag = false;
  tjgWeeklyUnlockState = false;
  tjgWeeklyWatchCount = 0;
  yizhanNpcState = listOf({ name: '', step: 0 });
  fixWindowState = false;
  guidedStallState = false;
  gameTargetTime = 86400;
  unLockBtn = listOf('', ['tocity', 'messageBtn']);
  unLockUiBtn = listOf('');
  cujuGuidedState = false;
  cujuPurchaseCount = 1;
  combatStrength = 5;
  zhaHuoPuShouZhiState = false;
  limitsOfAuthorityAboutBuild = false;
  isGmHousePriceType = 'none' as HousePriceOverride;
  /** How far house prices went up or down. */
  ratio = 0.3;
  protagonistHead = mapOf({ unlocked: false, using: false });
  homeHouseState = mapOf(false);
  homeHouseUsing = eHouseStateType.HaiBianPoWu as number;
  prologueStartPlaySound = false;
  finishShowLeftRightUI = false;
}

// ------------------------------------------------------------ no screen uses these at present

export enum eShenShou {
  Egg = 0,
  QiLin = 1,
  ZuMa = 2,
}
export enum CashScene {
  Machang = 0,
  JiShi = 1,
  AnGong = 2,
  YuChang = 3,
}
export enum NpcType {
  LiuLian = 0,
  MangHe = 1,
  YuPu = 2,
  MaChang = 3,
}
