import { Component, type Label } from '#engine';
import { DataCtrl } from '../actions/DataCtrl.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';

/** Counts down the time left for the game's goal, also over several sittings. */
export class GameTargetPop extends Component {
  timeLabel!: Label;
  #left = 0;
  #since = 0;

  override onLoad(): void {
    this.#left = PlayerDataMgr.Instance.getGameTargetTime();
    if (this.#left <= 0) this.timeLabel.node.parent!.active = false;
    else this.#draw();
  }
  override update(dt: number): void {
    if (this.#left <= 0) return;
    this.#since += dt;
    if (this.#since < 1) return;
    this.#since = 0;
    this.#left--;
    this.#draw();
    PlayerDataMgr.Instance.setGameTargetTime(this.#left);
  }
  #draw(): void {
    this.timeLabel.text = DataCtrl.formatTime(this.#left);
  }
}
