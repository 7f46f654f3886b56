import { randomInt } from '#game/common/chance';
import { scratchGenData } from './chance/scratchGenData.ts';
import { type Cell, ScratchBase } from './ScratchBase.ts';

/** Own numbers pay that are at least as high as the lucky one. */
export class ScratchWheel extends ScratchBase {
  override getCode(): [number[], string[]] {
    const min = randomInt(1, 9);
    const max = randomInt(50, 94);
    const range = { min, max, zmin: randomInt(max - 20, max - 1), zmax: randomInt(max, 99) };
    return scratchGenData.genCode(this.zjhmCount, this.myhmCount, { ...range, opt: '>=' });
  }
  protected override wins(cell: Cell, open = this.open): boolean {
    const [lucky] = this.winning;
    return open.includes(lucky) && cell.value >= lucky.value;
  }
}
