import { Component } from '#engine';

export class ZhengJiuStoneItem extends Component {
  endPosY = -500;

  get panduanDelete(): boolean {
    return this.node.y < this.endPosY;
  }
}
