import { Component } from '#engine';

export class shiTouScript extends Component {
  // ------------------------------------------------------------ no screen uses these at present

  endPosY = -500;

  get panduanDelete(): boolean {
    return this.node.y < this.endPosY;
  }
}
