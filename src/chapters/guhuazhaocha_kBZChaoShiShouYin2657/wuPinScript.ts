import { Component, type Point, type Sprite, tween } from '#engine';

/** Something on the counter: goods, leftovers, change. */
export class wuPinScript extends Component {
  bsSp!: Sprite;
  bsSpfs: string[] = [];
  startPos: Point = { x: 0, y: 0 };
  id = -1;
  isNeedDelete = false;

  setColor(picture: number): void {
    this.bsSp.picture = this.bsSpfs[picture];
    this.setStartPos();
  }
  setStartPos(): void {
    this.startPos = this.node.position;
  }
  guiwei(): void {
    this.node.position = this.startPos;
  }
  guiwei2(): void {
    tween(this.node).to(0.1, this.startPos).start();
  }
  xiaoshi(): void {
    if (this.node.isValid) this.node.destroy();
  }
}
