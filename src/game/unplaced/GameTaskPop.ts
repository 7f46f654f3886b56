import { Component, type Label, type Node, type RichText, stopTweens, tween } from '#engine';
import { UIManager } from '../panels/UIManager.ts';
import { PlotManager } from '../plot/PlotManager.ts';
import { clickSound } from '../sound/clickSound.ts';

interface TaskCard {
  id: number;
  title: string;
  content: string;
}
const OUT = 587;
const SECONDS = 5;

/** A card that slides in with a new task and goes by itself. */
export class GameTaskPop extends Component {
  taskBtn!: Node;
  taskAnim!: Node;
  taskId!: Label;
  taskTitle!: Label;
  taskContent!: RichText;
  leaveBtn!: Node;
  frameNode!: Node;
  /** Takes all touches while the card is out. */
  backRange!: Node;
  tipCd!: Label;
  countdown = SECONDS;
  /** Panel that "go there" opens. */
  leaveTarget = '';
  #showing = false;
  #isOut = false;

  setData({ id, title, content }: TaskCard): void {
    if (this.#showing) return;
    this.taskId.text = `任务${id}`;
    this.taskTitle.text = title;
    this.taskContent.text = content;
    this.#show();
  }
  #show(): void {
    this.endTimers();
    stopTweens(this.frameNode);
    this.#showing = true;
    this.#isOut = false;
    this.taskBtn.opacity = 0;
    this.backRange.active = true;
    let slide = tween(this.frameNode).to(0.2, { x: OUT });
    for (const x of [610, OUT, 610, OUT]) slide = slide.to(0.05, { x }, 'sineInOut');
    slide.call(() => this.#count()).start();
  }
  #count(): void {
    this.#isOut = true;
    this.countdown = SECONDS;
    this.tipCd.text = `${SECONDS}`;
    this.every(1, () => (this.tipCd.text = `${--this.countdown}`), { times: SECONDS - 1 });
    this.after(SECONDS, () => this.#slideOut());
  }
  #slideOut(then: () => void = () => this.#close()): void {
    this.endTimers();
    this.#isOut = false;
    stopTweens(this.frameNode);
    tween(this.frameNode).to(0.2, { x: 0 }).call(then).start();
  }
  #close(): void {
    this.backRange.active = false;
    this.#showing = false;
    this.taskBtn.opacity = 255;
    PlotManager.Instance.doTaskPopCallBack();
  }

  @clickSound()
  click(_event: unknown, key: 'back' | 'LeaveForScene'): void {
    if (key === 'back' && this.#isOut) this.#slideOut();
    if (key !== 'LeaveForScene' || !this.#showing) return;
    this.#slideOut(() => {});
    this.#close();
    if (this.leaveTarget) void UIManager.Instance.showUI(this.leaveTarget, true);
  }
}
