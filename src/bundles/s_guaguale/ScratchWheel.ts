import { integer } from './draws/odds.ts';
import { scratchGenData } from './draws/scratchGenData.ts';
import { type Cell, ScratchBase } from './ScratchBase.ts';

/** Own numbers that reach the lucky one pay. */
export class ScratchWheel extends ScratchBase {
  override getCode(): [number[], string[]] {
    const min = integer(1, 10);
    const max = integer(50, 95);
    const range = { min, max, zmin: integer(max - 20, max), zmax: integer(max, 100) };
    return scratchGenData.genCode(this.zjhmCount, this.myhmCount, { ...range, opt: '>=' });
  }
  protected override wins(cell: Cell): boolean {
    const [lucky] = this.winning;
    return !!lucky.complete && cell.value >= lucky.value;
  }
}
