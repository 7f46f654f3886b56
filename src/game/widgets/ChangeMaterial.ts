import { Component, Sprite } from '#engine';

/** Switches a picture between its normal look (0) and grey (1). */
export class ChangeMaterial extends Component {
  includeChild = false;

  setItemSprite(look: number): void {
    const sprites = this.includeChild ? this.node.getAllBelow(Sprite) : this.node.getAll(Sprite);
    for (const sprite of sprites) sprite.grey = look === 1;
  }
}
