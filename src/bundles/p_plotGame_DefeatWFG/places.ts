export const art = (name: string) => `p_plotGame_DefeatWFG/texture/${name}`;
export const spine = (name: string) => `p_plotGame_DefeatWFG/spine/${name}`;

/** People stand on a stage of their own, a little below the middle of the place. */
export const STAGE = { y: -357, scale: 1.2 };
/** By `eDefeatRole`. */
export const FEET = [
  { x: -204, y: -46 },
  { x: 180, y: -46 },
  { x: -6, y: -20 },
  { x: 560, y: -46 },
  { x: -126, y: -66 },
] as const;
/** Where the girl stops when she comes. */
export const GIRL_X = 208;
/** How far heads reach above the feet. */
export const TALL = [270, 292, 244, 272, 274] as const;
/** Where the camera looks, and how close it is. */
export const ALL = [0, 1] as const;
export const LEFT = [-150, 1.16] as const;
export const RIGHT = [150, 1.16] as const;
export const MIDDLE = [0, 1.14] as const;
/** Where the ambulance stops. */
export const AMBULANCE = { x: 110, y: 113 };
