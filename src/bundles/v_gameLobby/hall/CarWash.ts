import { Component, type Node, type Sprite, stopTweens, tween } from '#engine';

const LAYERS = 5;
/** Seconds until the water arrives. */
const HIT = 0.36;
/** Tag of mud that has come loose. */
const RUNNING = 1;

/** A car with its mud: the first five children are the layers that come off one by one. */
export class CarWash extends Component {
  car!: Sprite;
  /** What buzzes round a dirty car. */
  carBlot!: Node;

  setCarSkin(picture: string | null): void {
    this.car.picture = picture;
  }
  /** Only the layers behind number n stay; the others run off with the water. */
  setCarBlotHide(n: number): void {
    this.node.children.slice(0, LAYERS).forEach((layer, k) => {
      if (k > n) this.#show(layer);
      else if (layer.active && !layer.tag) this.#wash(layer);
    });
    this.carBlot.active = n < 1;
  }
  setCarBlotShow(): void {
    for (const child of this.node.children) this.#show(child);
  }
  #show(child: Node): void {
    if (child.tag === RUNNING) {
      stopTweens(child);
      child.tag = 0;
      child.y = 0;
      child.opacity = 255;
    }
    child.active = true;
  }
  #wash(layer: Node): void {
    layer.tag = RUNNING;
    tween(layer)
      .delay(HIT)
      .to(0.28, { y: -30, opacity: 0 }, 'sineIn')
      .call(() => (layer.active = false))
      .start();
  }
  setCarBlotOpacity(opacity: number): void {
    tween(this.carBlot).to(0.2, { opacity }, 'sineIn').start();
  }
}
