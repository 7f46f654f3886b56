import { Component, type Node } from '#engine';
import { BackpackDataMgr } from '../data/BackpackDataMgr.ts';

const FRAGMENTS = [134, 135];

/** A broken jade: the pieces that have been found. */
export class JadeItem extends Component {
  jadeFragment1!: Node;
  jadeFragment2!: Node;

  override onLoad(): void {
    [this.jadeFragment1, this.jadeFragment2].forEach((piece, i) => {
      piece.active = BackpackDataMgr.Instance.getJadeUnlockedStateById(FRAGMENTS[i]);
    });
  }
}
