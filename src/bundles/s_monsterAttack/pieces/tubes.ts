/** Heights of the six lanes that monsters come by, seen from the middle of the screen. */
export const LANES = [-264, -320, -376, -432, -488, -544];
/** Where the mecha stands. */
export const MECHA_FEET = -560;
/** Where its missiles come out, seen from its feet, y up: each looks down a lane. */
export const TUBES = LANES.map((y) => ({ x: 96, y: y - MECHA_FEET }));
