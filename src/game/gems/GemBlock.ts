import { ClipPlayer, type Node, type Prefab, tween } from '#engine';
import { MovableItem } from '../touch/MovableItem.ts';

/** A gem with its frame. It supports the balls above it until it has vanished. */
export class GemBlock extends MovableItem {
  /** Shown while the finger holds it, and while any gem may be taken out. */
  chosen!: Node;
  mark!: Node;
  /** Makes the particles of its burst. */
  shards!: Prefab;

  override guiwei2(): void {
    tween(this.node).to(0.1, this.startPos, 'quadOut').start();
  }
  /** Acknowledges a tap. */
  hop(): void {
    this.node.get(ClipPlayer).play('hop');
  }
  xiaoshi(): void {
    this.node.addChild(this.shards());
    this.node.get(ClipPlayer).play('xs');
    this.after(0.5, () => this.node.destroy());
  }
}
