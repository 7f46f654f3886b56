import { app, type Label, type Node, Skeleton, stopTweens, tween } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { BaseUITip } from '#game/panels/BaseUITip';
import { UIManager } from '#game/panels/UIManager';
import { LayerType } from '#game/TypeManager';

interface TaskNotice {
  title: string;
  des: string;
  /** The player has tapped for it. */
  asked?: boolean;
}
const AWAY = 1000;
/** Seconds that the mark of a finished task stays, and until the next banner may come. */
const OVER = 1.5;
const AFTER_OVER = 2;

/** Over everything: the banner of the current task, and the mark of a finished one. */
export class UIHudPopupTip extends BaseUITip {
  taskBar!: Node;
  taskTitle!: Label;
  taskDes!: Label;
  taskOver!: Node;
  taskShowing = false;
  showingTaskOver = false;
  /** Waits until nothing lies over the view. */
  #next: TaskNotice | null = null;
  /** When the mark of the last finished task has gone. */
  #free = 0;
  #leaving = false;

  static getUrl(): string {
    return PanelDef.T_TaskTip;
  }
  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, this.showTaskBar, this);
    EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM, this.showTaskOver, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, this.showTaskBar, this);
    EventCenter.removeEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM, this.showTaskOver, this);
  }

  /** A banner is seen, or about to come. */
  get isTelling(): boolean {
    return this.taskShowing || !!this.#next;
  }
  showTaskBar(notice: TaskNotice): void {
    if (this.taskShowing) return;
    this.#next = notice;
    if (notice.asked) this.update();
  }
  #show({ title, des }: TaskNotice): void {
    this.#next = null;
    this.taskShowing = true;
    this.taskTitle.text = title;
    this.taskDes.text = des;
    stopTweens(this.taskBar);
    this.taskBar.active = true;
    this.taskBar.x = -AWAY;
    this.#leaving = false;
    tween(this.taskBar)
      .to(0.5, { x: 0 }, 'backOut')
      .delay(2)
      .call(() => this.#leave())
      .start();
  }
  /** It covers nothing that the player has opened. */
  override update(): void {
    if (this.taskShowing) {
      if (this.#popup && !this.#leaving) this.#leave();
    } else if (this.#next && !this.#popup && app.time >= this.#free && (this.#next.asked || !this.#toast))
      this.#show(this.#next);
  }
  /** What a task has to do with the cash that just came is told after the word about the cash. */
  get #toast(): boolean {
    return !!UIManager.Instance.getUIByName(PanelDef.TP_Tip)?.isTelling;
  }
  /** The dialogue box stands below the banner. */
  get #popup(): boolean {
    const popups = [...UIManager.Instance.uiClassList[LayerType.Popup].values()];
    return popups.some(({ node, PanelName }) => node.active && PanelName !== PanelDef.P_PlotInteract);
  }
  #leave(): void {
    this.#leaving = true;
    stopTweens(this.taskBar);
    tween(this.taskBar)
      .to(0.5, { x: AWAY }, 'backOut')
      .call(() => {
        this.taskBar.active = false;
        this.taskShowing = false;
      })
      .start();
  }
  showTaskOver(): void {
    this.showingTaskOver = true;
    this.#free = app.time + AFTER_OVER;
    this.taskOver.active = true;
    this.taskOver.get(Skeleton)?.play('go', false);
    const words = this.taskOver.child('words')!;
    stopTweens(words);
    words.scale = 0;
    tween(words).delay(0.12).to(0.3, { scale: 1 }, 'backOut').delay(0.75).to(0.2, { scale: 0 }, 'backIn').start();
    this.scheduleOnce(() => {
      this.taskOver.active = false;
      this.showingTaskOver = false;
    }, OVER);
  }
}
