import { clone } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';
import { PageView } from './PageView.ts';

/** A dot for each page, bright for the current one. The node's first child is copied. */
export class PageDots extends Component {
  pages: Node | null = null;
  #view: PageView | null = null;

  override onEnable(): void {
    this.#view = this.pages?.tryGet(PageView) ?? null;
    this.pages?.on('scrolling', this.#show, this);
    this.#view?.content.on('children-changed', this.#show, this);
    this.#show();
  }
  override onDisable(): void {
    this.pages?.offTarget(this);
    this.#view?.content.offTarget(this);
  }
  #show(): void {
    const { children } = this.node;
    const count = this.#view?.pages.length ?? 0;
    while (children.length && children.length < count) this.node.addChild(clone(children[0]));
    children.forEach((dot, i) => {
      dot.active = i < count;
      dot.opacity = i === this.#view?.index ? 255 : 110;
    });
  }
}
