import { Component, type Prefab } from '#engine';
import { oneOf, randomInt } from '#game/common/chance';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { DanMuItem_live } from './DanMuItem_live.ts';
import { COMMENTS } from './words.ts';

const MAX_LINES = 10;
/** Number of viewers. */
export const FANS = 117;

/** Adds a fan's line every second. */
export class Comments extends Component {
  item!: Prefab;
  #queue: DanMuItem_live[] = [];
  #since = 0;

  override update(dt: number): void {
    this.#since += dt;
    if (this.#since < 1) return;
    this.#since = 0;
    const made = this.item();
    const line = made.get(DanMuItem_live);
    const fan = ConfigMgr.Instance.getTopInfoById(randomInt(1, FANS))!;
    this.node.addChild(made);
    line.setData(oneOf(COMMENTS), fan.name);
    this.#queue.push(line);
    if (this.#queue.length > MAX_LINES) this.#queue.shift()!.node.destroy();
  }
}
