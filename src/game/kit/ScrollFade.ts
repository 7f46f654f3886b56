import { Component, clamp, type Node, ScrollView, sprite } from '#engine';

/** Distance from the end of the list at which its edge is faded fully. */
const SOFT = 40;

/** Fades a list out at each edge of its window beyond which it goes on. */
export class ScrollFade extends Component {
  #above!: Node;
  #below!: Node;

  override onLoad(): void {
    const { width: w, height } = this.node;
    const end = (name: string, side: number) =>
      sprite(name, 'communal2/texture/listEnd', { w, h: 48, y: side * (height / 2 - 24), scale: [1, -side] });
    this.node.addChild((this.#above = end('above', 1)));
    this.node.addChild((this.#below = end('below', -1)));
  }
  override lateUpdate(): void {
    const list = this.node.get(ScrollView);
    const { min, max } = list.limits('y');
    const seen = (distance: number) => 255 * clamp(distance / SOFT, 0, 1);
    this.#above.opacity = seen(list.content.y - min);
    this.#below.opacity = seen(max - list.content.y);
  }
}
