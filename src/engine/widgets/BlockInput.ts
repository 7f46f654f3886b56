import { Component } from '../scene/Component.ts';
import type { BubblingEvent } from '../scene/Node.ts';

const EVENTS = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel', 'wheel'];
const swallow = (event: BubblingEvent) => void (event.stopped = true);

/** Stops all touches for nodes under its node, and for those above it in the tree. */
export class BlockInput extends Component {
  readonly blocks = true;

  override onEnable(): void {
    for (const name of EVENTS) this.node.on(name, swallow, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }
}
