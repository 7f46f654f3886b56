import { Component, Skeleton } from '#engine';

/** How the pointing hand moves. */
export enum GuideType {
  dian1 = 'dian1',
  dian2 = 'dian2',
  left = 'left',
  right = 'right',
  up1 = 'up1',
  up2 = 'up2',
}

export class Guide extends Component {
  // ------------------------------------------------------------ no screen uses these at present

  setGuideSpine(name = GuideType.dian1, loop = true): void {
    this.node.tryGet(Skeleton)?.play(name, loop);
  }
}
