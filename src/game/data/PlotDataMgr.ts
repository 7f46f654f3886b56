import { listOf, mapOf } from '../common/collections.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { eEventNum, PlotTaskInfo } from '../tables/PlotTask.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';
import { PlayerDataMgr } from './PlayerDataMgr.ts';

export enum eSSRPlot {
  one = 0,
}

export class PlotData {
  mainPlot = 1;
  plotTask = 1;
  currEvent = 1;
  completeEvent = listOf(0);
  refreshZhahuopu = listOf(0);
  taskGuideFinished = mapOf(false);
  otherStoryFinished = mapOf(false);
  /** −1 before the first loop task. */
  curLoopTaskId = -1;
  curLoopTaskFinishCount = 0;
  /** Loop tasks already drawn in this round. */
  loopTaskList = listOf(0);
  firstTLGuideFinished = false;
  ssrPlotFinishList = mapOf(false);
}

export class PlotDataMgr extends DataManagerBase<PlotData> {
  static get Instance(): PlotDataMgr {
    return managerOf(PlotDataMgr);
  }
  constructor() {
    super(PlotData);
  }
  override init(): void {
    super.init();
    const { data } = this;
    // these numbers are keys of the story's data
    for (const field of ['mainPlot', 'plotTask', 'currEvent'] as const)
      data[field] = Math.max(1, Math.floor(data[field]));
    // the task follows from the event, in case the program ended before the task was saved
    const begun = PlotTaskInfo.filter(({ activityEvent }) => activityEvent[0].id <= data.currEvent);
    data.plotTask = Math.max(data.plotTask, begun.length);
    // the story waits for the first car, which comes only while the first visit isn't over
    if (data.plotTask === 1 && data.currEvent <= eEventNum.Task1_3)
      PlayerDataMgr.Instance.data.firstPlotLadyCompleted = true;
    if (!ConfigMgr.Instance.getCycleInfoById(data.curLoopTaskId)) data.curLoopTaskId = -1;
    data.curLoopTaskFinishCount = Math.max(0, data.curLoopTaskFinishCount);
  }
  get PlotTask(): number {
    return this.data.plotTask;
  }
  get CurrEvent(): number {
    return this.data.currEvent;
  }
  setPlotTask = this.setter('plotTask');
  setCurrEvent = this.setter('currEvent');

  getTaskGuideFinishedByType = this.entryGetter('taskGuideFinished', false);
  setTaskGuideFinishedState = this.entrySetter('taskGuideFinished');
  getOtherStoryFinishedByType = this.entryGetter('otherStoryFinished', false);
  setOtherStoryFinishedState = this.entrySetter('otherStoryFinished');
  getSSRPlotFinishList = this.entryGetter('ssrPlotFinishList', false);
  setSSRPlotFinishList = this.entrySetter('ssrPlotFinishList');

  getCurTaskLoopId = this.getter('curLoopTaskId');
  setCurTaskLoopId = this.setter('curLoopTaskId');
  getCurTaskLoopCount = this.getter('curLoopTaskFinishCount');
  /** 0 starts counting anew. */
  setCurTaskLoopCount(done = 1): void {
    this.store('curLoopTaskFinishCount', done === 0 ? 0 : this.data.curLoopTaskFinishCount + done);
  }
  getTaskLoopList = this.getter('loopTaskList');
  /** Without an id the round begins anew. */
  setTaskLoopList(id = -1): void {
    this.store('loopTaskList', id === -1 ? [] : [...this.data.loopTaskList, id]);
  }
  getFirstTLGuideFinished = this.getter('firstTLGuideFinished');
  setFirstTLGuideFinished = this.setter('firstTLGuideFinished');

  // ------------------------------------------------------------ no screen uses these at present

  get MainPlot(): number {
    return this.data.mainPlot;
  }
  setMainPlot = this.setter('mainPlot');

  getCompleteEventById = (id: number) => this.data.completeEvent.includes(id);
  setCompleteEvent = (id: number) => this.#addOnce('completeEvent', id);
  getRefreshZhahuopu = (mark: number) => this.data.refreshZhahuopu.includes(mark);
  setRefreshZhahuopu = (mark: number) => this.#addOnce('refreshZhahuopu', mark);
  #addOnce(field: 'completeEvent' | 'refreshZhahuopu', id: number): void {
    this.store(field, [...new Set([...this.data[field], id])]);
  }
}
