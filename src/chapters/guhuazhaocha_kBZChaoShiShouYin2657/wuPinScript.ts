import { KindPiece } from '#game/common/KindPiece';

/** Something on the counter: goods, leftovers, change. */
export class wuPinScript extends KindPiece {
  xiaoshi(): void {
    if (this.node.isValid) this.node.destroy();
  }
}
