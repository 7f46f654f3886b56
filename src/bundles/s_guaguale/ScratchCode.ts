import { scratchGenData } from './chance/scratchGenData.ts';
import { ScratchBase } from './ScratchBase.ts';

/** Equal numbers pay. Their range can be set. */
export class ScratchCode extends ScratchBase {
  min = 1;
  max = 100;

  override getCode(): [number[], string[]] {
    return scratchGenData.genCode(this.zjhmCount, this.myhmCount, { min: this.min, max: this.max });
  }
}
