import { app, assets, type Component, type Label, type Node, type ProgressBar, Sprite } from '#engine';
import { askForVideo, videoComesFirst, videoPending } from '#game/actions/videos';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { celebrate } from '#game/kit/jackpot';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { stepName } from '#game/sound/RisingSound';
import { Crane } from './Crane.ts';
import { CarPartTypeScores } from './carParts.ts';
import { art, BRIM, HANGING, HEAD, WIDEST } from './places.ts';
import { lyingParts, sweepAway, TOOL_NAMES, TOOLS, type ToolName } from './tools.ts';

const STAMINA = 6;
/** Seconds a part may lie above the brim. */
const PATIENCE = 2;
const WARNING = 0.7;
/** The tier that wins level 1. Each level asks for the next one, up to the golden car. */
const FIRST_GOAL = 7;
/** Seconds before a popup covers the part that has won the level. */
const WIN_DELAY = 1.2;
/** Free room below the brim when the player continues after a full bin. */
const HEADROOM = 330;
/** The run waits while one of these popups is open, or about to open. */
const POPUPS = [PanelDef.P_APFGamePause, PanelDef.P_APFGameWin, PanelDef.P_APFGameLottery, PanelDef.P_APFGameFail];

/** The scene as its parts see it: a component, for its timers, with only the members that a part names. */
export type Factory<Names extends keyof MiniGameAPF> = Component & Pick<MiniGameAPF, Names>;

/** Parts fall into a bin, and equal ones become something larger, up to a golden car. */
export class MiniGameAPF extends BaseUIView {
  staminaLabel!: Label;
  scoreLabel!: Label;
  sdcToolNode!: Node;
  zdToolNode!: Node;
  xpcToolNode!: Node;
  gameProgress!: ProgressBar;
  uiTop!: Node;
  uiRight!: Node;
  rewards!: Node;
  guideLine!: Node;
  touchContent!: Node;
  startPoint!: Node;
  colliderWarehouse!: Node;
  craneNode!: Node;
  brim!: Node;
  hint!: Node;
  /** All tiers in a row; dark until they are reached. */
  tiers!: Node;

  curGameScore = 0;
  curGameLevel = 1;
  /** For how long a part has been lying above the brim, while the player could make room. */
  #full = 0;
  /** The part that has won a level was admired, and its popup is due. */
  #isWinDue = false;

  readonly crane = new Crane(this);

  get cancelPromise(): boolean {
    return !this.isValid;
  }
  /** Half of the bin's width. */
  get gameWeight(): number {
    return Math.min(app.visibleWidth / 2, WIDEST);
  }

  override onLoad(): void {
    super.onLoad();
    GlobalData.SynthesisHighestCarPart = 1;
    GlobalData.SynthesisCarParting = false;
    // no part falls without picture
    void assets.preload(art('part/'));
    this.#fit();
    app.events.on('resize', this.#fit, this);
    this.crane.listen();
    EventCenter.regisEvent(EventController.GAME_APF_SCORE_ONTICE, this.addScore, this);
    for (const name of TOOL_NAMES) EventCenter.regisEvent(TOOLS[name].event, this.#markVideos, this);
  }
  override onDestroy(): void {
    GlobalData.SynthesisCarParting = false;
    app.events.offTarget(this);
    EventCenter.removeEventWithStarget(this);
    for (const popup of POPUPS) UIManager.Instance.closeUI(popup);
  }
  #fit(): void {
    this.uiTop.y = app.visibleHeight / 2 - HEAD - app.safeInsets.top;
    this.brim.y = this.uiTop.y + HANGING + BRIM;
    this.uiRight.x = this.gameWeight - 75;
    this.rewards.x = 170 - this.gameWeight;
    this.crane.fit();
  }
  override onShow(): void {
    super.onShow();
    this.restartGameAPF();
  }

  /** Prepares a new visit. Parts, score and the held part stay. */
  restartGameAPF(): void {
    this.staminaLabel.text = `${GameDataMgr.Instance.getAPFStaminaState()}/${STAMINA}`;
    this.#markVideos();
    this.gameProgress.progress = 1;
    this.addScore(0);
    this.guideLine.active = false;
    void this.crane.bringPart();
  }
  #markVideos(): void {
    const nodes = [this.sdcToolNode, this.zdToolNode, this.xpcToolNode];
    for (const [i, name] of TOOL_NAMES.entries()) {
      const forVideo = TOOLS[name].count() < 1;
      nodes[i].child('video').active = forVideo;
      nodes[i].child('redDot').active = !forVideo;
    }
  }

  // ------------------------------------------------------------ the bin

