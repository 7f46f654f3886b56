/** Scale of figures in the front. */
export const SIZE = 1.3;
/** Scale of figures beside the car, further back. */
export const SIZE_BACK = 1.14;
export const BOY_PLACE = { x: -200, y: -412 };
/** People in the car are scaled to its door. */
export const DOORWAY = { x: 66, y: -278, scale: 0.32 };
export const ENEMY_PLACE = { x: 220, y: -412 };
/** Where the camera looks, and how close it is. */
export const ALL = [10, 1.12] as const;
export const BOY_AND_GIRL = [-80, 1.34] as const;
export const GIRL = [10, 1.3] as const;
export const GOLDEN_COUPLE = [40, 1.2] as const;
