import { type Node, perRun } from '#engine';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { PropertyDataMgr } from '../data/PropertyDataMgr.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { UIManager } from '../panels/UIManager.ts';
import { GameEvent } from '../platform/GameEvent.ts';
import {
  type ActivityEvent,
  eActivityEventType,
  eEventNum,
  eGotoType,
  eOtherPlot,
  type GuideStep,
  type PlotTask,
  PlotTaskInfo,
  type SceneMsg,
} from '../tables/PlotTask.ts';
import { MailManager } from './MailManager.ts';

export { eOtherPlot };

/** A button that a guide can point at. */
interface GuideButton {
  node: Node;
  guideStart(): void;
}

const nameOf = (path: string) => path.split('/')[2];
const HOME = nameOf(PanelDef.V_MainSceneHome);
const LAST_EVENT = PlotTaskInfo.at(-1)!.activityEvent.at(-1)!.id;

/**
 * Runs the main story: one event after another, each with a goal that other screens report. Task and event are saved at
 * every step. A dialogue that was interrupted begins anew with its event.
 */
export class PlotManager {
  static #instance = perRun(() => new PlotManager());
  static get Instance(): PlotManager {
    const manager = PlotManager.#instance.made();
    if (manager) return manager;
    const made = PlotManager.#instance.get();
    made.init();
    return made;
  }

  currPlotTask: PlotTask | null = null;
  currEvent: ActivityEvent | null = null;
  currMsg: SceneMsg | null = null;
  currPlotTalkId = 0;
  currGuide: GuideStep | null = null;
  /** A guide's button is highlighted. */
  isOnBtn = false;
  /** The view that the player is in. */
  intoSceneName = '';
  eventMap = new Map<number, ActivityEvent>();
  sceneMsgMap = new Map<number, SceneMsg>();
  guideMap = new Map<number, GuideStep>();
  unLockBtnNode = new Map<string, GuideButton>();

  init(): void {
    this.initData();
  }
  /** After the saved story was reset. */
  reSetGame(): void {
    this.initData();
  }

