import { Component, type Node } from '#engine';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { eEventNum, eOtherPlot } from '#game/tables/PlotTask';

export enum eTaskTipType {
  StepOne = 0,
  StepTwo = 1,
}

/** Points at a button until it has been pressed once at the right moment of the story. */
export class TaskFingerTip extends Component {
  taskType = eTaskTipType.StepOne;
  guideTip!: Node;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_SKILL_CD_PER_SECOND_UPDATE, this.perSecondUpdate, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_SKILL_CD_PER_SECOND_UPDATE, this.perSecondUpdate, this);
  }
  perSecondUpdate(): void {
    const plot = PlotDataMgr.Instance;
    const isTime =
      this.taskType === eTaskTipType.StepOne
        ? plot.CurrEvent === eEventNum.Task2_4
        : plot.getOtherStoryFinishedByType(eOtherPlot.other_1);
    this.guideTip.active = isTime && !plot.getTaskGuideFinishedByType(this.taskType);
  }
}
