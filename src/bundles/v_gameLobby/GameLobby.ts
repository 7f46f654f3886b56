import { input, type Label, type Node, type PageView, type Prefab, type TouchEvent } from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { clickSound } from '#game/common/Decorator';
import { GameStorage } from '#game/data/GameStorage';
import { GlobalData } from '#game/data/GlobalData';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { PlotManager } from '#game/plot/PlotManager';
import type { Appellation } from '#game/tables/rows';
import { BUNDLE, LOBBY_STEP } from './constants.ts';
import { ChestHall } from './hall/ChestHall.ts';
import { FirstVisit } from './hall/FirstVisit.ts';
import { fillPools } from './hall/fillPools.ts';
import { Garage } from './hall/Garage.ts';
import { IncomeTips } from './hall/IncomeTips.ts';
import { RenovationShow } from './hall/RenovationShow.ts';
import { WashLoop } from './hall/WashLoop.ts';
import { WaterSpray } from './hall/WaterSpray.ts';
import { Boosts } from './menu/Boosts.ts';
import { Guides } from './menu/Guides.ts';
import { LadyPages } from './menu/LadyPages.ts';
import { MenuClicks } from './menu/MenuClicks.ts';
import { Notices } from './menu/Notices.ts';
import { SideColumns } from './menu/SideColumns.ts';
import { WayBack } from './menu/WayBack.ts';

const MUSIC: Record<string, string> = { bgm: 'bgm', auto: '欢快舞曲', wash: '节奏' };

/** The home screen: the car wash with everything round it. It stays alive behind other views. */
export class GameLobby extends BaseUIView {
  // ------------------------------------------------------------ nodes

  pageView!: PageView;
  pageContent!: Node;
  dotterMulitipleLabel!: Label;
  dotterMulitipleVideo!: Node;
  phoneNode!: Node;
  touchBg!: Node;
  touchBg2!: Node;
  touchBg3!: Node;
  autoCLickCd!: Label;
  treasurnChestsPref!: Prefab;
  treaboxHall!: Node;
  treasureChestsGray!: Node;
  progressBar!: Node;
  autoMachine!: Node;
  autoBtn!: Node;
  /** Cars come from the pool. */
  carWashPref: Prefab | null = null;
  carGarage!: Node;
  sewageReservoirGarage!: Node;
  foamGarage!: Node;
  carShowPos!: Node;
  waterGun!: Node;
  multipleNode!: Node;
  acoustics!: Node;
  watetStains!: Node;
  plotLady!: Node;
  uiList!: Node;
  guideSpine!: Node;
  leaveMask!: Node;
  upgradeGuide!: Node;
  ladyGuide!: Node;
  challengeGuide!: Node;
  washHall!: Node;
  taskTipNode!: Node;
  daWuWuNode!: Node;
  leavePrompt!: Node;
  bottomUI!: Node;
  leftUI!: Node;
  rightUI!: Node;
  ladyTipView!: Node;
  tvNode!: Node;
  decorateNode!: Node;
  /** The first one is the quiet phone. */
  phoneSprite: string[] = [];

  // ------------------------------------------------------------ state of this run

  /** Taps towards the next chest. */
  clickCount = 0;
  /** Counted washes of the car. */
  washCount = 0;
  /** The cars are changing: taps don't wash. */
  afterWashing = false;
  washingCar: Node | null = null;
  /** Jets a tap. */
  waterSprayingFre = 1;
  /** From a release until the next press. */
  isTouching = false;
  touchTime = 0;
  /** Fast taps in a row. */
  longTouchCount = 0;
  playingBgm = false;
  washTime = 0;
  occupiedSlots = [false, false, false, false, false];
  instFinished = false;
  cancelPromise = false;
  onGameLobby = true;
  inGameLobby = true;
  /** The side columns have been revealed. */
  notNewStep = false;
  startTouchPosx = 0;
  pageViewCondition = false;
  scrollTime = 0.3;
  playingAutoWashBgm = false;
  autoCanMove = false;
  autoMoveDir = 1;
  autoClickTime = 0;
  deltaTime = 0;
  multiDeltaTime = 0;
  isForcing = false;
  upgradeGuideNode: Node | null = null;
  employGuideNode: Node | null = null;
  challengeGuideNode: Node | null = null;
  employLadyTiping = false;
  curLadyLove: Node | null = null;
  curLadyTip = false;
  targetLady: Node | null = null;
  targetIndex = 1;
  targetPath: string | null = null;

