import { Component, type Node, type Sprite, tween } from '#engine';
import { clickSound } from '#game/common/Decorator';

/** A photo as large as the phone. */
export class MailPicture extends Component {
  picture!: Sprite;
  photo!: Node;

  show(picture: string | null): void {
    this.picture.picture = picture;
    this.photo.scale = 0.4;
    tween(this.photo).to(0.3, { scale: 1 }, 'backOut').start();
  }
  @clickSound()
  closePicture(): void {
    this.node.destroy();
  }
}
