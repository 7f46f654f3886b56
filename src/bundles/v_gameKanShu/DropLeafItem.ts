import { app, Component, type Sprite } from '#engine';

export class DropLeafItem extends Component {
  leafSprite!: Sprite;
  spriteList: string[] = [];

  setLeafSprite(): void {
    this.leafSprite.picture = this.spriteList[Math.floor(app.host.random() * this.spriteList.length)];
  }
}
