import type { Node } from '#engine';
import { scratchGenData } from './chance/scratchGenData.ts';
import { type Cell, ScratchBase } from './ScratchBase.ts';

/** Pairs: the own number must be larger than the open one above it. */
export class ScratchDaxiao extends ScratchBase {
  override getCode(): [number[], string[]] {
    return scratchGenData.genCode(this.zjhmCount, this.myhmCount, { min: 1, max: 100, zmin: 1, zmax: 100, opt: '>' });
  }
  override reset(): void {
    super.reset();
    for (const cell of this.winning) cell.complete = 1;
  }
  protected override setReward(cell: Cell, multiplier: number, label: Node): void {
    super.setReward(cell, multiplier * 0.2, label);
  }
  protected override wins(cell: Cell): boolean {
    return cell.value > this.winning[this.own.indexOf(cell)].value;
  }
}
