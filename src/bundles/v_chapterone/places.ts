/** Figures in the front are this much larger than they are drawn. */
export const SIZE = 1.3;
/** Beside the car, further back. */
export const SIZE_BACK = 1.14;
export const BOY_PLACE = { x: -200, y: -412 };
export const ENEMY_PLACE = { x: 220, y: -412 };
