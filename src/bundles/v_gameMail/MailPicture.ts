import { Component, type Node, type Sprite, tween } from '#engine';
import { clickSound } from '#game/sound/clickSound';

/** A photo as large as the phone. */
export class MailPicture extends Component {
  picture!: Sprite;
  photo!: Node;
  shade!: Node;

  /** Enlarges the small photo of a message. */
  show({ picture, node }: Sprite): void {
    this.picture.picture = picture;
    const { opacity } = this.shade;
    this.photo.set({ ...this.node.toLocal(node.toWorld()), scale: node.width / this.picture.node.width });
    this.shade.opacity = 0;
    tween(this.shade).to(0.2, { opacity }).start();
    tween(this.photo).to(0.32, { x: 0, y: 0, scale: 1 }, 'backOut').start();
  }
  @clickSound()
  closePicture(): void {
    this.node.destroy();
  }
}
