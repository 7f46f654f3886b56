import { app, Component, type Label } from '#engine';
import { GameUtils } from '../actions/GameUtils.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventDefine } from '../events/EventDefine.ts';

/** Counts down to the moment at which stamina is full; empty when there is nothing to wait for. */
export class tilitime extends Component {
  label!: Label;
  /** Milliseconds since 1970. */
  #end = 0;
  /** Seconds since the label was written; the first update after a change writes it at once. */
  #passed = 1;

  override onLoad(): void {
    EventCenter.regisEvent(EventDefine.EVENT_TILITIME, this.#setEnd, this);
    EventCenter.regisEvent(EventDefine.EVENT_UPDATE, this.#count, this);
  }
  override onEnable(): void {
    this.#passed = 1;
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  #setEnd(end: number): void {
    this.#end = end;
    this.#passed = 1;
  }
  #count(dt: number): void {
    if (!this.#end) {
      this.label.text = '';
      return;
    }
    this.#passed += dt;
    if (this.#passed <= 1) return;
    this.#passed -= 1;
    const left = this.#end - app.host.now();
    this.label.text = left > 0 ? GameUtils.timeMinuteConversion(Math.floor(left / 1000)) : '';
  }
}
