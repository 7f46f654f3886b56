import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { UIHelp } from '#game/panels/UIHelp';
import { eDownPanel } from './eDownPanel.ts';
import { NOT_YET } from './notYet.ts';
import { SkinItem_Interact } from './SkinItem_Interact.ts';
import type { UILadyInteract } from './UILadyInteract.ts';

/** What the lady can wear. */
export class Wardrobe {
  #room: UILadyInteract;
  #cells: SkinItem_Interact[] = [];

  constructor(room: UILadyInteract) {
    this.#room = room;
  }
  open(): void {
    const { lady } = this.#room;
    if (!lady.skin) return UIHelp.showTip(NOT_YET.dressing);
    this.#room.showDownBtnList(eDownPanel.skin);
    const skins = lady.skin.split('|');
    for (const i of skins.keys()) {
      this.#cells[i] ??= this.#add();
      this.#cells[i].setData(lady, i, (index) => this.callBackSkin(index));
    }
    for (const [i, cell] of this.#cells.entries()) cell.node.active = i < skins.length;
    this.#markWorn();
    this.#room.skinList.scrollToLeft();
  }
  #add(): SkinItem_Interact {
    const cell = this.#room.skinItem();
    this.#room.skinList.content.addChild(cell);
    return cell.get(SkinItem_Interact);
  }
  #markWorn(): void {
    const worn = HaremDataMgr.Instance.getChangeSkinListStateById(this.#room.lady.group);
    for (const [i, cell] of this.#cells.entries()) cell.useItem(i === worn);
  }
  callBackSkin(index: number): void {
    const { lady, isLock, figure } = this.#room;
    HaremDataMgr.Instance.setChangeSkinListState(lady.group, index);
    void figure.show(lady, isLock);
    this.#room.beam();
    this.#markWorn();
  }
}
