import { app, type Component, type Label, type Node, type PageView, type Prefab, type TouchEvent } from '#engine';
import { GameStep, GameStorage } from '#game/data/GameStorage';
import { GlobalData } from '#game/data/GlobalData';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import type { KnownEvent, PayloadArgs } from '#game/events/Payloads';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { BUNDLE, SOUNDS } from './constants.ts';
import { ChestHall } from './hall/ChestHall.ts';
import { FirstVisit } from './hall/FirstVisit.ts';
import { fillPools } from './hall/fillPools.ts';
import { Garage } from './hall/Garage.ts';
import { IdlePrompt } from './hall/IdlePrompt.ts';
import { IncomeTips } from './hall/IncomeTips.ts';
import { LadyPages } from './hall/LadyPages.ts';
import { LadyTalk } from './hall/LadyTalk.ts';
import { RenovationShow } from './hall/RenovationShow.ts';
import { Robot } from './hall/Robot.ts';
import { WashLoop } from './hall/WashLoop.ts';
import { WaterSpray } from './hall/WaterSpray.ts';
import { Boosts } from './menu/Boosts.ts';
import { Guides } from './menu/Guides.ts';
import { MenuClicks, type MenuKey } from './menu/MenuClicks.ts';
import { Notices } from './menu/Notices.ts';
import { SideColumns } from './menu/SideColumns.ts';
import { WayBack } from './menu/WayBack.ts';

const MUSIC: Record<string, string> = { bgm: 'bgm', auto: '欢快舞曲', wash: '节奏' };

/** The lobby as its parts see it: a component, for its node and timers, with only the members that a part names. */
export type Lobby<Names extends keyof GameLobby> = Component & Pick<GameLobby, Names>;

/** The home screen: the car wash with everything round it. It stays alive behind other views. */
export class GameLobby extends BaseUIView {
  // ------------------------------------------------------------ nodes

  pageView!: PageView;
  get pageContent(): Node {
    return this.pageView.content;
  }
  /** The walls of the three rooms; every tap of the hall lands on one of them. */
  touchBg!: Node;
  touchBg2!: Node;
  touchBg3!: Node;
  /** The ladies of the first and of the second room. */
  washHall!: Node;
  lounge!: Node;
  ladyTipView!: Node;
  tvNode!: Node;

  carGarage!: Node;
  /** Where a new car comes in. */
  carShowPos!: Node;
  waterGun!: Node;
  foamGarage!: Node;
  sewageReservoirGarage!: Node;
  watetStains!: Node;
  acoustics!: Node;
  autoMachine!: Node;
  autoCLickCd!: Label;

  treaboxHall!: Node;
  treasureChestsGray!: Node;
  treasurnChestsPref!: Prefab;
  progressBar!: Node;

  uiList!: Node;
  leftUI!: Node;
  rightUI!: Node;
  bottomUI!: Node;
  autoBtn!: Node;
  dotterMulitipleLabel!: Label;
  dotterMulitipleVideo!: Node;
  multipleNode!: Node;
  phoneNode!: Node;
  /** Pictures of the phone button; the first is the one without a message. */
  phoneSprite = [`${BUNDLE}/texture/menu/phone`];
  taskTipNode!: Node;
  daWuWuNode!: Node;

  plotLady!: Node;
  /** The hand of the first visit, and the one that invites later. */
  guideSpine!: Node;
  leavePrompt!: Node;
  upgradeGuide!: Node;
  ladyGuide!: Node;
  challengeGuide!: Node;
  decorateNode!: Node;
  leaveMask!: Node;

  // ------------------------------------------------------------ state of this run

  /** The hall is set up. */
  instFinished = false;
  /** The player is here. While he isn't, a mask lies over the hall. */
  get inGameLobby(): boolean {
    return !this.leaveMask.active;
  }
  set inGameLobby(here: boolean) {
    this.leaveMask.active = !here;
  }
  /** The player stands in the hall, free to wash. */
  get isFreeToWash(): boolean {
    return this.inGameLobby && this.isInFront && this.pageView.index === 0;
  }
  /** The side columns have been revealed. */
  get notNewStep(): boolean {
    return PlayerDataMgr.Instance.getFinishLRUIState();
  }

  // ------------------------------------------------------------ the parts, and which others they use

