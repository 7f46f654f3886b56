import type { Node, Prefab } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import { BaseUI } from '../panels/BaseUI.ts';
import { PoolManager } from './PoolManager.ts';

/** A label with one picture for each character. The node's layout puts them in a row. */
export class mylabel extends BaseUI {
  /** Prefab of a character's picture. */
  type!: Prefab;
  num = '';
  /** Width of a piece. */
  size = 32;
  /** Shows the value of the event that has the node's name. */
  regisEvent = false;
  #color = 0xffffff;
  #drawn = '';

  override onLoad(): void {
    super.onLoad();
    this.string = this.num;
    if (this.regisEvent) EventCenter.regisEvent(this.node.name, this.#hear, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(this.node.name, this.#hear, this);
  }
  #hear(value: unknown): void {
    this.string = String(value);
  }

  get string(): string {
    return this.num;
  }
  set string(text: string) {
    this.num = text;
    if (text === this.#drawn) return;
    this.#drawn = text;
    PoolManager.Instance.putAllChildren(this.node);
    for (const _ of text) this.node.addChild(this.#piece());
  }
  #piece(): Node {
    const piece = PoolManager.Instance.get(this.type);
    piece.active = true;
    piece.color = this.#color;
    piece.setSize(this.size, (piece.height * this.size) / piece.width);
    return piece;
  }
  get color(): number {
    return this.#color;
  }
  set color(color: number) {
    this.#color = color;
    for (const piece of this.node?.children ?? []) piece.color = color;
  }
}
