import { app, clamp, perRun, wallClock } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { eSaverName } from '../TypeManager.ts';
import { DataManagerBase } from './DataManagerBase.ts';
import { GlobalData } from './GlobalData.ts';
import { ServerMgr } from './ServerMgr.ts';
import { StorageData } from './StorageData.ts';

const PREFIX = 'KOWL';

/** Where the next start of the game leads. */
export enum GameStep {
  Prologue = 1,
  House,
  Lobby,
}

/** Settings and how far the player has come in the game's first steps. */
export class Settings {
  gameStep: GameStep = GameStep.Prologue;
  /** Real days on which the game was started. */
  gamePlayDay = 0;
  sidebarReward = false;
  addDesktopState = false;
  desktopDailyReward = false;
  gameSpeedGrade = 2;
  musicVolume = 0.8;
  soundVolume = 1;
  musicSwitchState = true;
  soundSwitchState = true;
  shakeSwitchState = false;
  /** "a" or "b", drawn once. */
  gameConfigTwoSides = '';
  isNewPlayer = true;
  gameDays = 1;
  /** The game's own clock: seconds since the start of its first day. */
  gameTimes = GlobalData.SixAM as number;
  firstEnterGameLobby = true;
  firstOpenUpgradeView = true;
  firstCloseUpgradeView = true;
  firstOpenEmployView = true;
  firstClickSecLady = true;
  firstOpenChallengeView = true;
  firstClickFreeLottery = true;
  _openId = '';
  _haveReadPrivacy = false;
}
const instance = perRun(() => new GameStorage());

/**
 * Some settings change many times a second, so changes are written together: every second, and when the game is left.
 */
export class GameStorage extends DataManagerBase<Settings> {
  static get Instance(): GameStorage {
    return instance.get();
  }
  serverStatus = 0;
  gameName = PREFIX;
  phoneModel = '';
  uid = '';
  user_group_id = 'no';
  /** What has changed since the last writing. */
  dataList = new Map<string, unknown>();

  constructor() {
    super(Settings, PREFIX);
    this.init();
    this.haveReadPrivacy = this.data._haveReadPrivacy;
    wallClock.every(1, () => this.save());
    app.events.on('hide', this.save, this);
  }
  override saveData(name: string, value: unknown): void {
    this.dataList.set(name, value);
  }
  save(): void {
    for (const [name, value] of this.dataList) StorageData.setLocalItem(PREFIX + name, value);
    this.dataList.clear();
  }
  /** Saves at once that a reward is claimed. Otherwise a player could leave before that and claim it again. */
  #claim(field: 'sidebarReward' | 'addDesktopState' | 'desktopDailyReward'): (claimed: boolean) => void {
    return (claimed) => {
      this.store(field, claimed);
      this.save();
    };
  }
  /** Resets the settings for a new game. The player's id and finished tutorials stay. */
  resetData(): void {
    this.setGameTimes(GlobalData.SixAM);
    this.setGameDays(1);
    this.setGameSpeedGrade(2);
    this.setMusicSwitchState(true);
    this.setSoundSwitchState(true);
    this.setShakeSwitchState(false);
    this.setSidebarRewardClaimState(false);
    this.store('gamePlayDay', 0);
  }

  getGameStep = this.getter('gameStep');
  /** A replay doesn't lead back. */
  setGameStep = (step: GameStep) => this.store('gameStep', Math.max(step, this.data.gameStep));
  getGamePlayDay = this.getter('gamePlayDay');
  setGamePlayDay = () => this.store('gamePlayDay', this.data.gamePlayDay + 1);
  getIsNewPlayer = this.getter('isNewPlayer');
  setIsNewPlayer = this.setter('isNewPlayer');
  getTwoSidesConfig = this.getter('gameConfigTwoSides');
  setTwoSidesConfig = this.setter('gameConfigTwoSides');

  getGameDays = this.getter('gameDays');
  setGameDays(day: number): void {
    this.store('gameDays', day);
    ServerMgr.Instance.sendData(eSaverName.gameDays, day);
    EventCenter.postEvent(EventController.GAME_MAIN_DAYS_UPDATE, day);
  }
  getGameTimes = this.getter('gameTimes');
  setGameTimes(time: number): void {
    this.store('gameTimes', time);
    EventCenter.postEvent(EventController.GAME_MAIN_TIME_UPDATE);
  }
  getGameSpeedGrade = this.getter('gameSpeedGrade');
  setGameSpeedGrade = this.setter('gameSpeedGrade');

  getMusicVolumeState = this.getter('musicVolume');
  getSoundVolumeState = this.getter('soundVolume');
  getMusicSwitchState = this.getter('musicSwitchState');
  setMusicSwitchState = this.setter('musicSwitchState');
  getSoundSwitchState = this.getter('soundSwitchState');
  setSoundSwitchState = this.setter('soundSwitchState');
  getShakeSwitchState = this.getter('shakeSwitchState');
  setShakeSwitchState = this.setter('shakeSwitchState');

  getSidebarRewardClaimState = this.getter('sidebarReward');
  setSidebarRewardClaimState = this.#claim('sidebarReward');
  getAddDesktopState = this.getter('addDesktopState');
  setAddDesktopState = this.#claim('addDesktopState');
  getDesktopDailyRewardClaimState = this.getter('desktopDailyReward');
  setDesktopDailyRewardClaimState = this.#claim('desktopDailyReward');

  /** True at the first call for a step, then false for ever. */
  isFirst(step: Extract<keyof Settings, `first${string}`>): boolean {
    const isFirst = this.data[step];
    if (isFirst) this.store(step, false);
    return isFirst;
  }

  get openId(): string {
    return this.data._openId;
  }
  set openId(id: string) {
    if (id !== this.data._openId) this.store('_openId', id);
  }
  get haveReadPrivacy(): boolean {
    return this.data._haveReadPrivacy;
  }
  set haveReadPrivacy(read: boolean) {
    this.store('_haveReadPrivacy', read);
  }

  // ------------------------------------------------------------ no screen uses these at present

  setMusicVolumeState(volume: number): void {
    this.store('musicVolume', clamp(volume, 0, 1));
    console.log('当前音乐的音量: ', this.data.musicVolume);
  }
  setSoundVolumeState(volume: number): void {
    this.store('soundVolume', clamp(volume, 0, 1));
    console.log('当前音效的音量: ', this.data.soundVolume);
  }

  getEnterGameLobbyState = this.getter('firstEnterGameLobby');
  setEnterGameLobbyState = this.setter('firstEnterGameLobby');
  getOpenUpgradeViewState = this.getter('firstOpenUpgradeView');
  setOpenUpgradeViewState = this.setter('firstOpenUpgradeView');
  getCloseUpgradeViewState = this.getter('firstCloseUpgradeView');
  setCloseUpgradeViewState = this.setter('firstCloseUpgradeView');
  getOpenEmployViewState = this.getter('firstOpenEmployView');
  setOpenEmployViewState = this.setter('firstOpenEmployView');
  getClickSecLadyState = this.getter('firstClickSecLady');
  setClickSecLadyState = this.setter('firstClickSecLady');
  getOpenChallengeViewState = this.getter('firstOpenChallengeView');
  setOpenChallengeViewState = this.setter('firstOpenChallengeView');
  getClickFreeLotteryState = this.getter('firstClickFreeLottery');
  setClickFreeLotteryState = this.setter('firstClickFreeLottery');
}
