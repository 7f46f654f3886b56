import { Component } from '../scene/Component.ts';
import type { BubblingEvent } from '../scene/Node.ts';

const EVENTS = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel', 'wheel'];
const swallow = (event: BubblingEvent) => void (event.stopped = true);

/** Nothing under its node hears the player's fingers, nor does anything above it in the tree. */
export class BlockInput extends Component {
  readonly blocks = true;

  override onEnable(): void {
    for (const name of EVENTS) this.node.on(name, swallow, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }
}
