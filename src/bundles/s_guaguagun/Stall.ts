import { instantiate, type Node } from '#engine';
import { oneOf, shuffled } from '#game/common/chance';
import { GameDataMgr, type GunGuaStallInfo } from '#game/data/GameDataMgr';
import { ComBreathe } from '#game/motion/ComBreathe';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { MelonScene } from './GuaGuaGun.ts';
import { GuaguapropItem } from './GuaguapropItem.ts';
import { endOfRow, PITS, type PitRange } from './pits.ts';

/** The prizes, each on a plank in a pit of its own. */
export class Stall {
  /** 1: a free pit, -1: a used one. */
  initStallIndex: number[] = [];

  constructor(readonly scene: MelonScene<'propsParent' | 'propPref' | 'restockBtn'>) {}

  /** Lays out the prizes from the save, or new ones if it has none. */
  layOut(): void {
    for (const old of [...this.scene.propsParent.children]) old.destroy();
    const stall = GameDataMgr.Instance.getGunGuaStallList();
    if (stall.size) for (const [id, { pos }] of stall) this.#makeItem(pos).repeatEntry(id);
    else this.#fill();
    this.inviteRestock();
  }
  #makeItem({ x, y } = { x: 0, y: 0 }): GuaguapropItem {
    const { propsParent, propPref } = this.scene;
    const made = propsParent.addChild(instantiate(propPref));
    made.setPosition(x, y);
    return made.get(GuaguapropItem);
  }
  #fill(): void {
    this.initStallIndex = PITS.map(() => 1);
    const stall = new Map<number, GunGuaStallInfo>();
    for (const id of shuffled([...ConfigMgr.Instance.MelonList.keys()])) {
      const item = this.#makeItem();
      this.crePropPosition(id, item.node);
      stall.set(id, item.firstEnter(id, item.node.position));
      item.drop(0.03 * stall.size);
    }
    GameDataMgr.Instance.setGunGuaStall(stall);
  }
  /** The button that brings new prizes pulses while the stall is empty. */
  inviteRestock(): void {
    const { restockBtn } = this.scene;
    const empty = [...GameDataMgr.Instance.getGunGuaStallList().values()].every(({ unlock }) => !unlock);
    const breath = restockBtn.tryGet(ComBreathe);
    if (empty && !breath) restockBtn.add(new ComBreathe());
    if (!empty && breath) {
      breath.stopBreath();
      breath.destroy();
      restockBtn.scale = 1;
    }
  }

  // ------------------------------------------------------------ a pit for each prize

  crePropPosition(id: number, item: Node): void {
    const free = this.getPriorityRanges(this.getEndRange(id))
      .map((range) => this.findUnusedPits(range))
      .find((pits) => pits.length);
    if (!free) return console.error(`no free pit for prize ${id}`);
    const pit = oneOf(free);
    item.setPosition(PITS[pit].x, PITS[pit].y);
    this.initStallIndex[pit] = -1;
  }
  /** The end of the pits of the nearest row in which the prize may stand. */
  getEndRange(id: number): number {
    return endOfRow(ConfigMgr.Instance.getMelonPlaceById(id)[0]);
  }
  /** The row that ends there, then those behind it. */
  getPriorityRanges(end: number): PitRange[] {
    return Array.from({ length: end / 3 }, (_, i) => [end - 3 * (i + 1), end - 3 * i]);
  }
  findUnusedPits([start, end]: PitRange): number[] {
    return PITS.map((_, pit) => pit).filter((pit) => pit >= start && pit < end && this.initStallIndex[pit] === 1);
  }
}
