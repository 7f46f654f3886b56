import { Component, type Node, type Sprite } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { clickSound } from '#game/sound/clickSound';
import type { Lady } from '#game/tables/rows';

/** A lady to choose by her face. */
export class LadyItem_Interact extends Component {
  icon!: Sprite;
  def_kuang!: Node;
  select_kuang!: Node;
  declare lady: Lady;
  #choose: (lady: Lady) => void = () => {};

  get ID(): number {
    return this.lady.group;
  }
  setData(lady: Lady, choose: (lady: Lady) => void): void {
    this.lady = lady;
    this.#choose = choose;
    if (lady.head) this.icon.picture = PanelDef.R_GameHead + lady.head;
  }
  @clickSound()
  selectBtn(): void {
    this.#choose(this.lady);
  }
  select(isSelected: boolean): void {
    this.select_kuang.active = isSelected;
    this.def_kuang.active = !isSelected;
    this.icon.node.scale = isSelected ? 1.3 : 1;
  }
}
