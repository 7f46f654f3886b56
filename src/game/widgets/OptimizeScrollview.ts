import { Component, type Node, ScrollView } from '#engine';

/** Rows far outside a long list are not drawn. */
export class OptimizeScrollview extends Component {
  #content: Node | null = null;

  override onLoad(): void {
    this.#content = this.node.tryGet(ScrollView)?.content ?? null;
    this.node.on('scrolling', this.#hideFarRows, this);
    this.#content?.on('children-changed', this.#hideFarRows, this);
  }
  override start(): void {
    this.#hideFarRows();
  }
  #hideFarRows(): void {
    const view = this.node.worldBox();
    for (const row of this.#content?.children ?? []) {
      const box = row.worldBox();
      const near =
        box.x < view.x + view.width * 1.25 &&
        box.x + box.width > view.x - view.width * 0.25 &&
        box.y < view.y + view.height * 1.25 &&
        box.y + box.height > view.y - view.height * 0.25;
      row.opacity = near ? 255 : 0;
    }
  }
}