  // ------------------------------------------------------------ who does what

  readonly wash = new WashLoop(this);
  readonly water = new WaterSpray(this);
  readonly garage = new Garage(this);
  readonly chests = new ChestHall(this);
  readonly renovation = new RenovationShow(this);
  readonly firstVisit = new FirstVisit(this);
  readonly incomeTips = new IncomeTips(this);
  readonly menu = new MenuClicks(this);
  readonly boosts = new Boosts(this);
  readonly guides = new Guides(this);
  readonly pages = new LadyPages(this);
  readonly columns = new SideColumns(this);
  readonly notices = new Notices(this);
  readonly wayBack = new WayBack(this);

  static getUrl(): string {
    return PanelDef.V_GameLobby;
  }

  // ------------------------------------------------------------ coming and going

  override onLoad(): void {
    super.onLoad();
    PlayerDataMgr.Instance.setEmployUpgradeTimeDalte(GlobalData.EmployUpgradeTime);
    GameStorage.Instance.setGameStep(LOBBY_STEP);
    void UIManager.Instance.showUI(PanelDef.T_TaskTip, false);
    input.multiTouch = false;
    if (GameStorage.Instance.getEnterGameLobbyState()) {
      GameStorage.Instance.setEnterGameLobbyState(false);
      GameEvent.sendEvent('enter_gameLobby');
    }
    this.leaveMask.active = false;
    this.cancelPromise = false;
    this.#draw();
    for (const ground of this.#grounds) {
      ground.on('touch-start', this.onTouchStart, this);
      ground.on('touch-end', this.onTouchEnd, this);
      ground.on('touch-cancel', this.onTouchEnd, this);
    }
    for (const [event, call] of this.#heard) EventCenter.regisEvent(event, call, this);
    this.decorateNode.active = false;
    fillPools();
  }
  #draw(): void {
    this.autoMachine.active = false;
    this.autoClickTime = 0;
    this.washCount = 0;
    this.syncDotterMulitiple();
    this.syncMultipleState();
    this.syncAfterWashCar(false);
    // saved auto-wash time goes on
    PlayerDataMgr.Instance.setPlayerAutoClickTime(0);
    this.pageView.turnTo(0, 0);
    this.checkThirdBgState();
  }

