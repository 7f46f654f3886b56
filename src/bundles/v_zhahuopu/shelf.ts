// Measures of the shelf with the goods, for its picture and for what stands on it.
export const CELL = { w: 226, h: 246 };
export const SHELF = { w: 3 * CELL.w + 40, h: 3 * CELL.h + 36 };
/** Height of a board's edge, where the prices hang. */
export const EDGE = 66;