  addScore(score: number): void {
    this.curGameScore += score;
    this.scoreLabel.text = `${this.curGameScore}`;
    for (const popup of [PanelDef.P_APFGameFail, PanelDef.P_APFGameWin] as const)
      UIManager.Instance.getUIByName(popup)?.showScore(this.curGameScore);
    for (const [i, tier] of this.tiers.children.entries())
      tier.get(Sprite).node.color = i < GlobalData.SynthesisHighestCarPart ? 0xffffff : 0x1c1440;
    if (!score) return;
    const tier = CarPartTypeScores.indexOf(score) + 1;
    void this.playSound('合成');
    void AudioManager.Instance.playCommunalSound(stepName(tier - 1));
    pulse(this.scoreLabel.node, 1.25);
    if (tier + 1 >= this.#goal) this.#winLevel(tier + 1);
  }

  get #goal(): number {
    return Math.min(FIRST_GOAL + this.curGameLevel - 1, CarPartTypeScores.length);
  }

  override update(dt: number): void {
    const { Instance: panels } = UIManager;
    const isFull = lyingParts(this.colliderWarehouse).some(({ node }) => node.y > this.brim.y);
    // the player may make room while the popup loads
    if (!isFull && panels.requests.isAsked(PanelDef.P_APFGameFail)) panels.closeUI(PanelDef.P_APFGameFail);
    const isPaused = videoPending() || POPUPS.some((popup) => panels.showsSoon(popup));
    this.#full = isFull && !isPaused ? this.#full + dt : 0;
    this.brim.opacity = this.#full > WARNING ? 160 + 95 * Math.sin(this.#full * 14) : 70;
    if (isPaused) return;
    if (this.#isWinDue) this.#showWin();
    else if (this.#full >= PATIENCE) this.#fail();
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'pause' | 'lottery' | ToolName): void {
    if (name === 'pause') this.#pause();
    else if (name === 'lottery') void UIManager.Instance.showUI(PanelDef.P_APFGameLottery);
    else this.#use(name);
  }

  #use(name: ToolName): void {
    const { plan, count, add, video } = TOOLS[name];
    if (videoComesFirst()) return;
    const action = plan(this.colliderWarehouse);
    if (!action) return UIHelp.showTip('现在用不上，再放些零件吧');
    if (count() > 0) {
      add(-1);
      return this.#apply(name, action);
    }
    askForVideo(video, () => {
      // the parts may have moved since
      const now = this.cancelPromise ? null : plan(this.colliderWarehouse);
      if (now) this.#apply(name, now);
      else add(1);
    });
  }
  #apply(name: ToolName, action: () => void): void {
    const { sound, message } = TOOLS[name];
    action();
    void this.playSound(sound);
    UIHelp.showTip(message);
  }

  #pause(): void {
    void UIManager.Instance.showUI(PanelDef.P_APFGamePause, false, (popup) =>
      popup.setData((choice) => {
        if (choice === 'backLobby') this.#leave();
        else if (choice === 'restart') this.#restart();
      }),
    );
  }
  /** The machine starts anew with a jolt, which may bring parts together. */
  #restart(): void {
    GameDataMgr.Instance.setAPFStaminaState(-1);
    this.restartGameAPF();
    for (const part of lyingParts(this.colliderWarehouse)) part.hop(420);
    sparkle(this.staminaLabel.node);
    void this.playSound('重启');
  }
  #fail(): void {
    void UIManager.Instance.showUI(PanelDef.P_APFGameFail, false, (popup) =>
      popup.setData(this.curGameScore, (choice) => (choice === 'relive' ? this.#relive() : this.#leave())),
    );
  }
  #relive(): void {
    this.#full = 0; // the best part, which stays, has yet to fall
    const edge = this.brim.y - HEADROOM;
    const [, ...others] = lyingParts(this.colliderWarehouse);
    sweepAway(
      this.colliderWarehouse,
      others.filter(({ node }) => node.y > edge),
    );
    this.restartGameAPF();
  }
  /** Shows the new part before the popup covers it. */
  #winLevel(tier: number): void {
    this.curGameLevel++;
    const made = lyingParts(this.colliderWarehouse).find((part) => part.curCarPart === tier - 1);
    if (made) celebrate(this.node, made.node);
    this.#full = 0; // the run can't be lost meanwhile
    this.after(WIN_DELAY, this.#endWait);
  }
  /** One function for all: a part that wins the next level meanwhile begins the wait anew. */
  #endWait = () => {
    this.#isWinDue = true;
  };
  #showWin(): void {
    void UIManager.Instance.showUI(PanelDef.P_APFGameWin, false, (popup) => {
      this.#isWinDue = false;
      popup.setData(this.curGameLevel - 1, this.curGameScore, GlobalData.SynthesisHighestCarPart, () => {
        // a golden car makes room for the next one
        const cars = lyingParts(this.colliderWarehouse).filter((part) => part.isLast);
        sweepAway(this.colliderWarehouse, cars);
        this.restartGameAPF();
      });
    });
  }
  #leave(): void {
    this.backToLobby();
    // there is no lobby yet if the program started with this game
    if (!UIManager.Instance.getUIByName(PanelDef.V_GameLobby))
      void UIManager.Instance.showUI(PanelDef.V_GameLobby, true);
  }
}
