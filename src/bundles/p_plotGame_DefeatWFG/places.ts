export const art = (name: string) => `p_plotGame_DefeatWFG/texture/${name}`;
export const spine = (name: string) => `p_plotGame_DefeatWFG/spine/${name}`;

/** Place and scale of the node that holds all people. */
export const PEOPLE = { y: -357, scale: 1.2 };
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
/** From feet to head, by `eDefeatRole`. */
export const HEIGHTS = [270, 292, 244, 272, 274] as const;
/** Views of the camera: x and zoom. */
export const ALL = [0, 1] as const;
export const LEFT = [-150, 1.16] as const;
export const RIGHT = [150, 1.16] as const;
export const MIDDLE = [0, 1.14] as const;
/** Where the ambulance stops. */
export const AMBULANCE = { x: 110, y: 113 };
