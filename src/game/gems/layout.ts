/** The upper edge of the gems; the room for the balls lies above. */
export const GRID_TOP = -14;
export const GRID_HALF = 358;
export const WALL = { w: 460, h: 860 };
/** Where the pushing edges are at the start. */
export const GAP = 325;
export const TRAY = { y: -752, h: 170 };
export const PIPE_Y = 392;
