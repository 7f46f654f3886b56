import type { Box, Node, Point } from '#engine';
import { ScratchSurface } from './ScratchSurface.ts';

const CELL = 80;

/** The cover of a ticket: knows which cells have been scratched free. Its progress is an event of `ticketNode`. */
export class ScratchTicket extends ScratchSurface {
  /** A cell is revealed only with all its children. */
  needCheckChild = false;
  /** Share of a child's box that has to be free. */
  checkRatio = 1;
  protected readonly brush = 80;

  /** Children that were free at the last check. */
  readonly _chachu = new Set<Node>();

  get #columns(): number {
    return Math.ceil(this.ticketNode.width / CELL);
  }
  get #rows(): number {
    return Math.ceil(this.ticketNode.height / CELL);
  }

  override reset(): void {
    super.reset();
    this._chachu.clear();
  }
  /** Clears the rest of a revealed cell. */
  uncover({ x, y, width, height }: Node): void {
    const round = Math.min(width, height);
    const [dx, dy] = [(width - round) / 2, (height - round) / 2];
    const ends = [
      { x: x - dx, y: y - dy },
      { x: x + dx, y: y + dy },
    ];
    this.paint.line(ends, round + 12);
  }
  calcProgress(): void {
    this.ticketNode.emit('updateProgress', this.hits.size / (this.#columns * this.#rows));
  }

  // ------------------------------------------------------------ the grid: from the upper left corner, y downwards

  convertPosition({ x, y }: Point): Point {
    return { x: this.ticketNode.width / 2 + x, y: this.ticketNode.height / 2 - y };
  }
  updateRect(from: Point, to: Point): Box {
    const [a, b] = [this.convertPosition(from), this.convertPosition(to)];
    return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(a.x - b.x), height: Math.abs(a.y - b.y) };
  }
  protected hitByPoint({ x, y }: Point): void {
    const half = this.brush / 2;
    this.hitByLine({ x: x - half, y: y - half }, { x: x + half, y: y + half });
  }
  /** Every cell that the box between the points meets; touching an edge is enough. */
  protected hitByLine(from: Point, to: Point): void {
    const { x, y, width, height } = this.updateRect(from, to);
    const first = (edge: number) => Math.max(0, Math.ceil(edge / CELL) - 1);
    const last = (edge: number, count: number) => Math.min(count - 1, Math.floor(edge / CELL));
    for (let i = first(x); i <= last(x + width, this.#columns); i++)
      for (let j = first(y); j <= last(y + height, this.#rows); j++) this.hits.add(`${i}_${j}`);
  }
  checkPosHit(x: number, y: number): 0 | 1 {
    return this.hits.has(`${Math.floor(x / CELL)}_${Math.floor(y / CELL)}`) ? 1 : 0;
  }

  /** Whether enough of the cell's middle, edges and corners is scratched free. */
  checkNode(cell: Node, box: Box = cell): boolean {
    if (!box.width || !box.height) return true;
    if (this.#freePoints(box) < 6) return false;
    if (!this.needCheckChild) return true;
    let free = true;
    for (const child of cell.children) {
      const place = { x: cell.x + child.x, y: cell.y + child.y };
      const size = { width: child.width * this.checkRatio, height: child.height * this.checkRatio };
      const passes = this.#freePoints({ ...place, ...size }) >= 4;
      if (passes) this._chachu.add(child);
      else this._chachu.delete(child);
      free &&= passes;
    }
    return free;
  }
  /** Whether the whole box is scratched free. */
  isBare(box: Box): boolean {
    return this.#freePoints(box) === 9;
  }
  /** How many of nine points in the box are scratched free. */
  #freePoints({ x, y, width, height }: Box): number {
    const middle = this.convertPosition({ x, y });
    let free = 0;
    for (const dx of [-0.5, 0, 0.5])
      for (const dy of [-0.5, 0, 0.5]) free += this.checkPosHit(middle.x + dx * width, middle.y + dy * height);
    return free;
  }
}
