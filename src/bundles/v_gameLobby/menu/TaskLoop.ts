import {
  app,
  Component,
  DESIGN,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  type Sprite,
  stopTweens,
  tween,
} from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { pointOut } from '#game/motion/shake';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';
import { GlobalGold } from '#game/widgets/GlobalGold';
import { WorldNodeMgr, WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { taskButton, taskPicture } from './taskPicture.ts';

const SHOWN = -150;
const AWAY = -1000;
const HEIGHT = -380;
/** Windows up to this height keep the bar at its usual place. */
const USUAL_WINDOW = 1400;
const MASK = 303;
const FIRST_TASK = 1;
/** Seconds between a claimed task and the next one. */
const PAUSE = 2;

/** The task bar: one small task after another. */
export class TaskLoop extends Component {
  taskLoop!: Node;
  taskLoopProgress!: ProgressBar;
  /** Its width is the progress. */
  taskLoopMask!: Node;
  taskLoopDes!: RichText;
  taskLoopProgressDes!: Label;
  /** Look of a task under way. */
  taskLoopType1!: Node;
  /** Look of a finished one. */
  taskLoopType2!: Node;
  taskClaimTouchNode!: Node;
  loopTaskGuide!: Node;
  icon!: Sprite;

  /** The bar is there or sliding in. A player who comes back at once turns it round. */
  taskLoopShowing = false;
  clicking = false;
  /** The task is paid, and the next one hasn't appeared yet. */
  #between = false;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, this.syncLoopTask, this);
    EventCenter.regisEvent(EventController.GAME_LOOP_TASK_FINISHED_STATE, this.syncLoopTaskProgress, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_NEW_DAYS_UPDATE, this.#renew, this);
    app.events.on('resize', this.#fit, this);
  }
  override onDestroy(): void {
    app.events.offTarget(this);
    EventCenter.removeEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, this.syncLoopTask, this);
    EventCenter.removeEvent(EventController.GAME_LOOP_TASK_FINISHED_STATE, this.syncLoopTaskProgress, this);
    EventCenter.removeEvent(EventController.GAME_MAIN_NEW_DAYS_UPDATE, this.#renew, this);
  }

  #fit(): void {
    const { visibleHeight, safeInsets } = app;
    const lower = visibleHeight > USUAL_WINDOW ? (visibleHeight - DESIGN.height) / 2 : 0;
    this.taskLoop.y = HEIGHT - lower + safeInsets.bottom;
  }
  syncLoopTask(show: boolean): void {
    if (show === this.taskLoopShowing) return;
    const { taskLoop } = this;
    const level = PlayerDataMgr.Instance.getPlayerLv();
    if (![...ConfigMgr.Instance.getCycleInfo().values()].some((task) => task.unlock <= level)) return;
    this.taskLoopShowing = show;
    this.#fit();
    if (show) this.refreshTaskLoopState();
    stopTweens(taskLoop);
    const x = show ? SHOWN : AWAY;
    tween(taskLoop).to(0.5, { x }, 'backOut').start();
  }

  /** A new day may have brought another task. A hidden bar is updated when it appears. */
  #renew(): void {
    if (this.taskLoopShowing && !this.#between) this.refreshTaskLoopState();
  }
  refreshTaskLoopState(): void {
    const plot = PlotDataMgr.Instance;
    if (plot.getCurTaskLoopId() === -1) plot.setCurTaskLoopId(FIRST_TASK);
    const current = ConfigMgr.Instance.getCycleInfoById(plot.getCurTaskLoopId());
    if (current && !TaskLoopManager.Instance.canBeDone(current, plot.getCurTaskLoopCount()))
      TaskLoopManager.Instance.setLoopTaskId();
    const id = plot.getCurTaskLoopId();
    const task = ConfigMgr.Instance.getCycleInfoById(id);
    if (!task) return console.error('循环任务不存在：', id);
    const count = plot.getCurTaskLoopCount();
    const progress = Math.min(1, count / task.key);
    this.taskLoopProgress.progress = progress;
    this.taskLoopMask.width = MASK * progress;
    this.taskLoopProgressDes.text = `${Math.min(count, task.key)}/${task.key}`;
    this.taskLoopDes.text = task.text.replace('X', ` <color=#FF0000>${task.key}</color> `);
    this.icon.picture = taskPicture(id);
    const done = count >= task.key;
    this.taskLoopType1.active = !done;
    this.taskLoopType2.active = this.taskClaimTouchNode.active = done;
    if (done) this.loopTaskGuide.active = !plot.getFirstTLGuideFinished();
  }

  /** A tap on an unfinished task shows where to do it. */
  showPlace(): void {
    const name = taskButton(PlotDataMgr.Instance.getCurTaskLoopId());
    const place = name && this.node.parent!.findDeep(name);
    if (place) pointOut(place);
  }

  syncLoopTaskProgress(id: number): void {
    const plot = PlotDataMgr.Instance;
    if (id !== plot.getCurTaskLoopId() || this.#between) return;
    plot.setCurTaskLoopCount();
    this.refreshTaskLoopState();
  }

  @clickSound()
  clickLoopTask(): void {
    if (!this.clicking) void this.#claim();
  }
  async #claim(): Promise<void> {
    const plot = PlotDataMgr.Instance;
    const task = ConfigMgr.Instance.getCycleInfoById(plot.getCurTaskLoopId());
    const reward = task && ConfigMgr.Instance.GetRewardById(task.reward);
    if (!reward) return;
    this.clicking = this.#between = true;
    plot.setFirstTLGuideFinished(true);
    this.loopTaskGuide.active = false;
    GameEvent.sendEvent('loopTaskClaimed');
    const cash = PlayerFormula.getClickOnceEarnings() * Number(reward.value);
    PlayerDataMgr.Instance.setGemCount(cash);
    // saved now: after a restart the paid task begins anew
    plot.setCurTaskLoopCount(0);
    UIHelp.showTip(`恭喜您获得${unitConversion(cash)}奖励`);
    void AudioManager.Instance.playCommunalSound('任务条');
    await this.#flyCoins();
    if (!this.isValid) return;
    this.syncLoopTask(false);
    TaskLoopManager.Instance.setLoopTaskId();
    this.#between = false;
    await this.wait(PAUSE);
    this.syncLoopTask(true);
    this.clicking = false;
  }
  async #flyCoins(): Promise<void> {
    const from = this.taskLoopType2.toWorld();
    const to = WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney);
    const coins = this.node.add(new GlobalGold());
    await coins.goldCoinFlying(from, to);
    coins.destroy();
  }
}
