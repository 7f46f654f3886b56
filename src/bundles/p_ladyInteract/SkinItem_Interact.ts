import { Button, Component, type Node, type Sprite, stopTweens, tween } from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import type { Lady } from '#game/tables/rows';

/** A lady's level for party clothes. */
export const LEVEL_NEEDED = 100;
const WORN_Y = 100;

/** Something that a lady can wear. */
export class SkinItem_Interact extends Component {
  icon!: Sprite;
  /** Covers what she cannot wear yet. */
  mask!: Node;
  faguang!: Node;
  use!: Node;
  #index = 0;
  #choose: (index: number) => void = () => {};

  setData(lady: Lady, index: number, choose: (index: number) => void): void {
    this.#index = index;
    this.#choose = choose;
    this.icon.picture = lady.head ? PanelDef.R_GameSkin + lady.skin.split('|')[index] : null;
    const isOpen = index === 0 || HaremDataMgr.Instance.getSecretaryListStateById(lady.group) >= LEVEL_NEEDED;
    this.mask.active = !isOpen;
    this.node.get(Button).interactable = isOpen;
  }
  @clickSound()
  clickBtn(): void {
    this.#choose(this.#index);
  }
  @clickSound()
  maskBtn(): void {
    UIHelp.showTip(`助理等级需达到${LEVEL_NEEDED}级`);
  }
  useItem(isWorn: boolean): void {
    this.use.active = this.faguang.active = isWorn;
    stopTweens(this.node);
    tween(this.node)
      .to(0.2, { y: isWorn ? WORN_Y : 0 }, 'backOut')
      .start();
  }
}