  /** Loads the saved task and event. They start when the player enters a scene or a goal is reported. */
  initData(): void {
    this.currPlotTask = this.currEvent = this.currMsg = this.currGuide = null;
    const { PlotTask, CurrEvent } = PlotDataMgr.Instance;
    if (PlotTask > PlotTaskInfo.length) return this.#showEndOfStory();
    const task = PlotTaskInfo[PlotTask - 1];
    const events = task.activityEvent;
    this.currPlotTask = task;
    this.eventMap = byId(events);
    this.sceneMsgMap = byId(task.sceneMsg);
    this.guideMap = byId(task.guide);
    const last = events[events.length - 1];
    const nearest = CurrEvent > last.id ? last : CurrEvent < events[0].id ? this.eventMap.get(task.startId) : null;
    this.currEvent = this.eventMap.get(CurrEvent) ?? nearest ?? null;
    if (!this.currEvent) this.#showEndOfStory();
  }
  #showEndOfStory(): void {
    UIHelp.showTip('后续情节尽情期待');
  }

  // ------------------------------------------------------------ reports of the rest of the game

  intoScene(name: string): void {
    this.intoSceneName = name;
    this.startPlotTask();
  }
  /** Ends the current event when it waits for just this. */
  completeActivity(value: number, type: eActivityEventType = eActivityEventType.event): void {
    const event = this.currEvent;
    if (!event || event.activityType !== type) return;
    const reached = type === eActivityEventType.money && value >= event.activity!;
    if (reached || (type === eActivityEventType.event && value === event.activity)) this.eventEndGotoType();
  }
  /** An item was put into the bag. */
  completeItem(): void {
    if (this.currEvent?.activityType !== eActivityEventType.item) return;
    if (this.intoSceneName === HOME) return this.eventEndGotoType();
    const tip = UIManager.Instance.showUI(PanelDef.P_PlotTip, false, (popup) => popup.setData(this.currEvent?.id));
    void tip.then(() => this.eventEndGotoType());
  }

  // ------------------------------------------------------------ events

  startPlotTask(): void {
    if (!this.currPlotTask) return;
    if (this.currGuide) this.activityGuide();
    else if (this.currMsg) this.activitySceneMsg();
    else this.activityEvent();
  }
  activityEvent(): void {
    const event = this.currEvent;
    if (event?.startType) this.gotoType(event.startType, event.startId);
    else if (this.isCompleteEvent()) this.eventEndGotoType();
  }
  isCompleteEvent(): boolean {
    const { activityType, activity = 0 } = this.currEvent ?? {};
    switch (activityType) {
      case eActivityEventType.money:
        return PlayerDataMgr.Instance.getGemCount() > activity;
      case eActivityEventType.mail:
        return MailManager.Instance.getMailReadById(activity);
      case eActivityEventType.exChange:
        PropertyDataMgr.Instance.setMysteriousManTableNumber(activity);
        return true;
      case eActivityEventType.item:
        this.completeItem();
        return false;
      default:
        return false;
    }
  }
  eventEndGotoType(): void {
    const event = this.currEvent;
    if (event?.endGotoType !== undefined) this.gotoType(event.endGotoType, event.endGotoId);
  }

  gotoType(kind: number, id?: number | string): void {
    switch (kind) {
      case eGotoType.over:
        return this.nextTask();
      case eGotoType.mail:
        MailManager.Instance.sendMail(id as number);
        return this.eventEndGotoType();
      case eGotoType.message:
        this.currMsg = this.sceneMsgMap.get(id as number) ?? null;
        this.currPlotTalkId = this.currMsg?.startTalkId ?? 0;
        return this.activitySceneMsg();
      case eGotoType.guide:
        this.currGuide = this.guideMap.get(id as number) ?? null;
        return this.activityGuide();
      case eGotoType.event:
        return this.#enterEvent(id as eEventNum);
      case eGotoType.toPanel:
        return this.#enterPanel(id as string);
    }
  }
  #enterEvent(id: eEventNum): void {
    const isNew = id > PlotDataMgr.Instance.CurrEvent;
    const rich = this.currEvent?.activityType === eActivityEventType.money;
    PlotDataMgr.Instance.setCurrEvent(id);
    this.currEvent = this.eventMap.get(id) ?? null;
    if (!this.currEvent) {
      if (isNew) EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM);
      return this.#showEndOfStory();
    }
    this.#reportProgress(id);
    // also after earning money: the banner then says what comes next
    if (id === this.currPlotTask?.startId || rich) this.showCurrTaskInfo();
    this.activityEvent();
  }
  #enterPanel(path: string): void {
    if (this.intoSceneName !== nameOf(path)) void UIManager.Instance.showUI(path, false);
    else if (this.currEvent?.activityType === eActivityEventType.null) this.eventEndGotoType();
  }
  #reportProgress(id: eEventNum): void {
    if (eEventNum[id]) GameEvent.sendEvent('storyline', { eventId: eEventNum[id] });
  }

  nextTask(): void {
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM);
    const next = PlotDataMgr.Instance.CurrEvent + 1;
    PlotDataMgr.Instance.setCurrEvent(next);
    this.#reportProgress(next);
    if (this.currPlotTask) PlotDataMgr.Instance.setPlotTask(this.currPlotTask.id + 1);
    this.initData();
    // `initData` has changed these, which the compiler can't see
    const { currPlotTask: task, currEvent: event } = this as PlotManager;
    if (!task || !event) return;
    if (event.id === task.startId) this.showCurrTaskInfo();
    this.startPlotTask();
    EventCenter.postEvent(EventController.GAME_UI_TASK_EVENT_UPDATE);
  }

  // ------------------------------------------------------------ talks

  activitySceneMsg(): void {
    if (this.currMsg && this.#isHere(this.currMsg.scene)) this.showSceneMsg();
  }
  /** Dialogues and guides of another scene wait until the player is there. */
  #isHere(scene?: string): boolean {
    return !scene || nameOf(scene) === this.intoSceneName;
  }
  showSceneMsg(): void {
    EventCenter.postEvent(EventController.GAME_UI_PLOT_TALK_EVENT_UPDATE);
    void UIManager.Instance.showUI(PanelDef.P_PlotInteract, false, (panel) => panel.setData(this.currPlotTalkId));
  }
  /** The player has read the line. */
  completeSceneMsg(): void {
    const message = this.currMsg;
    // while another panel opens, the dialogue box still shows the previous line
    if (!message || UIManager.Instance.requests.isAsked(PanelDef.P_PlotInteract)) return;
    if (this.currPlotTalkId < message.overTalkId) {
      this.currPlotTalkId++;
      return this.showSceneMsg();
    }
    UIManager.Instance.hideUI(PanelDef.P_PlotInteract);
    if (message.gotoType < 0) return this.nextTask();
    this.currMsg = null;
    this.gotoType(message.gotoType, message.gotoId);
  }

  // ------------------------------------------------------------ guides

  setAddUnLockBtn(button: GuideButton): void {
    this.unLockBtnNode.set(button.node.name, button);
  }
  activityGuide(): void {
    const guide = this.currGuide;
    if (!guide || this.isOnBtn || !this.#isHere(guide.scene)) return;
    const button = this.unLockBtnNode.get(guide.btn);
    if (!button) return;
    this.isOnBtn = true;
    UIManager.Instance.isGuide = true;
    button.guideStart();
  }
  completeGuide(buttonName: string): void {
    const guide = this.currGuide;
    if (guide?.btn !== buttonName) return;
    this.isOnBtn = false;
    if (this.currEvent?.activityType === eActivityEventType.item) return;
    UIManager.Instance.isGuide = false;
    this.currGuide = null;
    this.gotoType(guide.gotoType, guide.gotoId);
  }

  // ------------------------------------------------------------ main-line button and task banner

  /** False when the story has no scene to show now. */
  gotoPlotScene(): boolean {
    const { CurrEvent, getOtherStoryFinishedByType } = PlotDataMgr.Instance;
    if (CurrEvent >= eEventNum.Task7_1 && !getOtherStoryFinishedByType(eOtherPlot.other_2)) {
      void UIManager.Instance.showUI(PanelDef.V_plotGame_ZhuangXiu2, true);
      return true;
    }
    const event = this.currEvent;
    if (!event?.gotoType) return false;
    this.gotoType(event.gotoType, event.gotoId);
    return true;
  }
  showCurrTaskInfo(): void {
    const info = this.getPlotTaskInfo();
    if (!info) return this.#showEndOfStory();
    const banner = { title: `任务${info.id}`, des: info.content };
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, banner);
  }
  getPlotTaskInfo(): { id: number; title: string; content: string } | null {
    const task = this.currPlotTask;
    const told = PlotDataMgr.Instance.CurrEvent > LAST_EVENT;
    return task && this.currEvent && !told ? { id: task.id, title: '', content: task.taskInfo } : null;
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Runs once when the task banner closes. */
  taskPopCallBack: (() => void) | null = null;

  get CurrPlotTalkId(): number {
    return this.currPlotTalkId;
  }
  doTaskPopCallBack(): void {
    const callback = this.taskPopCallBack;
    this.taskPopCallBack = null;
    callback?.();
  }
}

const byId = <T extends { id: number }>(rows: T[]): Map<number, T> => new Map(rows.map((row) => [row.id, row]));
