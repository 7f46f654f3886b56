// The yard's places, seen from the middle of the screen; the pictures are drawn for them too.

/** The boat's waterline, and the angler's fist in the boat. */
export const BOAT = { x: -64, y: -236, scale: 1.2 };
export const FIST = { x: 86, y: 164 };
/** From the fist to the rod's tip, and to the float on the water. */
export const TIP = { x: 186, y: 254 };
export const FLOAT = { x: 196, y: -212 };
export const FLOAT_ON_SEA = {
  x: BOAT.x + BOAT.scale * (FIST.x + FLOAT.x),
  y: BOAT.y + BOAT.scale * (FIST.y + FLOAT.y),
};
/** From the fist to what hangs on the bent rod. */
export const CATCH = { x: 180, y: 60 };
/** Where friends from the sea come up with the rest of a large catch. */
export const FRIENDS = [-268, -92, 92, 268].map((x, i) => ({ x, y: i % 3 ? -540 : -505 }));
/** Seconds from the first pull at the line to the catch. */
export const BITE = 0.45;
