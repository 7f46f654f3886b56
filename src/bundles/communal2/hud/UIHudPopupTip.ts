import { type Label, type Node, Skeleton, stopTweens, tween } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { appear } from '#game/motion/appear';
import { BaseUITip } from '#game/panels/BaseUITip';

interface TaskNotice {
  title: string;
  des: string;
}
const OFFSCREEN_X = 1000;
/** Seconds that the mark of a finished task stays, and until the next banner may come. */
const MARK_TIME = 1.5;
const BANNER_DELAY = 2;

/** Over everything: the banner of the current task, and the mark of a finished one. */
export class UIHudPopupTip extends BaseUITip {
  taskBar!: Node;
  taskTitle!: Label;
  taskDes!: Label;
  taskOver!: Node;
  taskShowing = false;
  showingTaskOver = false;

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, this.showTaskBar, this);
    EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM, this.showTaskOver, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, this.showTaskBar, this);
    EventCenter.removeEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM, this.showTaskOver, this);
  }

  async showTaskBar({ title, des }: TaskNotice): Promise<void> {
    if (this.showingTaskOver) await this.wait(BANNER_DELAY);
    if (this.taskShowing) return;
    this.taskShowing = true;
    this.taskTitle.text = title;
    this.taskDes.text = des;
    stopTweens(this.taskBar);
    this.taskBar.active = true;
    this.taskBar.x = -OFFSCREEN_X;
    tween(this.taskBar)
      .to(0.5, { x: 0 }, 'backOut')
      .delay(2)
      .to(0.5, { x: OFFSCREEN_X }, 'backOut')
      .call(() => {
        this.taskBar.active = false;
        this.taskShowing = false;
      })
      .start();
  }
  showTaskOver(): void {
    this.showingTaskOver = true;
    this.taskOver.active = true;
    this.taskOver.tryGet(Skeleton)?.play('go', false);
    appear(this.taskOver.child('words'), { delay: 0.12 }).delay(0.75).to(0.2, { scale: 0 }, 'backIn');
    this.after(MARK_TIME, () => {
      this.taskOver.active = false;
      this.showingTaskOver = false;
    });
  }
}
