import type { Node } from '#engine';
import { DragDropCtrl } from '#game/touch/DragDropCtrl';
import type { level_pingtu_jia } from './level.ts';

/** A character on the tray; a copy of it is dragged while it is needed in more than one place. */
export class PieceDragCtrl extends DragDropCtrl {
  constructor(piece: Node, level: level_pingtu_jia) {
    super(piece, level);
    this.initLocalPosition();
  }
  /** Leaves the dragged piece here. */
  settle(): Node {
    const placed = this.cnode ?? this.node!;
    if (!this.cnode) this.stop();
    this.cnode = null;
    return placed;
  }
}