  override onShow(): void {
    super.onShow(1);
    this.syncTvState();
    this.notNewStep = PlayerDataMgr.Instance.getFinishLRUIState();
    this.columns.place();
    this.checkThirdBgState();
    this.syncPageViewBaseInfo();
    this.#playOwnMusic();
    this.renderGameLobby();
    this.initMailMessageState();
    this.dawuwuSyncState(false);
    const revealed = this.notNewStep;
    this.scheduleOnce(() => {
      // the game may have been left before the columns came
      this.#revealColumns();
      if (revealed) EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, true);
      if (this.notNewStep) this.dawuwuSyncState(true);
    }, 1);
  }

  override onDestroy(): void {
    super.onDestroy?.();
    this.cancelPromise = true;
    for (const ground of this.#grounds) ground.offTarget(this);
    for (const [event, call] of this.#heard) EventCenter.removeEvent(event, call, this);
  }
  get #grounds(): Node[] {
    return [this.touchBg, this.touchBg2, this.touchBg3];
  }

  override update(dt: number): void {
    this.wash.update(dt);
    this.firstVisit.update(dt);
    this.boosts.moveRobot(dt);
    this.wayBack.update(dt);
  }

  renderGameLobby(): void {
    const player = PlayerDataMgr.Instance;
    const wasFirst = GlobalData.FirstEnterLobby;
    GlobalData.FirstEnterLobby = player.getFirstPlotLadyCompleted();
    if (GlobalData.FirstEnterLobby) {
      this.uiList.active = false;
      this.leftUI.x = this.rightUI.x = -1000;
      this.dawuwuSyncState(false);
      this.firstVisit.begin();
      return;
    }
    const upgraded = player.getSyncLobbyGuideStateByStep(1);
    if (wasFirst && !this.uiList.active) this.columns.revealBottomRow();
    this.uiList.active = true;
    if (!upgraded) {
      this.bottomUI.active = true;
      this.leftUI.active = this.rightUI.active = false;
    }
    this.syncCarGunState();
    this.instFinished = true;
    this.guideSpine.active = false;
    if (upgraded) this.syncForceGuide();
    else this.scheduleOnce(() => this.syncForceGuide(), 0.5);
  }

  /** Another view takes the stage. */
  leaveLobbyState(): void {
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, false);
    AudioManager.Instance.stopBgm();
    this.onGameLobby = this.inGameLobby = false;
    this.leaveMask.active = true;
  }
  backLobbyState(): void {
    const player = PlayerDataMgr.Instance;
    this.scheduleOnce(() => PlotManager.Instance.intoScene('GameLobby'), 1);
    this.onGameLobby = true;
    this.initMailMessageState();
    this.checkThirdBgState();
    this.syncPageViewBaseInfo();
    this.leaveMask.active = false;
    this.inGameLobby = true;
    this.#playOwnMusic();
    void this.garage.tidy();
    const revealed = this.notNewStep;
    const step = player.getSyncLobbyGuideStateByStep;
    this.#revealColumns();
    if (step(1) && HaremDataMgr.Instance.getSecretaryListStateById(1) > 0) this.syncForceGuide();
    this.syncTvState();
    if (revealed) EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, true);
  }

  /** Once all guides have been followed. */
  #revealColumns(): void {
    const player = PlayerDataMgr.Instance;
    if (this.notNewStep || ![1, 2, 3].every(player.getSyncLobbyGuideStateByStep)) return;
    this.leftUISyncState();
    this.rightUISyncState();
    this.dawuwuSyncState(true);
    player.setFinishLRUIState(true);
    this.notNewStep = true;
  }

  #playOwnMusic(): void {
    this.playGameLobbyBgm(this.playingAutoWashBgm ? 'auto' : 'bgm');
  }
  playGameLobbyBgm(kind: string): void {
    if (Object.hasOwn(MUSIC, kind)) void AudioManager.Instance.playBgm(MUSIC[kind], BUNDLE);
  }
  /** The sound box and the water stains belong to music that plays. */
  syncAfterWashCar(on: boolean): void {
    this.acoustics.active = this.watetStains.active = on;
  }

  // ------------------------------------------------------------ the wash

  onTouchStart(event: TouchEvent): void {
    this.wash.press(event);
  }
  onTouchEnd(event: TouchEvent): void {
    this.wash.release();
    this.pages.released(event);
  }
  waterSpray(event: TouchEvent): void {
    this.water.spray(event.location);
  }
  creBubble(position: { x: number; y: number }): void {
    this.water.foam(position);
  }
  syncCarWashState(): void {
    void this.garage.countWash();
  }
  creCarWash(picture: string | null): void {
    this.garage.bringIn(picture);
  }
  recycleCarWash(): void {
    this.garage.driveOff();
  }
  getCarSpriteFrame(): Promise<string | null> {
    return this.garage.carPicture();
  }
  findEffectiveCarInfo(level: number): Appellation | null {
    return this.garage.entryWith('car', level);
  }
  findEffectiveGunInfo(level: number): Appellation | null {
    return this.garage.entryWith('tool', level);
  }
  syncCarGunState(): void {
    void this.garage.redraw();
  }
  noticeGameDataState(show: boolean): void {
    this.firstVisit.showLady(show);
  }
  syncLadyPerSecRewardTip(): void {
    this.incomeTips.rise();
  }

  // ------------------------------------------------------------ chests, renovation

  syncProgressReward(): void {
    this.chests.syncProgressReward();
  }
  fullScreenTreaBox(): void {
    this.chests.fullScreenTreaBox();
  }
  syncOccupiedState(): void {
    this.chests.syncOccupiedState();
  }
  syncOccupiedStateAfterRecycle(slot: number): void {
    this.chests.syncOccupiedStateAfterRecycle(slot);
  }
  decorateHouse(): void {
    this.renovation.play();
  }

  // ------------------------------------------------------------ menu

  @clickSound(500)
  override click(event: any, key: string): void {
    this.menu.click(event, key);
  }
  breathAnim(node: Node): Promise<void> {
    return this.menu.breathAnim(node);
  }

  perSecondUpdate(dt: number): void {
    this.boosts.perSecondUpdate(dt);
  }
  autoClick(): Promise<void> {
    return this.boosts.autoClick();
  }
  creAutoMachine(): void {
    this.boosts.creAutoMachine();
  }
  syncAutoWashing(): void {
    this.boosts.syncAutoWashing();
  }
  autoWashOverState(): void {
    this.boosts.autoWashOverState();
  }
  syncAutoClickCd(seconds: number): void {
    this.boosts.syncAutoClickCd(seconds);
  }
  syncDotterMulitiple(): void {
    this.boosts.syncDotterMulitiple();
  }
  syncMultipleState(): void {
    this.boosts.syncMultipleState();
  }
  syncMultipleCd(seconds: number): void {
    this.boosts.syncMultipleCd(seconds);
  }

  syncForceGuide(): void {
    this.guides.syncForceGuide();
  }
  gameUpgradeGuide(): void {
    this.guides.gameUpgradeGuide();
  }
  gameEmployLadyGuide(): void {
    this.guides.gameEmployLadyGuide();
  }
  gameChallengeGuide(): void {
    this.guides.gameChallengeGuide();
  }

  checkThirdBgState(): void {
    this.pages.checkThirdBgState();
  }
  syncPageViewBaseInfo(): void {
    this.pages.syncPageViewBaseInfo();
  }
  notifyEmployRedDot(notice: { type: number; display: boolean }): void {
    this.pages.notifyEmployRedDot(notice);
  }
  ladyEmployStateASync(): void {
    this.pages.ladyEmployStateASync();
  }
  changeLadyEmployStateAsync(): Promise<void> {
    return this.pages.changeLadyEmployStateAsync();
  }

  leftUISyncState(): void {
    this.columns.leftUISyncState();
  }
  rightUISyncState(): void {
    this.columns.rightUISyncState();
  }
  dawuwuSyncState(show: boolean): void {
    this.columns.dawuwuSyncState(show);
  }
  initMailMessageState(): void {
    this.notices.initMailMessageState();
  }
  checkMessage(state: string): void {
    this.notices.checkMessage(state);
  }
  syncTvState(): void {
    this.notices.syncTvState();
  }
  syncTaskBar(): void {
    this.notices.syncTaskBar();
  }

  readonly #heard: [event: string, call: (payload?: any) => void][] = [
    [EventController.GAME_UI_BIRD_UPDATE, this.checkMessage],
    [EventController.GAME_SKILL_CD_PER_SECOND_UPDATE, this.perSecondUpdate],
    [EventController.GAME_DATA_FULL_SCREEN_INFORM, this.fullScreenTreaBox],
    [EventController.GAME_REWARD_MULTIPLE_OVER_INFO, this.syncMultipleState],
    [EventController.GAME_DATA_LV_NICKNAME_UPDATE, this.syncCarGunState],
    [EventController.GAME_LOBBY_LADY_SHOW_UPDATE, this.noticeGameDataState],
    [EventController.GAME_LOBBY_GET_LADY_BACK_STATE, this.renderGameLobby],
    [EventController.GAME_AUTO_MACHINE_ITEM_OVER, this.autoWashOverState],
    [EventController.GAME_BACK_TO_LOBBY_STATE, this.backLobbyState],
    [EventController.GAME_DATA_PER_SECOND_EARNINGS, this.syncLadyPerSecRewardTip],
    [EventController.GAME_AUTO_WASHING_STATE, this.syncAutoWashing],
    [EventController.GAME_ACTIVATE_DRAG_STATE, this.syncPageViewBaseInfo],
    [EventController.GAME_HUD_TASKBAR_SHOW_INFORM, this.syncTaskBar],
    [EventController.GAME_DOTTER_DATA_SYNCHRO, this.syncDotterMulitiple],
    [EventController.GAME_LEAVE_FOR_LOBBY_STATE, this.leaveLobbyState],
    [EventController.GAME_LADY_EMPLOY_UPGRADE_STATE, this.ladyEmployStateASync],
    [EventController.GAME_RED_DOT_NOTIFY, this.notifyEmployRedDot],
    [EventController.GAME_HOME_HOUSE_UPDATE, this.decorateHouse],
  ];
}
