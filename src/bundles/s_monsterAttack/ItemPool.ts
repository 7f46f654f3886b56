import type { ComponentClass, Node, Prefab } from '#engine';
import type { baseItem_MonsterAttack } from './items/baseItem_MonsterAttack.ts';
import { PARKED } from './kinds.ts';

/** A pool of objects of one kind: those in play by their ids, and those that wait for their next use. */
export class ItemPool<T extends baseItem_MonsterAttack> {
  readonly live = new Map<number, T>();
  readonly #waiting: T[] = [];

  constructor(
    readonly layer: Node,
    readonly prefab: Prefab,
    readonly type: ComponentClass<T>,
  ) {}

  take(): T {
    return this.#waiting.pop() ?? this.#make();
  }
  /** Makes one in advance. */
  add(): void {
    this.park(this.#make());
  }
  #make(): T {
    return this.layer.addChild(this.prefab()).get(this.type);
  }
  /** Out of sight, and out of every contact. */
  park(one: T): void {
    this.live.delete(one.ID);
    one.node.position = PARKED;
    one.touch.enabled = false;
    one.stop();
    this.#waiting.push(one);
  }
  parkAll(): void {
    for (const one of [...this.live.values()]) this.park(one);
  }
}
