import { app } from '../scene/app.ts';
import type { Node } from '../scene/Node.ts';
import { DeferredLayout, relayouts } from './DeferredLayout.ts';

export interface Margins {
  left: number | null;
  right: number | null;
  top: number | null;
  bottom: number | null;
}

/** Does the node fill the screen, so that its edges may be covered? */
const isFullScreen = (node: Node): boolean =>
  node === app.screen || (!!node.tryGet(Widget)?.fills && isFullScreen(node.parent!));

/**
 * Keeps distances to the parent's edges; two opposite ones also set the size. It runs when it is enabled, and when the
 * parent, the screen or a distance changes: code can move the node afterwards. At the screen's edges it adds
 * `safeInsets`.
 */
export class Widget extends DeferredLayout implements Margins {
  static override copied = ['left', 'right', 'top', 'bottom'];
  readonly order = 'outer first';

  @relayouts accessor left: number | null = null;
  @relayouts accessor right: number | null = null;
  @relayouts accessor top: number | null = null;
  @relayouts accessor bottom: number | null = null;
  #parent: Node | null = null;

  constructor(margins: Partial<Margins> = {}) {
    super();
    Object.assign(this, margins);
  }

  override onEnable(): void {
    super.onEnable();
    this.#parent = this.node.parent;
    this.#parent?.on('size-changed', this.requestLayout, this);
    app.events.on('resize', this.requestLayout, this);
  }
  override onDisable(): void {
    this.#parent?.offTarget(this);
    app.events.offTarget(this);
  }

  /** Is the node as large as its parent? */
  get fills(): boolean {
    return [this.left, this.right, this.top, this.bottom].every((margin) => margin === 0);
  }
  /** Top and bottom margins, with the screen's insets. */
  #heights(): [top: number | null, bottom: number | null] {
    const { top, bottom } = this;
    if (!isFullScreen(this.node.parent!)) return [top, bottom];
    // a node that fills the height is a backdrop, and isn't moved
    const clear = (own: number | null, other: number | null, covered: number) =>
      own === null || (own === 0 && other !== null) ? own : own + covered;
    return [clear(top, bottom, app.safeInsets.top), clear(bottom, top, app.safeInsets.bottom)];
  }

  updateLayout(): void {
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

/** Keeps the node as large as its parent. */
export const fillParent = (): Widget => new Widget({ left: 0, right: 0, top: 0, bottom: 0 });
