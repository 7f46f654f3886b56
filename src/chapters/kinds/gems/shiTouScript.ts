import { Component } from '#engine';

export class shiTouScript extends Component {
  endPosY = -500;

  get panduanDelete(): boolean {
    return this.node.y < this.endPosY;
  }
}
