// No screen uses these at the moment.
import { type Label, type Point, sprite } from '#engine';
import { ScratchSurface } from './ScratchSurface.ts';

const CELL = 40;
const RED = 0xd81212;

/** A finer surface that tells its progress as a text. No ticket carries it at the moment. */
export class Scratch_ticket extends ScratchSurface {
  progerss: Label | null = null;
  /** Paints what counts as scratched. */
  calcDebugger = false;
  protected readonly brush = 40;

  override reset(): void {
    super.reset();
    this.calcProgress();
  }
  /** Lower left corners of the grid's squares, relative to the middle of the area. */
  *#cells(): Generator<Point> {
    const { width, height } = this.ticketNode;
    for (let x = -width / 2; x < width / 2; x += CELL)
      for (let y = -height / 2; y < height / 2; y += CELL) yield { x, y };
  }
  #hitWhere(fits: (corner: Point) => boolean): void {
    for (const corner of this.#cells()) if (fits(corner)) this.hits.add(`${corner.x}_${corner.y}`);
  }
  protected hitByPoint(point: Point): void {
    this.#hitWhere((corner) => isInside(point, corner));
  }
  protected hitByLine(from: Point, to: Point): void {
    this.#hitWhere((corner) => crossesBorder(from, to, corner));
  }

  calcProgress(): void {
    const all = [...this.#cells()];
    const share = Math.ceil((this.hits.size / all.length) * 100);
    if (this.progerss) this.progerss.text = `已经刮开了 ${share}%`;
    if (!this.calcDebugger) return;
    for (const old of this.ticketNode.children.filter(({ name }) => name === 'hit')) old.destroy();
    for (const { x, y } of all)
      if (this.hits.has(`${x}_${y}`))
        this.ticketNode.addChild(
          sprite('hit', 'communal2/texture/white', { x, y, w: CELL, h: CELL, anchor: 0, color: RED }),
        );
  }
}

const isInside = ({ x, y }: Point, corner: Point) =>
  x > corner.x && x < corner.x + CELL && y > corner.y && y < corner.y + CELL;

function crossesBorder(from: Point, to: Point, { x, y }: Point): boolean {
  if (isInside(from, { x, y }) && isInside(to, { x, y })) return false;
  const apart = (a: number, b: number, edge: number) => Math.max(a, b) < edge || Math.min(a, b) > edge + CELL;
  if (apart(from.x, to.x, x) || apart(from.y, to.y, y)) return false;
  const side = (cx: number, cy: number) => (to.x - from.x) * (cy - from.y) - (to.y - from.y) * (cx - from.x);
  const sides = [side(x, y), side(x + CELL, y), side(x, y + CELL), side(x + CELL, y + CELL)];
  return Math.min(...sides) <= 0 && Math.max(...sides) >= 0;
}
