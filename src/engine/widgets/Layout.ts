import { type Children, type NodeOptions, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { DeferredLayout, relayouts } from './DeferredLayout.ts';

export interface LayoutFields {
  /** A row runs to the right, a column down, a grid in rows from the upper left. */
  type: 'row' | 'column' | 'grid';
  gap: number;
  /** Between the rows of a grid; null: like `gap`. */
  rowGap: number | null;
  /** Between the node's edges and its children. */
  padding: number | { left?: number; right?: number; top?: number; bottom?: number };
  /** Resizes the node to its row or column; for a grid also the width, if `columns` is given. */
  fit: boolean;
  /** Columns of a grid; 0: as many as fit. */
  columns: number;
}

/**
 * Places the active children in drawing order. Those of a row keep their y, those of a column their x. Scales don't
 * count, so that a pulsing child moves no others.
 */
export class Layout extends DeferredLayout implements LayoutFields {
  static override copied = ['type', 'gap', 'rowGap', 'padding', 'fit', 'columns'];
  readonly order = 'inner first';

  @relayouts accessor type: LayoutFields['type'] = 'row';
  @relayouts accessor gap = 0;
  @relayouts accessor rowGap: number | null = null;
  @relayouts accessor padding: LayoutFields['padding'] = 0;
  @relayouts accessor fit = false;
  @relayouts accessor columns = 0;
  #watched = new Set<Node>();

  constructor(fields: Partial<LayoutFields> = {}) {
    super();
    Object.assign(this, fields);
  }

  override onEnable(): void {
    super.onEnable();
    this.node.on('children-changed', this.requestLayout, this);
    this.node.on('size-changed', this.requestLayout, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
    this.#watch([]);
  }
  #watch(children: readonly Node[]): void {
    for (const old of this.#watched) if (!children.includes(old)) old.offTarget(this);
    for (const child of children) if (!this.#watched.has(child)) child.on('size-changed', this.requestLayout, this);
    this.#watched = new Set(children);
  }

  updateLayout(): void {
    this.#watch(this.node.children);
    const children = this.node.drawOrder.filter((child) => child.active);
    if (this.type === 'row') this.#row(children);
    else if (this.type === 'column') this.#column(children);
    else this.#grid(children);
  }
  get #edges(): { left: number; right: number; top: number; bottom: number } {
    const all = typeof this.padding === 'number' ? this.padding : 0;
    return { left: all, right: all, top: all, bottom: all, ...(typeof this.padding === 'object' && this.padding) };
  }
  /** Length of a row of children, with gaps. */
  #lengthOf(sizes: number[]): number {
    return sizes.length && sizes.reduce((total, size) => total + size + this.gap, -this.gap);
  }
  #row(children: Node[]): void {
    const { node } = this;
    const { left, right } = this.#edges;
    if (this.fit) node.width = left + right + this.#lengthOf(children.map((child) => child.width));
    let x = node.localBox.x + left;
    for (const child of children) {
      child.x = x + child.width * child.anchorX;
      x += child.width + this.gap;
    }
  }
  #column(children: Node[]): void {
    const { node } = this;
    const { top, bottom } = this.#edges;
    if (this.fit) node.height = top + bottom + this.#lengthOf(children.map((child) => child.height));
    let y = node.localBox.y + node.height - top;
    for (const child of children) {
      child.y = y - child.height * (1 - child.anchorY);
      y -= child.height + this.gap;
    }
  }
  #grid(children: Node[]): void {
    const { node, gap } = this;
    const edges = this.#edges;
    const across = edges.left + edges.right;
    const width = Math.max(0, ...children.map((child) => child.width));
    const height = Math.max(0, ...children.map((child) => child.height));
    const rowGap = this.rowGap ?? gap;
    const room = Math.floor((node.width - across + gap + 0.01) / (width + gap || 1));
    const columns = this.columns || Math.max(1, room);
    const rows = Math.ceil(children.length / columns);
    if (this.fit) {
      const fitting = this.columns ? across + columns * (width + gap) - gap : node.width;
      node.setSize(fitting, edges.top + edges.bottom + Math.max(0, rows * (height + rowGap) - rowGap));
    }
    const left = node.localBox.x + edges.left;
    const top = node.localBox.y + node.height - edges.top;
    children.forEach((child, i) => {
      const [column, row] = [i % columns, Math.floor(i / columns)];
      child.x = left + column * (width + gap) + width / 2 + child.width * (child.anchorX - 0.5);
      child.y = top - row * (height + rowGap) - height / 2 + child.height * (child.anchorY - 0.5);
    });
  }
}

export type LayoutOptions = NodeOptions & Partial<Omit<LayoutFields, 'type'>>;

function laidOut(type: LayoutFields['type'], name: string, options: LayoutOptions, children: Children): Node {
  const { gap = 0, rowGap = null, padding = 0, fit = true, columns = 0, use = [], ...rest } = options;
  return node(name, { ...rest, use: [new Layout({ type, gap, rowGap, padding, fit, columns }), ...use] }, children);
}
/** The node gets the size of its children unless `fit` is false. */
export const row = (name: string, options: LayoutOptions = {}, children: Children = []) =>
  laidOut('row', name, options, children);
export const column = (name: string, options: LayoutOptions = {}, children: Children = []) =>
  laidOut('column', name, options, children);
export const grid = (name: string, options: LayoutOptions = {}, children: Children = []) =>
  laidOut('grid', name, options, children);
