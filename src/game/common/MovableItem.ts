import { Component, type Point, type Sprite, tween } from '#engine';

/** One of several kinds of things, each with its picture, that can go back to where it was put. */
export class MovableItem extends Component {
  bsSp!: Sprite;
  /** Pictures by kind. */
  bsSpfs: string[] = [];
  /** Where it rests. */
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
