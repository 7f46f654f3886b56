import { Component, clamp, ScrollView, sprite } from '#engine';

/** Distance from the end of the list at which its edge is faded fully. */
const SOFT = 40;

const edge = (name: string, side: 1 | -1) => sprite(name, 'communal2/texture/listEnd', { h: 48, scale: [1, -side] });

/** Fades a list out at each edge of its window beyond which it goes on. */
export class ScrollFade extends Component {
  #above = edge('above', 1);
  #below = edge('below', -1);

  override onLoad(): void {
    const { width, height } = this.node;
    this.node.addChild(this.#above).set({ width, y: height / 2 - 24 });
    this.node.addChild(this.#below).set({ width, y: 24 - height / 2 });
  }
  override lateUpdate(): void {
    const list = this.node.get(ScrollView);
    const { min, max } = list.limits('y');
    const seen = (distance: number) => 255 * clamp(distance / SOFT, 0, 1);
    this.#above.opacity = seen(list.content.y - min);
    this.#below.opacity = seen(max - list.content.y);
  }
}
