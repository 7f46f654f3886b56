import { Component } from '#engine';

const HIDDEN = '<color=#FF0000>(未获得)</c>';
const OPEN = '<color=#FF0000>(未完成)</c>';

/** The hints of a level: one a step. The one on offer is the first whose step is not done. */
export class shangyehua extends Component {
  tips: string[] = [];
  /** Steps that are done, in any order, repeats included. */
  hadUsedIds: number[] = [];

  getshowId2(): number {
    return this.#first((id) => !this.getYiWanCheng(id));
  }
  #first(isOpen: (id: number) => boolean): number {
    const id = this.tips.findIndex((_, id) => isOpen(id));
    return id < 0 ? this.tips.length : id;
  }

  /** When all steps are done, the last one stays. */
  getAnswer(): { type: string; str: string | undefined } {
    return { type: 'txt', str: this.tips[Math.min(this.tips.length - 1, this.getshowId2())] };
  }
  getYiWanCheng(id: number): boolean {
    return this.hadUsedIds.includes(id);
  }
  /** Called after every change; nothing here shows the hints. */
  setShowId(): number {
    return this.getshowId2();
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Steps whose hint was given away. */
  getDaAnId: number[] = [];
  getshowId(): number {
    return this.#first((id) => !this.getYiWanCheng(id) && !this.getWeiWanCheng(id));
  }
  getWeiWanCheng(id: number): boolean {
    return this.getDaAnId.includes(id);
  }
  showAll(): void {
    this.getDaAnId = this.tips.map((_, id) => id);
  }
  /** All hints as numbered rich text. Hints not earned yet are hidden. */
  getAllStr(): string {
    let number = 0;
    const line = (tip: string, id: number) => {
      if (!tip) return '';
      const done = this.getYiWanCheng(id);
      const given = this.getWeiWanCheng(id);
      const text = `<color=#000000>${++number}:${done || given ? tip : ''}</c>`;
      return `${text}${done ? '' : given ? OPEN : HIDDEN}\n`;
    };
    return this.tips.map(line).join('');
  }
  setshowId2(): number {
    return this.getshowId2();
  }
}
