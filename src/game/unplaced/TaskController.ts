import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { EventController } from '../events/EventController.ts';
import { LiveWidget } from '../widgets/LiveWidget.ts';

export enum CompareType {
  MoreThan = 0,
  LessThan = 1,
}

/** Its node is there from a task of the story on, or up to one. */
export class TaskController extends LiveWidget {
  targetTaskId = 1;
  compareType = CompareType.MoreThan;

  protected listeners() {
    return { [EventController.GAME_UI_TASK_UPDATE]: this.syncTask };
  }
  override onLoad(): void {
    super.onLoad();
    this.syncTask();
  }
  syncTask(): void {
    const { PlotTask } = PlotDataMgr.Instance;
    const { targetTaskId } = this;
    this.node.active = this.compareType === CompareType.MoreThan ? PlotTask >= targetTaskId : PlotTask <= targetTaskId;
  }
}
