import { Component, type Point, type Sprite, tween } from '#engine';

/** An item whose picture depends on its kind, and that can return to its start position. */
export class MovableItem extends Component {
  bsSp!: Sprite;
  /** Pictures by kind. */
  bsSpfs: string[] = [];
  /** Where `guiwei` returns it. */
  startPos: Point = { x: 0, y: 0 };
  id = -1;
  isNeedDelete = false;

  setColor(kind: number): void {
    this.bsSp.picture = this.bsSpfs[kind];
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
}
