import { type Node, type Point, type Prefab, perRun } from '#engine';
import type { Hanzi_LevelConfig } from '#game/tables/rows';
import { ChapterItem } from './ChapterItem.ts';

/** Unused cards. */
const pool = perRun((): ChapterItem[] => []);

/** Six places for cards. Only visible pages hold any. */
export class ChapterPage {
  items: ChapterItem[] = [];
  datas: Hanzi_LevelConfig[] = [];

  constructor(
    readonly root: Node,
    readonly places: readonly Point[],
    readonly itemPrefab: Prefab,
  ) {}

  setdatas(levels: Hanzi_LevelConfig[]): void {
    this.datas = levels;
  }
  work(force = false): void {
    if (this.items.length && !force) return;
    for (const [i, place] of this.places.entries()) {
      const item = this.items[i] ?? this.#takeCard();
      this.items[i] = item;
      item.node.position = place;
      if (item.node.parent !== this.root) this.root.addChild(item.node);
      item.setData(this.datas[i]);
    }
  }
  #takeCard(): ChapterItem {
    for (let item = pool.get().pop(); item; item = pool.get().pop()) if (item.node.isValid) return item;
    return this.itemPrefab().get(ChapterItem);
  }
  free(): void {
    for (const item of this.items) item.node.removeFromParent();
    pool.get().push(...this.items);
    this.items = [];
  }
}
