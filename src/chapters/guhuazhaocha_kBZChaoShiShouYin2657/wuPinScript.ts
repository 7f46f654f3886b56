import { MovableItem } from '#game/touch/MovableItem';

/** Something on the counter: goods, leftovers, change. */
export class wuPinScript extends MovableItem {
  xiaoshi(): void {
    if (this.node.isValid) this.node.destroy();
  }
}
