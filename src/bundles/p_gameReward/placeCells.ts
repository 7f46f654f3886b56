import type { Node } from '#engine';
import { CELL } from './GameRewardItems.prefab.ts';

const GAP = 10;
const ROW = 5;

/** Centres cells in even rows. More than two rows shrink. */
export function placeCells(cells: readonly Node[]): void {
  const rows = Math.ceil(cells.length / ROW);
  const columns = Math.ceil(cells.length / rows);
  const scale = Math.min(1, 2 / rows);
  cells.forEach((cell, i) => {
    const row = Math.floor(i / columns);
    const inRow = Math.min(columns, cells.length - row * columns);
    cell.scale = scale;
    cell.setPosition(
      ((i % columns) - (inRow - 1) / 2) * (CELL.w + GAP) * scale,
      ((rows - 1) / 2 - row) * (CELL.h + GAP) * scale,
    );
  });
}
