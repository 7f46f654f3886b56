import { app } from '../scene/app.ts';
import type { Node } from '../scene/Node.ts';
import { Arranger, arranges } from './Arranger.ts';

export interface Margins {
  left: number | null;
  right: number | null;
  top: number | null;
  bottom: number | null;
}

/** Does it reach to the edges of the screen, where a cut-out or a bar of the phone may cover something? */
const isWhole = (node: Node): boolean => node === app.canvas || (!!node.get(Widget)?.fills && isWhole(node.parent!));

/**
 * Keeps distances to the parent's edges; two opposite ones set the size too. It acts when it is enabled, when the
 * parent or the screen changes size and when a margin changes: what code places later stays. What hangs from an edge of
 * the screen keeps clear of the phone's own margins there.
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

  /** As large as its parent. */
  get fills(): boolean {
    return [this.left, this.right, this.top, this.bottom].every((margin) => margin === 0);
  }
  /** Above and below, with what the phone may cover there. */
  #heights(): [top: number | null, bottom: number | null] {
    const { top, bottom } = this;
    if (!isWhole(this.node.parent!)) return [top, bottom];
    // what stretches up to the very edge is a backdrop
    const clear = (own: number | null, other: number | null, covered: number) =>
      own === null || (own === 0 && other !== null) ? own : own + covered;
    return [clear(top, bottom, app.margins.top), clear(bottom, top, app.margins.bottom)];
  }

  /** At once. */
  arrange(): void {
    const { node, left, right } = this;
    if (!node.parent) return;
    const [top, bottom] = this.#heights();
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
