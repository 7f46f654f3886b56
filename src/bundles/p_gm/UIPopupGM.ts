import { type Node, type Prefab, Toggle } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { eGmType } from '#game/TypeManager';
import { titlesOf } from './entries.ts';
import { GmItem } from './GmItem.ts';

/** For testers: jumps to any scene, cash, ladies, faster levels. */
export class UIPopupGM extends BaseUIPopup {
  toggleOne!: Node;
  toggleTwo!: Node;
  toggleThree!: Node;
  toggleFour!: Node;
  itemContent!: Node;
  gmItemPrefab!: Prefab;

  get #tabs(): Node[] {
    return [this.toggleOne, this.toggleTwo, this.toggleThree, this.toggleFour];
  }
  override onEnable(): void {
    this.#tabs.forEach((tab, type: eGmType) => {
      tab.on('toggle', () => this.fill(type), this);
    });
    this.toggleOne.get(Toggle).checked = true;
    this.fill(eGmType.MiniGame);
  }
  override onDisable(): void {
    for (const tab of this.#tabs) tab.offTarget(this);
  }

  fill(gmType: eGmType): void {
    this.endTimers();
    for (const cell of [...this.itemContent.children]) cell.destroy();
    if (!this.#tabs[gmType].get(Toggle).checked) return;
    titlesOf(gmType).forEach((title, k) => {
      this.after(k * GlobalData.FrameSplitTime, () => {
        const cell = this.itemContent.addChild(this.gmItemPrefab());
        cell.get(GmItem).setData({ gmType, title });
      });
    });
  }
  @clickSound()
  override click(_event: unknown, name: 'close'): void {
    if (name === 'close') this.close();
  }
}
