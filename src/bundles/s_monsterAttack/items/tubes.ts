/** Heights of the six lanes that monsters come by, relative to the middle of the screen. */
export const LANES = [-264, -320, -376, -432, -488, -544];
/** Where the mecha stands. */
export const MECHA_FEET = -560;
/** Where the mecha's missiles come out, relative to its feet: one tube for each lane. */
export const TUBES = LANES.map((y) => ({ x: 96, y: y - MECHA_FEET }));
