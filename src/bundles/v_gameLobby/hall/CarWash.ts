import { Component, type Node, type Sprite, tween } from '#engine';

/** A car with its mud: the first five children are the layers that come off one by one. */
export class CarWash extends Component {
  car!: Sprite;
  /** What buzzes round a dirty car. */
  carBlot!: Node;

  setCarSkin(picture: string | null): void {
    this.car.picture = picture;
  }
  /** Only the layers behind number n stay. */
  setCarBlotHide(n: number): void {
    this.node.children.slice(0, 5).forEach((layer, k) => void (layer.active = k > n));
    this.carBlot.active = n < 1;
  }
  setCarBlotShow(): void {
    for (const child of this.node.children) child.active = true;
  }
  setCarBlotOpacity(opacity: number): void {
    tween(this.carBlot).to(0.2, { opacity }, 'sineIn').start();
  }
}
