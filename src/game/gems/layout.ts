/** The upper edge of the gems. The balls lie above it. */
export const GRID_TOP = -14;
export const GRID_HALF = 358;
export const WALL = { w: 460, h: 860 };
/** Distance of the closing walls from the middle at the start. */
export const GAP = 325;
export const TRAY = { y: -752, h: 170 };
export const PIPE_Y = 392;
