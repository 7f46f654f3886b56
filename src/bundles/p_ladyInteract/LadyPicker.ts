import { type Node, stopTweens, tween } from '#engine';
import { GameEvent } from '#game/platform/GameEvent';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';
import { eDownPanel } from './eDownPanel.ts';
import { LadyInfo_Interact } from './LadyInfo_Interact.ts';
import { LadyItem_Interact } from './LadyItem_Interact.ts';
import type { UILadyInteract } from './UILadyInteract.ts';

const CELL_TIME = 0.1;
const LINE_TIME = 0.2;

/** The list of ladies to visit, with facts about each. */
export class LadyPicker {
  #room: UILadyInteract;
  #cells: LadyItem_Interact[] = [];

  constructor(room: UILadyInteract) {
    this.#room = room;
  }
  fill(): void {
    [...ConfigMgr.Instance.GetLadyAllData().values()].forEach((lady, i) => {
      if (lady.homeSpine) this.#room.after(CELL_TIME * i, () => this.#add(lady));
    });
  }
  #add(lady: Lady): void {
    const cell = this.#room.ladyItem();
    this.#room.ladyList.content.addChild(cell);
    const item = cell.get(LadyItem_Interact);
    item.setData(lady, (chosen) => this.selectLadyCallBack(chosen));
    item.select(lady.group === this.#room.lady.group);
    this.#cells.push(item);
  }

  open(): void {
    if (this.#room.currBtnState === eDownPanel.lady) return;
    GameEvent.sendEvent('open_ladyInfoBtn');
    this.#room.showDownBtnList(eDownPanel.lady);
    this.#show();
  }
  selectLadyCallBack(lady: Lady): void {
    this.#room.setData(lady);
    this.#show();
  }
  hide(): void {
    this.#room.infoCard.active = false;
  }
  #show(): void {
    for (const cell of this.#cells) {
      const isHer = cell.ID === this.#room.lady.group;
      cell.select(isHer);
      if (isHer) this.#room.ladyList.scrollToChild(cell.node);
    }
    const { infoCard, isLock } = this.#room;
    infoCard.active = !isLock;
    if (!isLock) for (const [i, line] of infoCard.children.entries()) this.#showLine(line, i);
  }
  /** One line after the other. */
  #showLine(line: Node, index: number): void {
    const info = line.get(LadyInfo_Interact);
    stopTweens(line);
    line.scale = 0;
    info.setDate(this.#room.lady, index);
    tween(line)
      .delay(LINE_TIME * index)
      .call(() => {
        this.#room.sound('信息框出现');
        info.showInfoTween();
      })
      .start();
  }
}
