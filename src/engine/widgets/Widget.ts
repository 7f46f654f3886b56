import { app } from '../scene/app.ts';
import type { Node } from '../scene/Node.ts';
import { Arranger, arranges } from './Arranger.ts';

export interface Margins {
  left: number | null;
  right: number | null;
  top: number | null;
  bottom: number | null;
}

/**
 * Keeps distances to the parent's edges; two opposite ones set the size too. It acts when it is enabled, when the
 * parent or the screen changes size and when a margin changes: what code places later stays.
 */
export class Widget extends Arranger implements Margins {
  static override copied = ['left', 'right', 'top', 'bottom'];
  readonly order = 'outer first';

  @arranges accessor left: number | null = null;
  @arranges accessor right: number | null = null;
  @arranges accessor top: number | null = null;
  @arranges accessor bottom: number | null = null;
  #parent: Node | null = null;

  constructor(margins: Partial<Margins> = {}) {
    super();
    Object.assign(this, margins);
  }

  override onEnable(): void {
    super.onEnable();
    this.#parent = this.node.parent;
    this.#parent?.on('size-changed', this.refresh, this);
    app.events.on('resize', this.refresh, this);
  }
  override onDisable(): void {
    this.#parent?.offTarget(this);
    app.events.offTarget(this);
  }

  /** At once. */
  arrange(): void {
    const { node, left, right, top, bottom } = this;
    if (!node.parent) return;
    const box = node.parent.localBox;
    const [scaleX, scaleY] = [Math.abs(node.scaleX) || 1, Math.abs(node.scaleY) || 1];
    if (left !== null && right !== null) node.width = Math.max(0, box.width - left - right) / scaleX;
    if (top !== null && bottom !== null) node.height = Math.max(0, box.height - top - bottom) / scaleY;
    const [width, height] = [node.width * scaleX, node.height * scaleY];
    // a mirrored node lies on the other side of its anchor
    const anchorX = node.scaleX < 0 ? 1 - node.anchorX : node.anchorX;
    const anchorY = node.scaleY < 0 ? 1 - node.anchorY : node.anchorY;
    if (left !== null) node.x = box.x + left + width * anchorX;
    else if (right !== null) node.x = box.x + box.width - right - width * (1 - anchorX);
    if (bottom !== null) node.y = box.y + bottom + height * anchorY;
    else if (top !== null) node.y = box.y + box.height - top - height * (1 - anchorY);
  }
}

/** As large as its parent, always. */
export const fillParent = (): Widget => new Widget({ left: 0, right: 0, top: 0, bottom: 0 });
