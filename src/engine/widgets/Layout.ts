import { type Children, type NodeOptions, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { Arranger, arranges } from './Arranger.ts';

export interface LayoutFields {
  /** A row runs to the right, a column down, a grid in rows from the upper left. */
  type: 'row' | 'column' | 'grid';
  gap: number;
  /** Between the rows of a grid where it differs. */
  rowGap: number | null;
  /** Between the node's edges and its children. */
  padding: number | { left?: number; right?: number; top?: number; bottom?: number };
  /** The node takes the length of its row or column, a grid its rows (and columns, where their number is given). */
  fit: boolean;
  /** How many columns a grid has; 0: as many as the node's width holds. */
  columns: number;
}

/**
 * Places the active children by draw-order key, then by their order. Across a row or column they stay where they are.
 * Children count with their size, whatever their scale, so one that pulses disturbs nobody.
 */
export class Layout extends Arranger implements LayoutFields {
  static override copied = ['type', 'gap', 'rowGap', 'padding', 'fit', 'columns'];
  readonly order = 'inner first';

  @arranges accessor type: LayoutFields['type'] = 'row';
  @arranges accessor gap = 0;
  @arranges accessor rowGap: number | null = null;
  @arranges accessor padding: LayoutFields['padding'] = 0;
  @arranges accessor fit = false;
  @arranges accessor columns = 0;
  #watched = new Set<Node>();

  constructor(fields: Partial<LayoutFields> = {}) {
    super();
    Object.assign(this, fields);
  }

  override onEnable(): void {
    super.onEnable();
    this.node.on('children-changed', this.refresh, this);
    this.node.on('size-changed', this.refresh, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
    this.#watch([]);
  }
  #watch(children: readonly Node[]): void {
    for (const old of this.#watched) if (!children.includes(old)) old.offTarget(this);
    for (const child of children) if (!this.#watched.has(child)) child.on('size-changed', this.refresh, this);
    this.#watched = new Set(children);
  }

  arrange(): void {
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
  /** Length of children one after the other, with the gaps between them. */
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
/** These take the size of what they hold unless `fit` is false. */
export const row = (name: string, options: LayoutOptions = {}, children: Children = []) =>
  laidOut('row', name, options, children);
export const column = (name: string, options: LayoutOptions = {}, children: Children = []) =>
  laidOut('column', name, options, children);
export const grid = (name: string, options: LayoutOptions = {}, children: Children = []) =>
  laidOut('grid', name, options, children);
