import { Component, type Label, type Node, type ProgressBar } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';

/** The bar that runs empty while a tool works, also when the player is elsewhere. */
export class ToolCd extends Component {
  progressBar!: ProgressBar;
  cdLabel!: Label;
  /** Hidden while the bar runs. */
  plain: Node | null = null;
  /** Seconds. */
  gameCD = 60;
  /** 0 while nothing runs. */
  cdStart = 0;
  callback: (() => void) | null = null;
  /** Seconds left. */
  startTime = 0;
  deltaTime = 0;

  get isCDing(): boolean {
    return this.cdStart > 0;
  }
  override onLoad(): void {
    this.reset();
    EventCenter.regisEvent(EventController.GAME_SKILL_CD_PER_SECOND_UPDATE, this.issueUpdate, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }

  setData(callback: () => void): void {
    this.reset();
    this.callback = callback;
    if (this.isCDing) return;
    this.cdStart = this.gameCD;
    this.#show(true);
  }
  reset(): void {
    this.progressBar.progress = 0;
    this.deltaTime = 0;
    this.startTime = this.gameCD;
    this.cdLabel.text = String(this.gameCD);
    this.#show(false);
  }
  #show(on: boolean): void {
    this.cdLabel.node.active = this.progressBar.node.active = on;
    if (this.plain) this.plain.active = !on;
  }

  issueUpdate(dt: number): void {
    if (!this.isCDing) return;
    if (this.startTime < 1) this.#end();
    else this.progressBar.progress = this.startTime / this.gameCD;
    this.deltaTime += dt;
    if (this.deltaTime < 1) return;
    this.deltaTime = 0;
    this.updateTime();
  }
  updateTime(): void {
    this.startTime--;
    this.cdLabel.text = String(this.startTime);
    if (this.startTime <= 0) this.cdLabel.node.active = false;
  }
  #end(): void {
    this.progressBar.progress = 0;
    this.cdStart = 0;
    this.cdLabel.text = '0';
    this.#show(false);
    this.callback?.();
  }
}

export class JiSuKanKanCd extends ToolCd {}
export class FuFuBaoJiCd extends ToolCd {}
export class ZiDongKanShuCd extends ToolCd {
  override gameCD = 120;
}
