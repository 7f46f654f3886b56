import { Component, type Sprite } from '#engine';
import { oneOf } from '#game/common/chance';

export class DropLeafItem extends Component {
  leafSprite!: Sprite;
  spriteList: string[] = [];

  setLeafSprite(): void {
    this.leafSprite.picture = oneOf(this.spriteList);
  }
}