  readonly garage = new Garage(this);
  readonly water = new WaterSpray(this, this.garage);
  readonly robot = new Robot(this, this.garage, this.water);
  readonly wash = new WashLoop(this, this.water, this.robot);
  readonly prompt = new IdlePrompt(this);
  readonly chests = new ChestHall(this);
  readonly firstVisit = new FirstVisit(this, this.garage);
  readonly incomeTips = new IncomeTips(this);
  readonly talk = new LadyTalk(this);
  readonly pages = new LadyPages(this);
  readonly columns = new SideColumns(this);
  readonly renovation = new RenovationShow(this, this.columns);
  readonly boosts = new Boosts(this);
  readonly guides = new Guides(this);
  readonly menu = new MenuClicks(this, this.boosts, this.guides);
  readonly notices = new Notices(this);
  readonly wayBack = new WayBack(this, this.guides);

  // ------------------------------------------------------------ coming and going

  override onLoad(): void {
    super.onLoad();
    PlayerDataMgr.Instance.setEmployUpgradeTimeDalte(GlobalData.EmployUpgradeTime);
    GameStorage.Instance.setGameStep(GameStep.Lobby);
    void UIManager.Instance.showUI(PanelDef.T_TaskTip, false);
    GameEvent.sendFirst('enter_gameLobby');
    this.#draw();
    for (const ground of [this.touchBg, this.touchBg2, this.touchBg3]) {
      ground.on('touch-start', this.onTouchStart, this);
      ground.on('touch-end', this.onTouchEnd, this);
      ground.on('touch-cancel', this.onTouchEnd, this);
    }
    this.#listen();
    app.events.on('resize', () => this.columns.place(), this);
    fillPools();
  }
  #draw(): void {
    this.boosts.syncDotterMulitiple();
    this.boosts.syncMultipleState();
    this.syncAfterWashCar(false);
    this.chests.restore();
    // saved auto-wash time goes on
    PlayerDataMgr.Instance.setPlayerAutoClickTime(0);
    this.pageView.turnTo(0, 0);
  }
  /** Also while another view hides the lobby. */
  #listen(): void {
    const hear = <Name extends string>(name: KnownEvent<Name>, answer: (...carried: PayloadArgs<Name>) => unknown) =>
      EventCenter.regisEvent(name, answer, this);
    const { boosts, chests, firstVisit, garage, incomeTips, notices, pages, renovation, robot, talk } = this;
    hear(EventController.GAME_BACK_TO_LOBBY_STATE, () => this.backLobbyState());
    hear(EventController.GAME_LEAVE_FOR_LOBBY_STATE, () => this.leaveLobbyState());
    hear(EventController.GAME_LOBBY_GET_LADY_BACK_STATE, () => this.renderGameLobby());
    hear(EventController.GAME_LOBBY_LADY_SHOW_UPDATE, (show) => firstVisit.noticeGameDataState(show));
    hear(EventController.GAME_DATA_LV_NICKNAME_UPDATE, () => garage.syncCarGunState());
    hear(EventController.GAME_DATA_FULL_SCREEN_INFORM, () => chests.fullScreenTreaBox());
    hear(EventController.GAME_HOME_HOUSE_UPDATE, () => {
      pages.turnHome(); // to what is renovated
      void renovation.decorateHouse();
    });
    hear(EventController.GAME_DATA_PER_SECOND_EARNINGS, () => incomeTips.syncLadyPerSecRewardTip());
    hear(EventController.GAME_SKILL_CD_PER_SECOND_UPDATE, (dt) => this.perSecondUpdate(dt));
    hear(EventController.GAME_AUTO_WASHING_STATE, () => {
      pages.turnHome(); // to where the robot works
      robot.syncAutoWashing();
    });
    hear(EventController.GAME_AUTO_MACHINE_ITEM_OVER, () => robot.autoWashOverState());
    hear(EventController.GAME_DOTTER_DATA_SYNCHRO, () => boosts.syncDotterMulitiple());
    hear(EventController.GAME_REWARD_MULTIPLE_OVER_INFO, () => boosts.syncMultipleState());
    hear(EventController.GAME_ACTIVATE_DRAG_STATE, () => pages.syncPageViewBaseInfo());
    hear(EventController.GAME_RED_DOT_NOTIFY, (notice) => talk.notifyEmployRedDot(notice));
    hear(EventController.GAME_LADY_EMPLOY_UPGRADE_STATE, () => talk.ladyEmployStateASync());
    hear(EventController.GAME_UI_BIRD_UPDATE, (state) => notices.checkMessage(state));
    hear(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, () => notices.syncTaskBar());
  }

  override onShow(): void {
    super.onShow(1);
    this.columns.place();
    this.#catchUp();
    this.renderGameLobby();
    this.columns.dawuwuSyncState(false);
    const revealed = this.notNewStep;
    this.after(1, () => {
      // in case the player left before the columns appeared
      this.columns.reveal();
      if (revealed) EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, true);
      if (this.notNewStep) this.columns.dawuwuSyncState(true);
    });
  }

  /** Updates what may have changed while the player was elsewhere. */
  #catchUp(): void {
    this.notices.initMailMessageState();
    this.notices.syncTvState();
    this.pages.checkThirdBgState();
    this.pages.syncPageViewBaseInfo();
    this.playOwnMusic();
  }

  override onDestroy(): void {
    super.onDestroy?.();
    EventCenter.removeEventWithStarget(this);
    app.events.offTarget(this);
  }

  override update(dt: number): void {
    this.wash.update(dt);
    this.prompt.update(dt);
    this.firstVisit.update(dt);
    this.robot.moveRobot(dt);
    this.wayBack.update(dt);
    this.talk.update();
    this.pages.update();
  }
  /** Each frame, also while another view hides the lobby. */
  perSecondUpdate(dt: number): void {
    if (!this.instFinished) return;
    this.robot.work(dt);
    if (GlobalData.RewardMultiple > 1) this.boosts.syncMultipleCd(PlayerDataMgr.Instance.getPlayerMulitipleTime());
  }

  renderGameLobby(): void {
    const player = PlayerDataMgr.Instance;
    const wasFirst = GlobalData.FirstEnterLobby;
    GlobalData.FirstEnterLobby = player.getFirstPlotLadyCompleted();
    if (GlobalData.FirstEnterLobby) {
      this.uiList.active = false;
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
    void this.garage.syncCarGunState();
    this.instFinished = true;
    this.guideSpine.active = false;
    if (upgraded) this.guides.syncForceGuide();
    else this.after(0.5, () => this.guides.syncForceGuide());
  }

  /** Another view opens. */
  leaveLobbyState(): void {
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, false);
    AudioManager.Instance.stopBgm();
    this.inGameLobby = false;
  }
  backLobbyState(): void {
    // a closing view also shows the lobby, which schedules the same call: it still runs once
    this.after(1, this.tellStory);
    this.inGameLobby = true;
    this.#catchUp();
    void this.garage.tidy();
    const revealed = this.notNewStep;
    this.columns.reveal();
    const upgraded = PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(1);
    if (upgraded && HaremDataMgr.Instance.getSecretaryListStateById(1) > 0) this.guides.syncForceGuide();
    if (revealed) EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, true);
  }

  override click(event: { target: Node }, key: MenuKey): void {
    this.menu.click(event, key);
  }

  // ------------------------------------------------------------ washing

  onTouchStart(event: TouchEvent): void {
    // every press may begin a swipe: measured from an older press, a tap elsewhere would turn the page
    this.pages.onTouchStart(event);
    this.wash.onTouchStart(event);
  }
  onTouchEnd(event: TouchEvent): void {
    this.wash.onTouchEnd();
    this.prompt.onTouchEnd();
    this.pages.onTouchEnd(event);
    this.talk.onTouchEnd();
  }
  /** Each wash, by hand or by robot, brings the next chest nearer and cleans the car. */
  countWash(): void {
    const { chests, garage } = this;
    chests.clickCount++;
    chests.syncProgressReward();
    if (!garage.canBeWashed) return;
    void garage.syncCarWashState();
    if (GlobalData.FirstEnterLobby) this.firstVisit.washed();
  }

  // ------------------------------------------------------------ music and sounds

  /** The hall's usual music, outside the quick washing. */
  playOwnMusic(): void {
    this.playGameLobbyBgm(this.robot.playingAutoWashBgm ? 'auto' : 'bgm');
  }
  playGameLobbyBgm(kind: string): void {
    if (Object.hasOwn(MUSIC, kind)) void AudioManager.Instance.playBgm(MUSIC[kind], BUNDLE);
  }
  /** For events in the hall. If the player is elsewhere, the music there goes on. */
  changeMusic(kind: string): void {
    this.syncAfterWashCar(kind !== 'bgm');
    const { bgmName } = AudioManager.Instance;
    const isOthers = bgmName && !Object.values(MUSIC).includes(bgmName);
    if (this.inGameLobby && !isOthers) this.playGameLobbyBgm(kind);
  }
  /** Plays a sound if the player is in the hall. Behind other scenes the robot works on, unheard. */
  playInHall(name: string): void {
    const isSeen = this.node.parent?.drawn; // layers behind a scene aren't drawn
    if (this.inGameLobby && isSeen) AudioManager.Instance.playSound(name, SOUNDS);
  }
  /** Sound box and water stains show while the quick music plays. */
  syncAfterWashCar(on: boolean): void {
    this.acoustics.active = this.watetStains.active = on;
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Cars come from the pool. */
  carWashPref: Prefab | null = null;
  get onGameLobby(): boolean {
    return this.inGameLobby;
  }
  /** The view is destroyed. */
  get cancelPromise(): boolean {
    return !this.isValid;
  }
}
