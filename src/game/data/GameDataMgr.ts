import { mapOf } from '../common/collections.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

export interface MiniGameUnlockState {
  /** Videos watched for it. */
  count: number;
  unlock: boolean;
}
/** A prize of the melon stall. */
export interface GunGuaStallInfo {
  /** Still on the stall. */
  unlock: boolean;
  price: string;
  fontColor: string;
  plankPic: string;
  pos: { x: number; y: number; z: number };
}
const prize = (): GunGuaStallInfo => ({
  unlock: false,
  price: '',
  fontColor: '#FFFFFF',
  plankPic: 'bz1',
  pos: { x: 0, y: 0, z: 0 },
});

/** Mini-games and their tools. */
export class GameData {
  minigameList = mapOf(0);
  legendaryCardUnlocked = false;
  eliteCardUnlocked = false;
  /** When the game was last seen running, in seconds since 1970. */
  offlineTime = 0;
  /** The offline reward that hasn't been claimed yet, and the seconds that it covers. */
  offlineReward = 0;
  offlineSeconds = 0;
  usingCardType = 'card1';
  minigameUnlock = mapOf<MiniGameUnlockState>({ count: 0, unlock: false });
  toolSDCCount = 0;
  toolZDCount = 0;
  toolXPCCount = 0;
  APFStamina = 6;
  firstYuchangReward = false;
  fugutanqiuBallCount = 5;
  remainGuaCount = 5;
  gunGuaStallList = mapOf<GunGuaStallInfo>(prize());
  ruyanRewardClaimed = false;
}

export class GameDataMgr extends DataManagerBase<GameData> {
  static get Instance(): GameDataMgr {
    return managerOf(GameDataMgr);
  }
  constructor() {
    super(GameData);
  }

  getOfflineTime = this.getter('offlineTime');
  setOfflineTime = this.setter('offlineTime');
  getOfflineReward = this.getter('offlineReward');
  getOfflineSeconds = this.getter('offlineSeconds');
  setOfflineReward(coins: number, seconds: number): void {
    this.store('offlineReward', coins);
    this.store('offlineSeconds', seconds);
  }

  #watched = (id: number) => this.data.minigameUnlock.get(id)?.count ?? 0;
  /** How many videos are still missing. */
  getMiniGameDemandWatchCountById = (id: number) =>
    (ConfigMgr.Instance.getGameInfoById(id)?.unlockCount ?? 0) - this.#watched(id);
  getMiniGameUnlockById = (id: number) => this.data.minigameUnlock.get(id)?.unlock ?? false;
  /** One more video was watched for that mini-game. */
  setMiniGameUnlockById(id: number): void {
    const unlock = this.getMiniGameDemandWatchCountById(id) <= 1;
    this.storeEntry('minigameUnlock', id, { count: this.#watched(id) + 1, unlock });
  }

  getToolSDCCountState = this.getter('toolSDCCount');
  setToolSDCCountState = this.#tool('toolSDCCount', EventController.GAME_TOOL_SDC_COUNT_UPDATE);
  getToolZDCountState = this.getter('toolZDCount');
  setToolZDCountState = this.#tool('toolZDCount', EventController.GAME_TOOL_ZD_COUNT_UPDATE);
  getToolXPCCountState = this.getter('toolXPCCount');
  setToolXPCCountState = this.#tool('toolXPCCount', EventController.GAME_TOOL_XPC_COUNT_UPDATE);
  #tool(field: 'toolSDCCount' | 'toolZDCount' | 'toolXPCCount', event: string): (delta: number) => void {
    const add = this.adder(field, 0);
    return (delta) => {
      add(delta);
      EventCenter.postEvent(event);
    };
  }

  getAPFStaminaState = this.getter('APFStamina');
  setAPFStaminaState = this.adder('APFStamina', 0, 6);
  getFugutanqiuBallCountState = this.getter('fugutanqiuBallCount');
  setFugutanqiuBallCountState = this.adder('fugutanqiuBallCount', 0);

  getGunGuaRemainCountState = this.getter('remainGuaCount');
  setGunGuaRemainCountState = this.adder('remainGuaCount', 0);
  getGunGuaStallList = this.getter('gunGuaStallList');
  getGunGuaStallInfoById = this.entryGetter('gunGuaStallList', undefined);
  /** Saves a whole stall at once, so that never half of one is stored. */
  setGunGuaStall = this.setter('gunGuaStallList');
  /** Removes a prize that was won from the stall. */
  setGunGunUnlockStateById(id: number): void {
    const prize = this.data.gunGuaStallList.get(id);
    if (prize) this.storeEntry('gunGuaStallList', id, { ...prize, unlock: false });
  }
  clearGunGuaStallInfo = () => this.data.gunGuaStallList.clear();

  getLegendaryCardUnlockState = this.getter('legendaryCardUnlocked');
  setLegendaryCardUnlockedState = this.setter('legendaryCardUnlocked');
  getEliteCardUnlockState = this.getter('eliteCardUnlocked');
  setEliteCardUnlockedState = this.setter('eliteCardUnlocked');
  getCardGameUsingType = this.getter('usingCardType');
  setCardGameUsingType = this.setter('usingCardType');
  getRuyanRewardClaimedState = this.getter('ruyanRewardClaimed');
  setRuyanRewardClaimedState = this.setter('ruyanRewardClaimed');

  // ------------------------------------------------------------ no screen uses these at present

  setGunGuaStallList = this.entrySetter('gunGuaStallList');
}
