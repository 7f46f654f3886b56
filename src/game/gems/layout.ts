/** The upper edge of the gems. The balls lie above it. */
export const GRID_TOP = -14;
export const GRID_HALF = 358;
export const WALL = { w: 460, h: 960 };
/** Distance of the closing walls from the middle at the start. */
export const GAP = 325;
/** Begins where the shortest screen ends, and reaches below the longest. */
export const TRAY = { y: -797, h: 260 };
export const PIPE_Y = 392;
